/*
 * Tests the functions that decide what a card shows, without rendering anything. A table covers
 * the choice of the view, and two further tests cover how documents are reduced to one state and
 * how errors of a joint submission are assigned to cards. They share a small configuration whose
 * texts differ by method, so a result reveals which entry was used.
 */
import type { UserDocument } from '@kyc/engine/types';
import type { LandingConfig } from '@kyc/engine/uiConfig';
import { KYCStatus, DocumentStatus as Status } from '@kyc/engine/vocabulary';
import { chooseView, documentStateOf, NOTHING_SENT, type Situation } from './cardState';
import { readVerifyErrors } from './verifyErrors';

const methodConfig = (texts: Record<string, string>) => ({
  errorCodeMapping: texts,
  statusChangeReasonMapping: texts,
});
/**
 * Holds only the parts that the tested functions read, hence the cast. 'default' is the text for
 * codes without an entry.
 */
const config = {
  main_screen: { happyStatusReasonCodes: ['OK'] },
  pan: methodConfig({ NAME: 'other name', default: 'not good' }),
  voter: methodConfig({ default: 'voter' }),
  driving_license: methodConfig({ default: 'licence' }),
} as unknown as LandingConfig;

const { NOT_SUBMITTED, PARTIALLY_VERIFIED, VALIDATED, VERIFIED, REJECTED, ON_HOLD } = Status;

// Each row lists only what differs from a document that isn't submitted. Without a fourth value,
// no error is expected.
test.each<[string, Partial<Situation>, string, boolean?]>([
  ['not submitted', {}, 'toSend'],
  ['checked only by its number', { status: PARTIALLY_VERIFIED }, 'toSend'],
  [
    'not submitted, while the others are in review',
    { kycStatus: KYCStatus.IN_PROGRESS },
    'checking',
  ],
  ['rejected', { status: REJECTED }, 'again', true],
  ['refused when all were submitted together', { status: VERIFIED, refusal: 'no' }, 'again', true],
  ['on hold', { status: ON_HOLD }, 'checking'],
  ['read by the server', { status: VALIDATED }, 'again'],
  ['read by the server, with an error', { status: VALIDATED, errorText: 'no' }, 'again', true],
  [
    'read by the server, with an error about different names',
    { status: VALIDATED, errorText: 'no', hasNameMismatch: true },
    'again',
  ],
  [
    'read by the server, and submitted with the others',
    { status: VALIDATED, kycStatus: KYCStatus.IN_PROGRESS },
    'checking',
  ],
  ['verified', { status: VERIFIED }, 'verified'],
  ['revoked', { status: Status.REVOKED }, 'again', true],
  ['just submitted', { status: Status.JUST_SUBMITTED }, 'checking'],
  ['submitted', { status: Status.SUBMITTED }, 'checking'],
])(
  'the card of a document that is %s (%j) has the view "%s"',
  (_, situation, view, hasError = false) => {
    const notSubmitted = {
      status: NOT_SUBMITTED,
      errorText: '',
      refusal: '',
      kycStatus: KYCStatus.NOT_SUBMITTED,
      hasNameMismatch: false,
    };
    // The row is spread last so that its values replace the basic ones.
    expect(chooseView({ ...notSubmitted, ...situation })).toEqual({ view, hasError });
  },
);

test('the last of several documents determines status, details and error text of the card', () => {
  const pan = (documentStatus: Status, more: Partial<UserDocument> = {}): UserDocument => ({
    documentType: 1,
    documentStatus,
    method: 'pan',
    ...more,
  });
  const stateOf = (...documents: UserDocument[]) =>
    documentStateOf(NOTHING_SENT, documents, 'refused', config);
  // `toBe` checks for the same object: without documents, the initial state is returned itself,
  // not a copy.
  expect(stateOf()).toBe(NOTHING_SENT);
  const detail = { field: 'name', value: 'ASHA' };
  // The second document has no taskId, so '1' is carried over from the first. It is verified and
  // has no reason for a change, so the error text is the refusal of the joint submission.
  expect(
    stateOf(pan(REJECTED, { taskId: '1' }), pan(VERIFIED, { documentDetails: [detail] })),
  ).toEqual({
    status: VERIFIED,
    method: 'pan',
    taskId: '1',
    details: { name: 'ASHA' },
    errorText: 'refused',
  });
  // A rejected document takes its text from the mapping, not from the refusal. 'NEW' and null have
  // no entry and get the default.
  const errors = ['NAME', 'NEW', null].map(
    (statusChangeReason) => stateOf(pan(REJECTED, { statusChangeReason })).errorText,
  );
  expect(errors).toEqual(['other name', 'not good', 'not good']);
});

test('errors of a joint submission are sorted by card, and the last of two address documents counts', () => {
  const refusal = (documentType: number, code = 'X') => ({ code, errorDetails: { documentType } });
  // Type 5 comes after type 6, so its text 'voter' replaces the earlier one for the same card.
  expect(readVerifyErrors([refusal(6), refusal(5), refusal(1, ''), refusal(3)], config)).toEqual({
    poa: 'voter',
    poi: '',
    bank: '',
  });
});
