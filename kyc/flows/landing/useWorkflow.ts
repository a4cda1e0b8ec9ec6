import { ErrorType } from '@kyc/base/constants';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { fetchWorkflow, verifyWorkflow } from '@kyc/engine/gateway/workflow';
import { useKycState, useLandingConfig, workflowTypeOf } from '@kyc/engine/kycState';
import { filterUserDocs } from '@kyc/engine/sequentialRules';
import type { Workflow, WorkflowDetails } from '@kyc/engine/types';
import { ERROR_CONSTANTS, SEQUENTIAL_FLOW } from '@kyc/engine/vocabulary';
import { useEffect, useRef, useState } from 'react';
import { hasErrors, NO_ERRORS, readVerifyErrors } from './verifyErrors';

/**
 * The workflow on the landing screen, with functions that fetch it again and submit its documents.
 * `onReload` is called before every `reload`.
 */
export function useWorkflow(onReload: () => void) {
  const { workflow } = useKycState();
  const config = useLandingConfig();
  /** State of the latest fetch. After a failure the screen still shows the previous documents. */
  const [fetching, setFetching] = useState<'none' | 'running' | 'failed'>('none');
  const [verifyErrors, setVerifyErrors] = useState(NO_ERRORS);
  /**
   * Number of the latest fetch, or -1 after the screen has closed. Replies to other fetches are
   * ignored.
   */
  const latestFetch = useRef(0);
  useEffect(
    () => () => {
      latestFetch.current = -1;
    },
    [],
  );

  function updateWorkflow(changes: Partial<Workflow>, details: WorkflowDetails): void {
    const current = Bootstrap.getWorkflow();
    if (current) {
      const next = { ...current, ...changes, workflowDetails: details };
      Bootstrap.setWorkflow(
        workflowTypeOf(current) === SEQUENTIAL_FLOW ? filterUserDocs(next) : next,
      );
    }
  }

  /** Returns whether the documents were updated, or undefined if a later fetch has started. */
  async function fetchDocuments({ workflowConfigDetails }: Workflow): Promise<boolean | undefined> {
    latestFetch.current += 1;
    const fetchNumber = latestFetch.current;
    const reply = await fetchWorkflow(workflowConfigDetails.id).catch(() => undefined);
    if (fetchNumber !== latestFetch.current) {
      return undefined;
    }
    const details = reply?.data?.workflowDetails;
    if (details) {
      updateWorkflow({ incidents: reply.data?.incidents }, details);
    }
    return details !== undefined;
  }

  async function reload(): Promise<void> {
    if (!workflow) {
      return;
    }
    onReload();
    setFetching('running');
    const isUpdated = await fetchDocuments(workflow);
    if (isUpdated) {
      setVerifyErrors(NO_ERRORS);
    }
    if (isUpdated !== undefined) {
      setFetching(isUpdated ? 'none' : 'failed');
    }
  }

  /**
   * Updates the documents while the user can go on: shows no loader, and keeps the open card and all
   * errors. A failure is ignored.
   */
  async function refresh(): Promise<void> {
    if (workflow && fetching !== 'running' && (await fetchDocuments(workflow))) {
      setFetching('none');
    }
  }

  /** Submits all documents together. Returns false if that failed and no card shows an error. */
  async function verify(): Promise<boolean> {
    setVerifyErrors(NO_ERRORS);
    const workflowId = workflow?.workflowDetails.workflowId;
    const reply = workflowId ? await verifyWorkflow({ workflowId }) : undefined;
    if (latestFetch.current < 0) {
      return false;
    }
    const errors = readVerifyErrors(reply?.statusList ?? [], config);
    setVerifyErrors(errors);
    if (!reply || reply.statusList) {
      const error = new Error('Workflow Verify Error');
      Bootstrap.onError(error, ERROR_CONSTANTS.VERIFY_WORKFLOW_ERROR, ErrorType.ERROR);
      if (!reply) {
        // Without a reply the server may still have received the documents, so fetch their status.
        void reload();
      }
      return hasErrors(errors);
    }
    const isAccepted = reply.status?.code === 200;
    if (isAccepted && reply.data) {
      updateWorkflow({}, reply.data);
    }
    await reload();
    return isAccepted;
  }

  return { workflow, fetching, verifyErrors, reload, refresh, verify };
}
