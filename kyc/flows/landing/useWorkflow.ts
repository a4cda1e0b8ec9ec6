import { ErrorType } from '@kyc/base/constants';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { useCheck, useLandingConfig, workflowTypeOf } from '@kyc/engine/check';
import { fetchWorkflow, verifyWorkflow } from '@kyc/engine/gateway/workflow';
import { filterUserDocs } from '@kyc/engine/sequentialRules';
import type { Workflow, WorkflowDetails } from '@kyc/engine/types';
import { ERROR_CONSTANTS, SEQUENTIAL_FLOW } from '@kyc/engine/vocabulary';
import { useEffect, useRef, useState } from 'react';
import { hasErrors, NO_ERRORS, readVerifyErrors } from './verifyErrors';

/** The user's workflow as the landing screen shows it, and what can be done with it. */
export function useWorkflow(onReload: () => void) {
  const { workflow } = useCheck();
  const config = useLandingConfig();
  /** Of the latest fetch. After a failed one the screen still shows what held before. */
  const [fetching, setFetching] = useState<'none' | 'running' | 'failed'>('none');
  const [verifyErrors, setVerifyErrors] = useState(NO_ERRORS);
  /** The latest fetch; nobody waits for the others, nor for any after the screen has gone. */
  const latest = useRef(0);
  useEffect(
    () => () => {
      latest.current = -1;
    },
    [],
  );

  function keep(changes: Partial<Workflow>, details: WorkflowDetails): void {
    const held = Bootstrap.getWorkflow();
    if (held) {
      const next = { ...held, ...changes, workflowDetails: details };
      Bootstrap.setWorkflow(workflowTypeOf(held) === SEQUENTIAL_FLOW ? filterUserDocs(next) : next);
      setVerifyErrors(NO_ERRORS);
    }
  }

  async function reload(): Promise<void> {
    if (!workflow) {
      return;
    }
    onReload();
    latest.current += 1;
    const turn = latest.current;
    setFetching('running');
    const reply = await fetchWorkflow(workflow.workflowConfigDetails.id).catch(() => undefined);
    if (turn !== latest.current) {
      return;
    }
    const details = reply?.data?.workflowDetails;
    setFetching(details ? 'none' : 'failed');
    if (details) {
      keep({ incidents: reply.data?.incidents }, details);
    }
  }

  /** Hands in all documents together; answers false for a failure of which no card tells. */
  async function verify(): Promise<boolean> {
    setVerifyErrors(NO_ERRORS);
    const workflowId = workflow?.workflowDetails.workflowId;
    const reply = workflowId ? await verifyWorkflow({ workflowId }) : undefined;
    if (latest.current < 0) {
      return false;
    }
    const errors = readVerifyErrors(reply?.statusList ?? [], config);
    setVerifyErrors(errors);
    if (!reply || reply.statusList) {
      const error = new Error('Workflow Verify Error');
      Bootstrap.onError(error, ERROR_CONSTANTS.VERIFY_WORKFLOW_ERROR, ErrorType.ERROR);
      if (!reply) {
        // The documents may have arrived all the same.
        void reload();
      }
      return hasErrors(errors);
    }
    if (reply.status?.code === 200 && reply.data) {
      keep({}, reply.data);
    }
    await reload();
    return true;
  }

  return { workflow, fetching, verifyErrors, reload, verify };
}
