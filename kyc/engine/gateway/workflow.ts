import type { EventParameters, Incident, Workflow, WorkflowDetails } from '../types';
import type { DocumentType } from '../vocabulary';
import { type GatewayReply, post, replyOf, send } from './calls';

/** Fetches the workflow for an event of the app: the documents that the user has to verify. */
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

/** Fetches the current state of the user's documents in a workflow. */
export const fetchWorkflow = (workflowConfigId: number) =>
  send<GatewayReply<{ incidents?: Incident[]; workflowDetails: WorkflowDetails }>>(
    'fetchWorkflow',
    { url: '/guardian/v1/workflowDetails', params: { workflowConfigId } },
  );

export interface WorkflowVerification extends Partial<GatewayReply<WorkflowDetails>> {
  /** Only for refusals: the documents that are missing or not accepted. */
  statusList?: readonly { code: string; errorDetails?: { documentType?: DocumentType } }[];
}

/** Submits all documents of a parallel workflow together. */
export const verifyWorkflow = (body: {
  workflowId: string;
}): Promise<WorkflowVerification | undefined> =>
  post<WorkflowVerification>('workflowSubmitApi', '/guardian/v1/workflow/verify', body).catch(
    replyOf,
  );
