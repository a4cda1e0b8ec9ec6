import { Bootstrap } from '@kyc/engine/Bootstrap';
import { getTask, persistDocument } from '@kyc/engine/gateway/documents';
import { DocumentStatus } from '@kyc/engine/vocabulary';
import { awaitDocument } from './awaitDocument';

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
const answer = (documentStatus: DocumentStatus, more: object = {}) => ({
  status: { code: 200, success: true },
  data: { userDocument: { documentType: 4, documentStatus, ...more } },
});
const running = { status: { code: 200, success: true }, data: {} };

function inWorkflow(workflowType: string): void {
  const config = { workflowConfigDetails: { workflowType } };
  jest.spyOn(Bootstrap, 'getWorkflow').mockReturnValue({ workflowConfigDetails: config } as never);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(Bootstrap, 'onError').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

async function ending(shouldContinue = () => true) {
  const result = awaitDocument('t1', shouldContinue, texts);
  await jest.advanceTimersByTimeAsync(5000);
  return result;
}

test.each([
  ['PARALLEL', answer(VALIDATED), 200, { leadsBack: false }],
  ['SEQUENTIAL', answer(VALIDATED), 200, { leadsBack: true }],
  ['SEQUENTIAL', answer(VALIDATED), 4401, { leadsBack: true, errorText: 'Taken' }],
  [
    'PARALLEL',
    answer(REJECTED, { isTemporary: true, statusChangeReason: 'AGE' }),
    200,
    { leadsBack: true, errorText: 'Only adults' },
  ],
])('%s: a settled document is waited for, and kept where it must be', async (...row) => {
  const [workflowType, settled, code, expected] = row;
  inWorkflow(workflowType);
  jest.mocked(persistDocument).mockResolvedValue({ result: { status: { code, success: true } } });
  jest.mocked(getTask).mockResolvedValueOnce(running).mockResolvedValueOnce(answer(SUBMITTED));
  jest.mocked(getTask).mockResolvedValueOnce(settled);
  expect(await ending()).toEqual(expected);
  expect(getTask).toHaveBeenCalledTimes(3);
  expect(persistDocument).toHaveBeenCalledTimes(workflowType === 'SEQUENTIAL' ? 1 : 0);
});

test('a failed call ends it with a text for the user', async () => {
  inWorkflow('SEQUENTIAL');
  jest.mocked(getTask).mockRejectedValueOnce(new Error('no line'));
  expect(await ending()).toEqual({ leadsBack: true, errorText: 'Try again' });
  expect(Bootstrap.onError).toHaveBeenCalled();
});

test('once the user has left, nobody asks any more and nothing follows', async () => {
  inWorkflow('SEQUENTIAL');
  let isOpen = true;
  jest.mocked(getTask).mockImplementation(async () => {
    isOpen = false;
    return answer(VALIDATED);
  });
  expect(await ending(() => isOpen)).toBeUndefined();
  expect(getTask).toHaveBeenCalledTimes(1);
  expect(persistDocument).not.toHaveBeenCalled();
});
