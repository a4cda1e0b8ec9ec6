/*
 * Runs `useBankAccount` from a filled form to its result, with the gateway, navigation, events and
 * screen hooks mocked. The rules for branches and for the state after a reply are the real ones,
 * so a test sets a gateway reply and checks which state, error or navigation follows. Each test
 * fills the form, awaits `handleValidate` inside `act` and then reads `account.current`, which
 * holds the latest render.
 */
import { submitBankDetails, verifyBankDocument } from '@kyc/engine/gateway/documents';
import { bankValidateIFSC } from '@kyc/engine/gateway/numbers';
import { isLandingInFront, navigateToMainScreen } from '@kyc/engine/sdkNavigation';
import type { BankConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus } from '@kyc/engine/vocabulary';
import { act, renderHook } from '@testing-library/react-native';
import { PayoutState } from '../payoutState';
import { completeAfter } from '../screenHooks';
import { type BankParams, useBankAccount } from './useBankAccount';

/**
 * The prefix "mock" is required: Jest moves `jest.mock` calls above the imports and rejects
 * factories that use other outside variables.
 */
let mockIsMounted: boolean;
jest.mock('@kyc/engine/gateway/documents');
jest.mock('@kyc/engine/gateway/numbers');
jest.mock('@kyc/engine/sdkNavigation');
jest.mock('@kyc/engine/trackEvent');
jest.mock('../screenHooks', () => ({
  completeAfter: jest.fn(),
  // Resolves without waiting, so the return to the landing screen after a shown result happens
  // within the test instead of 3 s later.
  pause: async () => {},
  // The inner function reads the variable at each call, so a test can make the user leave while a
  // request is running.
  useIsMounted: () => () => mockIsMounted,
  useRunWhenFocused: () => (openScreen: () => void) => openScreen(),
}));

/**
 * Holds just what these tests need from the configuration, hence the cast. The texts differ from
 * each other, so an assertion on a text also shows which rule produced it.
 */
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

const usableBranch = { isIfscFromBannedState: false, isBankBanned: false, isBankDigital: false };
const lookupReply = (more: object = {}) => ({
  status: { code: 200, success: true },
  data: { ...usableBranch, ...more },
});
const documentReply = (documentStatus: DocumentStatus) => ({
  status: { code: 200, success: true },
  data: { userDocument: { documentType: 2, documentStatus } },
});

/**
 * The IFSC is typed in lower case on purpose: "kvba0004821" has 11 characters and matches the
 * pattern once `isIfsc` has put it in upper case, so no error blocks the form. `result` is
 * returned instead of `result.current`, which would go stale with the next render.
 */
function renderFilledForm(params: BankParams, number = '123456', confirmed = number) {
  const { result } = renderHook(() => useBankAccount(params, config));
  act(() => result.current.handleAccountNumberChange(number));
  act(() => result.current.handleConfirmedAccountNumberChange(confirmed));
  act(() => result.current.handleIFSCChange('kvba0004821'));
  return result;
}

// `clearAllMocks` forgets the recorded calls but keeps replies set by earlier tests. So the usable
// branch is set again here, and tests that get as far as submitting set their own document reply.
beforeEach(() => {
  mockIsMounted = true;
  jest.clearAllMocks();
  jest.mocked(bankValidateIFSC).mockResolvedValue(lookupReply());
});

test('two different account numbers show an error when submitted, and no request is sent', async () => {
  const account = renderFilledForm({}, '123456', '123457');
  await act(() => account.current.handleValidate());
  expect(account.current.errors.confirmation).toBe('Not the same');
  expect(bankValidateIFSC).not.toHaveBeenCalled();
});

// The first three lookups succeed but flag the branch. The last one fails with a status, which
// counts as an invalid IFSC and not as a general error.
test.each([
  [lookupReply({ isIfscFromBannedState: true }), 'Barred state'],
  [lookupReply({ isBankBanned: true }), 'Barred bank'],
  [lookupReply({ isBankDigital: true }), 'No branches'],
  [{ status: { code: 4602, success: false } }, 'No IFSC'],
])('the account is not submitted if the reply to the IFSC lookup is %j', async (reply, text) => {
  jest.mocked(bankValidateIFSC).mockResolvedValue(reply);
  const account = renderFilledForm({});
  await act(() => account.current.handleValidate());
  expect(account.current).toMatchObject({ state: PayoutState.NOT_STARTED, errors: { ifsc: text } });
  expect(account.current.entries.accountNumber).toBe('123456');
  expect(verifyBankDocument).not.toHaveBeenCalled();
});

