/*
 * Runs the landing hook against the state held in `Bootstrap`, with both gateway calls replaced by
 * mocks. Each test stores a workflow and a UI config before it renders the hook, and the second
 * then queues server replies one by one to follow what `verify` returns.
 */
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { verifyWorkflow } from '@kyc/engine/gateway/workflow';
import type { Workflow } from '@kyc/engine/types';
import type { UIConfig } from '@kyc/engine/uiConfig';
import { DocumentType } from '@kyc/engine/vocabulary';
import { act, renderHook } from '@testing-library/react-native';
import { useWorkflow } from './useWorkflow';

// The fetch resolves without a reply, so a reload that `verify` starts ends as failed and leaves
// the workflow as it was.
jest.mock('@kyc/engine/gateway/workflow', () => ({
  fetchWorkflow: jest.fn(async () => undefined),
  verifyWorkflow: jest.fn(),
}));

const withDocuments = (totalDocuments: number) =>
  ({
    workflowDetails: { workflowId: '41-7', totalDocuments, userDocuments: [] },
    workflowConfigDetails: { id: 41, workflowConfigDetails: { workflowType: 'PARALLEL' } },
  }) as unknown as Workflow;

test('the landing screen shows a new workflow that is set while the screen is open', () => {
  Bootstrap.setWorkflow(withDocuments(0));
  Bootstrap.setUIConfig({});
  const { result } = renderHook(() => useWorkflow(() => {}));
  act(() => Bootstrap.setWorkflow(withDocuments(3)));
  expect(result.current.workflow?.workflowDetails.totalDocuments).toBe(3);
});

test('verify returns false only if no card shows an error', async () => {
  Bootstrap.setWorkflow(withDocuments(3));
  Bootstrap.setUIConfig({ pan: { errorCodeMapping: { default: 'Check it' } } } as UIConfig);
  const { result } = renderHook(() => useWorkflow(() => {}));
  const verify = () => act(() => result.current.verify());
  const statusList = [{ code: 'NAME', errorDetails: { documentType: DocumentType.PAN } }];
  jest.mocked(verifyWorkflow).mockResolvedValueOnce({ statusList });
  expect(await verify()).toBe(true);
  expect(result.current.verifyErrors.poi).toBe('Check it');
  // Nothing is queued for this call, so the mock returns undefined. The earlier text was cleared
  // at the start of `verify`, so no card has an error and the result is false.
  expect(await verify()).toBe(false);
  // A refusal that names no document.
  jest.mocked(verifyWorkflow).mockResolvedValueOnce({ status: { code: 6002, success: false } });
  expect(await verify()).toBe(false);
});
