/*
 * Checks that one document status leads to the intended result in each flow, as the flows don't
 * all treat it alike. The first table sends the same reply through the UPI hook, the PAN rule and
 * the document upload, and the second covers waiting for a DigiLocker document. The last two tests
 * follow a UPI id that is corrected or changed between requests. The gateway is mocked, so the
 * replies set here are the only input from outside.
 */
import type { DocumentReply } from '@kyc/engine/gateway/calls';
import { getTask, submitWorkflowDocument, verifyUpiDocument } from '@kyc/engine/gateway/documents';
import { validateUPI } from '@kyc/engine/gateway/numbers';
import type { DocumentConfig, LandingConfig, MinPoiConfig, UpiConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus, DocumentType } from '@kyc/engine/vocabulary';
import { act, renderHook } from '@testing-library/react-native';
import { awaitDocument } from './digilocker/awaitDocument';
import { submitDetails } from './documents/submission';
import { afterConfirmation } from './minPan/rules';
import { useUpiId } from './upi/useUpiId';

jest.mock('@kyc/engine/gateway/documents');
jest.mock('@kyc/engine/gateway/numbers');
jest.mock('@kyc/engine/trackEvent');
// `pause` resolves at once so that waiting between requests takes no time, and the hooks are told
// that their screen is still mounted.
jest.mock('./screenHooks', () => ({
  completeAfter: jest.fn(),
  pause: async () => {},
  useIsMounted: () => () => true,
}));

/**
 * Code 4601 and the default have different texts, so a test can tell which of them was chosen.
 */
const errorCodeMapping = { 4601: 'Taken', upiInValid: 'No such id', default: 'Try again' };
/**
 * One object serves as the configuration of three flows, and has only the parts that these tests
 * need.
 */
const texts = {
  fields: { documentNumber: { regex: '^.+@.+$', regexError: 'Not an id' } },
  errorCodeMapping,
  statusChangeReasonMapping: { MINOR: 'Only adults' },
} as unknown as UpiConfig & MinPoiConfig & DocumentConfig;

const landing = { pan: texts } as unknown as LandingConfig;
/**
 * Has no text for a particular reason, so a refused DigiLocker document is expected to show the
 * default one.
 */
const reasons = { ...texts, statusChangeReasonMapping: { default: 'Not verified' } };

const documentReply = (documentStatus: DocumentStatus): DocumentReply => ({
  status: { code: 200, success: true },
  data: { userDocument: { documentType: DocumentType.PAN, documentStatus } },
});

/**
 * The check of the id itself succeeds here, which leaves the outcome to `reply`. The change and
 * the verification are in separate `act` calls, because `handleVerifyUpi` has to come from the
 * render that already has the new id. `result` is returned rather than `result.current`, which is
 * replaced on every render.
 */
async function verifyUpi(reply: DocumentReply, upiId = 'arjun@upi') {
  jest.mocked(validateUPI).mockResolvedValue({
    status: { code: 200, success: true },
    data: { isUpiValid: true, isUpiBanned: false },
  });
  jest.mocked(verifyUpiDocument).mockResolvedValue(reply);
  const { result } = renderHook(() => useUpiId(texts));
  act(() => result.current.handleUpiChange(upiId));
  await act(() => result.current.handleVerifyUpi());
  return result;
}

// Clears the recorded calls, which some tests count, but keeps the mocked replies.
beforeEach(() => jest.clearAllMocks());

const S = DocumentStatus;