// The last column counts how often the landing screen is opened. VALIDATED is still undecided, so
// the parallel flow returns there at once and the state stays STARTED. REJECTED sets FAILED first
// and returns after the pause.
test.each([
  [{}, DocumentStatus.VERIFIED, PayoutState.SUCCESS, 0],
  [{}, DocumentStatus.MANUAL_REVIEW, PayoutState.PENDING, 0],
  [{}, DocumentStatus.REJECTED, PayoutState.FAILED, 0],
  [{ flow: 'parallel' }, DocumentStatus.VALIDATED, PayoutState.STARTED, 1],
  [{ flow: 'parallel' }, DocumentStatus.REJECTED, PayoutState.FAILED, 1],
])(
  'with parameters %j, document status %i leads to the state "%s" and opens the landing screen %i times',
  async (params, status, state, returns) => {
    // The flow decides which of the two requests is sent, so both get the same reply.
    jest.mocked(verifyBankDocument).mockResolvedValue(documentReply(status));
    jest.mocked(submitBankDetails).mockResolvedValue(documentReply(status));
    const account = renderFilledForm(params);
    await act(() => account.current.handleValidate());
    expect(account.current.state).toBe(state);
    expect(navigateToMainScreen).toHaveBeenCalledTimes(returns);
  },
);

test.each([
  ['a success completes the check', true, 1],
  ['a success after the user has left does not complete the check', false, 0],
])('without landing screen, %s', async (_, isOpen, completions) => {
  // The user leaves during the second request. If `mockIsMounted` were false from the start, the
  // hook would already stop after the IFSC lookup, and the check in `handleReply` wouldn't be
  // reached.
  jest.mocked(verifyBankDocument).mockImplementation(async () => {
    mockIsMounted = isOpen;
    return documentReply(DocumentStatus.VERIFIED);
  });
  const account = renderFilledForm({});
  await act(() => account.current.handleValidate());
  expect(completeAfter).toHaveBeenCalledTimes(completions);
});

// The refusal doesn't change the state here: with the landing screen in front, the hook refreshes
// it and stops before `setState`, so STARTED remains.
test('the landing screen is refreshed if the user went back to it before the reply', async () => {
  jest.mocked(submitBankDetails).mockResolvedValue(documentReply(DocumentStatus.REJECTED));
  jest.mocked(isLandingInFront).mockReturnValueOnce(true);
  const account = renderFilledForm({ flow: 'parallel' });
  await act(() => account.current.handleValidate());
  expect(navigateToMainScreen).toHaveBeenCalledWith({ reload: true });
  expect(account.current.state).toBe(PayoutState.STARTED);
});

// A reply without `status` differs from a failed lookup: the error belongs to the submission and
// not to the IFSC field, which is why the button stays enabled.
test('without a reply to the IFSC lookup, a general error is shown and the user can try again', async () => {
  jest.mocked(bankValidateIFSC).mockResolvedValue({});
  const account = renderFilledForm({});
  await act(() => account.current.handleValidate());
  expect(account.current.errors).toEqual({ confirmation: '', ifsc: '', submission: 'Try again' });
  expect(account.current.isSubmitDisabled).toBe(false);
});

// The two cases take different paths: the refusal is a normal reply whose code 4601 is looked up
// in `errorCodeMapping`, while the rejected promise ends in the `catch` block with the default
// text.
test.each([
  ['a refusal', async () => ({ status: { code: 4601, success: false } }), 'Taken'],
  ['no reply', () => Promise.reject(new Error('Timeout')), 'Try again'],
])('if the submission ends with %s, the form shows an error', async (_, reply, text) => {
  jest.mocked(submitBankDetails).mockImplementation(reply);
  const account = renderFilledForm({ flow: 'parallel' });
  await act(() => account.current.handleValidate());
  expect(account.current).toMatchObject({
    state: PayoutState.NOT_STARTED,
    errors: { submission: text },
  });
});
