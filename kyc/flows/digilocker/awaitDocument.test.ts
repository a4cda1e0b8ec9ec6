/*
 * Tests how long awaitDocument polls, when it saves the document and what it returns to its
 * caller. The gateway calls are mocks, so a test queues the replies it needs and later counts the
 * calls. Fake timers replace the clock: waitForResult starts the wait and then advances the time,
 * so that even an outage of 30 seconds passes at once.
 */
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { getTask, persistDocument } from '@kyc/engine/gateway/documents';
import { DocumentStatus } from '@kyc/engine/vocabulary';
import { AxiosError, type AxiosResponse } from 'axios';
import { awaitDocument } from './awaitDocument';

// Jest hoists this call above the imports, so awaitDocument gets these mocks, too.
jest.mock('@kyc/engine/gateway/documents', () => ({
  getTask: jest.fn(),
  persistDocument: jest.fn(),
}));

const texts = {
  verifyInfoText: '',
  statusChangeReasonMapping: { AGE: 'Only adults' },
  errorCodeMapping: { 4401: 'Taken', default: 'Try again' },
};
const { VALIDATED, REJECTED, SUBMITTED } = DocumentStatus;
const documentReply = (documentStatus: DocumentStatus, more: object = {}) => ({
  status: { code: 200, success: true },
  data: { userDocument: { documentType: 4, documentStatus, ...more } },
});
/**
 * The error carries a response, which makes it a refusal. A plain Error, as used below, stands for
 * a request without a reply.
 */
const refusal = new AxiosError('refused', '', undefined, undefined, {
  status: 400,
  data: { status: { code: 4300, success: false } },
} as AxiosResponse);
/**
 * A successful reply may lack the document. Polling must then go on, as it does for SUBMITTED.
 */
const replyWithoutDocument = { status: { code: 200, success: true }, data: {} };

function inWorkflow(workflowType: string): void {
  const config = { workflowConfigDetails: { workflowType } };
  // The workflow type lies under two nested workflowConfigDetails keys. The cast to never lets
  // this partial object pass as a workflow.
  jest.spyOn(Bootstrap, 'getWorkflow').mockReturnValue({ workflowConfigDetails: config } as never);
}

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but not the implementations, so each test sets the replies it
  // depends on.
  jest.clearAllMocks();
  jest.spyOn(Bootstrap, 'onError').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

async function waitForResult(shouldContinue = () => true, time = 5000) {
  // The promise must not be awaited before the clock moves: the pauses in it would never end. 5000
  // ms leave room for several polls, the first of them after 1000 ms.
  const result = awaitDocument('t1', shouldContinue, texts);
  await jest.advanceTimersByTimeAsync(time);
  return result;
}

test.each([
  ['PARALLEL', documentReply(VALIDATED), 200, { returnsToLanding: false }],
  ['SEQUENTIAL', documentReply(VALIDATED), 200, { returnsToLanding: true }],
  ['SEQUENTIAL', documentReply(VALIDATED), 4401, { returnsToLanding: true, errorText: 'Taken' }],
  [
    'PARALLEL',
    documentReply(REJECTED, { isTemporary: true, statusChangeReason: 'AGE' }),
    200,
    { returnsToLanding: true, errorText: 'Only adults' },
  ],
])(
  '%s workflow: polls until the document is processed, and saves it only if the workflow is SEQUENTIAL',
  async (...row) => {
    const [workflowType, settled, code, expected] = row;
    inWorkflow(workflowType);
    jest.mocked(persistDocument).mockResolvedValue({ result: { status: { code, success: true } } });
    // Polls at 1, 2 and 3 s get no document, then SUBMITTED, then the settled one, hence three
    // calls.
    jest
      .mocked(getTask)
      .mockResolvedValueOnce(replyWithoutDocument)
      .mockResolvedValueOnce(documentReply(SUBMITTED));
    jest.mocked(getTask).mockResolvedValueOnce(settled);
    expect(await waitForResult()).toEqual(expected);
    expect(getTask).toHaveBeenCalledTimes(3);
    expect(persistDocument).toHaveBeenCalledTimes(workflowType === 'SEQUENTIAL' ? 1 : 0);
  },
);

test('a short loss of connection neither ends the polling nor loses the document', async () => {
  inWorkflow('SEQUENTIAL');
  const saved = { result: { status: { code: 200, success: true } } };
  jest.mocked(getTask).mockRejectedValueOnce(new Error('No connection'));
  jest.mocked(getTask).mockResolvedValueOnce(documentReply(VALIDATED));
  jest.mocked(persistDocument).mockRejectedValueOnce(new Error('No connection'));
  jest.mocked(persistDocument).mockResolvedValueOnce(saved);
  expect(await waitForResult()).toEqual({ returnsToLanding: true });
});

// The refusal is thrown at the first poll, after 1 s. The outage is also counted from there, so it
// reaches its limit of 30 s at about 31 s, within the 32 s given.
test.each([
  ['a refusal', refusal, 1000],
  ['a long outage', new Error('No connection'), 32_000],
])('%s is logged and returns an error text for the user', async (_, failure, time) => {
  inWorkflow('SEQUENTIAL');
  jest.mocked(getTask).mockRejectedValue(failure);
  const result = await waitForResult(undefined, time);
  expect(result).toEqual({ returnsToLanding: true, errorText: 'Try again' });
  expect(Bootstrap.onError).toHaveBeenCalled();
});

test.each([
  ['before a reply', async () => documentReply(VALIDATED)],
  ['during an outage', () => Promise.reject(new Error('No connection'))],
])('polling ends without a result if the user has left %s', async (_, answer) => {
  inWorkflow('SEQUENTIAL');
  let isOnScreen = true;
  // The user leaves while the request is running, so the check before it still passes and the next
  // one fails. That is why exactly one call is expected.
  jest.mocked(getTask).mockImplementation(() => {
    isOnScreen = false;
    return answer();
  });
  expect(await waitForResult(() => isOnScreen)).toBeUndefined();
  expect(getTask).toHaveBeenCalledTimes(1);
  expect(persistDocument).not.toHaveBeenCalled();
});
