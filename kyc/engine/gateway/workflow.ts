import type { EventParameters, Incident, Workflow, WorkflowDetails } from '../types';
import type { DocumentType } from '../vocabulary';
import { type GatewayReply, post, replyOf, send } from './calls';

/** Asks what the user has to verify for an event of the app's. */
export function getWorkflow(
  eventName: string,
  parameters: EventParameters,
): Promise<GatewayReply<Workflow> | undefined> {
  const data: Record<string, unknown> = {};
  const types: Record<string, string> = {};
  for (const [name, parameter] of Object.entries(parameters)) {
    if (parameter) {
      data[name] = parameter.value;
      types[name] = parameter.type;
    }
  }
  const body = { eventName, data, types };
  return post<GatewayReply<Workflow>>('getWorkflow', '/guardian/v1/workflows/_search', body).catch(
    replyOf,
  );
}

/** The user's part of a workflow as it is now. */
export const fetchWorkflow = (workflowConfigId: number) =>
  send<GatewayReply<{ incidents?: Incident[]; workflowDetails: WorkflowDetails }>>(
    'fetchWorkflow',
    { url: '/guardian/v1/workflowDetails', params: { workflowConfigId } },
  );

export interface WorkflowVerification extends Partial<GatewayReply<WorkflowDetails>> {
  /** Of a refusal: which documents stand in the way. */
  statusList?: readonly { code: string; errorDetails?: { documentType?: DocumentType } }[];
}

/** Hands in all documents of a workflow together. */
export const verifyWorkflow = (body: {
  workflowId: string;
}): Promise<WorkflowVerification | undefined> =>
  post<WorkflowVerification>('workflowSubmitApi', '/guardian/v1/workflow/verify', body).catch(
    replyOf,
  );
