/*
 * Replaces the workflow in the shared state while the hook is mounted, and expects the hook to
 * return the new one without a remount.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Bootstrap } from '../Bootstrap';
import type { Workflow } from '../types';
import { useWorkflow } from './useWorkflow';

/**
 * Both workflows have the same ids and differ only in the count, so comparing ids wouldn't reveal
 * the change.
 */
const withDocuments = (totalDocuments: number) =>
  ({
    workflowDetails: { workflowId: '41-7', totalDocuments, userDocuments: [] },
    workflowConfigDetails: { id: 41, workflowConfigDetails: { workflowType: 'PARALLEL' } },
  }) as unknown as Workflow;

test('a check that begins anew on the open screen shows the documents of now', () => {
  Bootstrap.setWorkflow(withDocuments(0));
  Bootstrap.setUIConfig({});
  const { result } = renderHook(() => useWorkflow(() => {}));
  act(() => Bootstrap.setWorkflow(withDocuments(3)));
  expect(result.current.workflow?.workflowDetails.totalDocuments).toBe(3);
});