// 99 is a status that the app doesn't know.
test.each([
  [S.NOT_SUBMITTED, 'failed', 'inputScreen', 'failed'],
  [S.JUST_SUBMITTED, 'pending', 'inProgressScreen', 'pending'],
  [S.SUBMITTED, 'pending', 'inProgressScreen', 'pending'],
  [S.MANUAL_REVIEW, 'pending', 'inProgressScreen', 'pending'],
  [S.PARTIALLY_VERIFIED, 'failed', 'successScreen', 'failed'],
  [S.VERIFIED, 'success', 'successScreen', 'verified'],
  [S.REJECTED, 'failed', 'inputScreen', 'failed'],
  [S.REVOKED, 'failed', 'inputScreen', 'failed'],
  [S.ON_HOLD, 'pending', 'inProgressScreen', 'pending'],
  [S.VALIDATED, 'pending', 'inProgressScreen', 'pending'],
  [S.PENDING_CROSS_DOC_MATCH, 'pending', 'inProgressScreen', 'pending'],
  [99 as DocumentStatus, 'failed', 'inputScreen', 'failed'],
])(
  'status %i leads to "%s" for a UPI id, "%s" for a PAN number and "%s" for an uploaded document',
  async (status, upi, pan, pictures) => {
    const reply = documentReply(status);
    jest.mocked(submitWorkflowDocument).mockResolvedValue(reply);
    const { state, errorText } = (await verifyUpi(reply)).current;
    // The PAN rule expects the document directly in `data`, whereas the other flows get it inside
    // `userDocument`.
    const confirmed = { status: reply.status, data: reply.data?.userDocument };
    // Compared as one object, so a failure shows the results of all flows for that status. The
    // documents have no reason for a change, which is why a rejected PAN leads to the form here
    // and not to the failure screen.
    expect({
      upi: state,
      upiError: errorText,
      pan: afterConfirmation(confirmed, texts).screen,
      pictures: (await submitDetails({}, {}, landing)).result,
    }).toEqual({
      upi,
      upiError: upi === 'failed' ? 'Try again' : '',
      pan,
      pictures,
    });
  },
);

test.each([
  [S.JUST_SUBMITTED, 2, undefined],
  [S.SUBMITTED, 2, undefined],
  [S.MANUAL_REVIEW, 1, undefined],
  [S.REJECTED, 1, 'Not verified'],
  [S.REVOKED, 1, 'Not verified'],
])(
  'a DigiLocker document with status %i is requested %i time(s) and returns the error "%s"',
  async (status, times, errorText) => {
    // The first request gets the status of the row and later ones get a verified document. Two
    // requests therefore mean that the first status was not taken as final: a submitted document
    // is asked for again, while a manual review ends the waiting after one request and without an
    // error.
    jest
      .mocked(getTask)
      .mockResolvedValue(documentReply(S.VERIFIED))
      .mockResolvedValueOnce(documentReply(status));
    expect((await awaitDocument('t1', () => true, reasons))?.errorText).toBe(errorText);
    expect(getTask).toHaveBeenCalledTimes(times);
  },
);

test('a refused UPI id can be corrected, and is submitted exactly as typed', async () => {
  const upi = await verifyUpi({ status: { code: 4601, success: false } });
  expect(upi.current).toMatchObject({ state: 'failed', errorText: 'Taken' });
  // Typing must remove the error at once. The mixed case in the new id shows that it isn't
  // converted, unlike a PAN.
  act(() => upi.current.handleUpiChange('Arjun.M@okbank'));
  expect(upi.current.errorText).toBe('');
  await act(() => upi.current.handleVerifyUpi());
  expect(verifyUpiDocument).toHaveBeenLastCalledWith('Arjun.M@okbank');
});

test('a UPI id is not submitted if the user changes it while it is being checked', async () => {
  const upi = await verifyUpi({ status: { code: 4601, success: false } });
  // The helper has already submitted an id once, so the test compares with this count and not with
  // zero.
  const callsBefore = jest.mocked(verifyUpiDocument).mock.calls.length;
  await act(async () => {
    // Not awaited yet, so that the change in the next line happens while the id is still being
    // checked.
    const verified = upi.current.handleVerifyUpi();
    upi.current.handleUpiChange('someone@else');
    await verified;
  });
  expect(verifyUpiDocument).toHaveBeenCalledTimes(callsBefore);
});
