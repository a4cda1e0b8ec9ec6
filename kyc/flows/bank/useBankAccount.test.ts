import { submitBankDetails, verifyBankDocument } from '@kyc/engine/gateway/documents';
import { bankValidateIFSC } from '@kyc/engine/gateway/numbers';
import { isLandingInFront, navigateToMainScreen } from '@kyc/engine/sdkNavigation';
import type { BankConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus } from '@kyc/engine/vocabulary';
import { act, renderHook } from '@testing-library/react-native';
import { PayoutState } from '../payoutState';
import { type BankParams, useBankAccount } from './useBankAccount';

jest.mock('@kyc/engine/gateway/documents');
jest.mock('@kyc/engine/gateway/numbers');
jest.mock('@kyc/engine/sdkNavigation');
jest.mock('@kyc/engine/trackEvent');
jest.mock('../screenHooks', () => ({
  completeAfter: jest.fn(),
  pause: async () => {},
  useIsOpen: () => () => true,
  useLeadOn: () => (lead: () => void) => lead(),
}));

const config = {
  mainScreen: {
    errorMessaging: {
      accountNumberMismatch: 'Not the same',
      invalidIfsc: 'No IFSC',
      bannedStateBankIfsc: 'Barred state',
      bannedBankIfsc: 'Barred bank',
      bankDigital: 'No branches',
    },
  },
  fields: { ifsc: { maxLength: 11, regex: '^[A-Z]{4}0[A-Z0-9]{6}$' } },
  failureScreen: { errorMessaging: {} },
  errorCodeMapping: { 4601: 'Taken', default: 'Try again' },
} as unknown as BankConfig;

const good = { isIfscFromBannedState: false, isBankBanned: false, isBankDigital: false };
const branch = (more: object = {}) => ({
  status: { code: 200, success: true },
  data: { ...good, ...more },
});
const settled = (documentStatus: DocumentStatus) => ({
  status: { code: 200, success: true },
  data: { userDocument: { documentType: 2, documentStatus } },
});

function fill(params: BankParams, number = '123456', confirmed = number) {
  const { result } = renderHook(() => useBankAccount(params, config));
  act(() => result.current.handleAccountNumberChange(number));
  act(() => result.current.handleConfirmedAccountNumberChange(confirmed));
  act(() => result.current.handleIFSCChange('kvba0004821'));
  return result;
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(bankValidateIFSC).mockResolvedValue(branch());
});

test('numbers that differ are told of at once, and go nowhere', async () => {
  const account = fill({}, '123456', '123457');
  await act(() => account.current.handleValidate());
  expect(account.current.errors.confirmation).toBe('Not the same');
  expect(bankValidateIFSC).not.toHaveBeenCalled();
});

test.each([
  [branch({ isIfscFromBannedState: true }), 'Barred state'],
  [branch({ isBankBanned: true }), 'Barred bank'],
  [branch({ isBankDigital: true }), 'No branches'],
  [{ status: { code: 4602, success: false } }, 'No IFSC'],
])('a branch that can not be paid to keeps the account here: %#', async (answer, text) => {
  jest.mocked(bankValidateIFSC).mockResolvedValue(answer);
  const account = fill({});
  await act(() => account.current.handleValidate());
  expect(account.current).toMatchObject({ state: PayoutState.NOT_STARTED, errors: { ifsc: text } });
  expect(account.current.entries.accountNumber).toBe('123456');
  expect(verifyBankDocument).not.toHaveBeenCalled();
});

test.each([
  [{}, DocumentStatus.VERIFIED, PayoutState.SUCCESS, 0],
  [{}, DocumentStatus.MANUAL_REVIEW, PayoutState.PENDING, 0],
  [{}, DocumentStatus.REJECTED, PayoutState.FAILED, 0],
  [{ flow: 'parallel' }, DocumentStatus.VALIDATED, PayoutState.STARTED, 1],
  [{ flow: 'parallel' }, DocumentStatus.REJECTED, PayoutState.FAILED, 1],
])('%p: status %i leads to "%s"', async (params, status, state, returns) => {
  jest.mocked(verifyBankDocument).mockResolvedValue(settled(status));
  jest.mocked(submitBankDetails).mockResolvedValue(settled(status));
  const account = fill(params);
  await act(() => account.current.handleValidate());
  expect(account.current.state).toBe(state);
  expect(navigateToMainScreen).toHaveBeenCalledTimes(returns);
});

test('who has gone back to his other documents sees there at once what the answer changes', async () => {
  jest.mocked(submitBankDetails).mockResolvedValue(settled(DocumentStatus.REJECTED));
  jest.mocked(isLandingInFront).mockReturnValueOnce(true);
  const account = fill({ flow: 'parallel' });
  await act(() => account.current.handleValidate());
  expect(navigateToMainScreen).toHaveBeenCalledWith({ reload: true });
  expect(account.current.state).toBe(PayoutState.STARTED);
});

test('a branch that nobody could look up is not called wrong, and may be tried again', async () => {
  jest.mocked(bankValidateIFSC).mockResolvedValue({});
  const account = fill({});
  await act(() => account.current.handleValidate());
  expect(account.current.errors).toEqual({ confirmation: '', ifsc: '', submission: 'Try again' });
  expect(account.current.isSubmitDisabled).toBe(false);
});

test.each([
  ['a refusal', async () => ({ status: { code: 4601, success: false } }), 'Taken'],
  ['no answer', () => Promise.reject(new Error('Timeout')), 'Try again'],
])('%s brings the form back with a text', async (_, answer, text) => {
  jest.mocked(submitBankDetails).mockImplementation(answer);
  const account = fill({ flow: 'parallel' });
  await act(() => account.current.handleValidate());
  expect(account.current).toMatchObject({
    state: PayoutState.NOT_STARTED,
    errors: { submission: text },
  });
});
