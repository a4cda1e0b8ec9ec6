import type { UserDocument } from '@kyc/engine/types';
import type { LandingConfig } from '@kyc/engine/uiConfig';
import { KYCStatus, DocumentStatus as Status } from '@kyc/engine/vocabulary';
import { chooseView, documentStateOf, NOTHING_SENT, type Situation } from './cardState';
import { readVerifyErrors } from './verifyErrors';

const block = (texts: Record<string, string>) => ({
  errorCodeMapping: texts,
  statusChangeReasonMapping: texts,
});
const config = {
  main_screen: { happyStatusReasonCodes: ['OK'] },
  pan: block({ NAME: 'other name', default: 'not good' }),
  voter: block({ default: 'voter' }),
  driving_license: block({ default: 'licence' }),
} as unknown as LandingConfig;

const { NOT_SUBMITTED, PARTIALLY_VERIFIED, VALIDATED, VERIFIED, REJECTED, ON_HOLD } = Status;

test.each<[string, Partial<Situation>, string, boolean?]>([
  ['nothing sent', {}, 'toSend'],
  ['only the number known', { status: PARTIALLY_VERIFIED }, 'toSend'],
  [
    'nothing sent, but the others are being checked',
    { kycStatus: KYCStatus.IN_PROGRESS },
    'checking',
  ],
  ['refused', { status: REJECTED }, 'again', true],
  ['refused with the others', { status: VERIFIED, refusal: 'no' }, 'again', true],
  ['on hold', { status: ON_HOLD }, 'checking'],
  ['read', { status: VALIDATED }, 'again'],
  ['read, with a reason against it', { status: VALIDATED, errorText: 'no' }, 'again', true],
  [
    'the same, told above all cards',
    { status: VALIDATED, errorText: 'no', hasOtherName: true },
    'again',
  ],
  ['read and handed in', { status: VALIDATED, kycStatus: KYCStatus.IN_PROGRESS }, 'checking'],
  ['verified', { status: VERIFIED }, 'verified'],
  ['taken back', { status: Status.REVOKED }, 'again', true],
  ['just sent', { status: Status.JUST_SUBMITTED }, 'checking'],
  ['sent', { status: Status.SUBMITTED }, 'checking'],
])('a card whose document is %s', (_, situation, view, hasError = false) => {
  const fresh = {
    status: NOT_SUBMITTED,
    errorText: '',
    refusal: '',
    kycStatus: KYCStatus.NOT_SUBMITTED,
    hasOtherName: false,
  };
  expect(chooseView({ ...fresh, ...situation })).toEqual({ view, hasError });
});

test('of several documents the last one counts, and says itself what is wrong with it', () => {
  const pan = (documentStatus: Status, more: Partial<UserDocument> = {}): UserDocument => ({
    documentType: 1,
    documentStatus,
    method: 'pan',
    ...more,
  });
  const read = (...documents: UserDocument[]) =>
    documentStateOf(NOTHING_SENT, documents, 'refused', config);
  expect(read()).toBe(NOTHING_SENT);
  const detail = { field: 'name', value: 'ASHA' };
  expect(
    read(pan(REJECTED, { taskId: '1' }), pan(VERIFIED, { documentDetails: [detail] })),
  ).toEqual({
    status: VERIFIED,
    method: 'pan',
    taskId: '1',
    details: { name: 'ASHA' },
    errorText: 'refused',
  });
  const errors = ['NAME', 'NEW', null].map(
    (statusChangeReason) => read(pan(REJECTED, { statusChangeReason })).errorText,
  );
  expect(errors).toEqual(['other name', 'not good', 'not good']);
});

test('a refusal goes to the card of each document, the last one of two addresses counts', () => {
  const refusal = (documentType: number, code = 'X') => ({ code, errorDetails: { documentType } });
  expect(readVerifyErrors([refusal(6), refusal(5), refusal(1, ''), refusal(3)], config)).toEqual({
    poa: 'voter',
    poi: '',
    bank: '',
  });
});
