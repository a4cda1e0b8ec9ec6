import type { UserDocument } from '@kyc/engine/types';
import type { MinPoiConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus } from '@kyc/engine/vocabulary';
import { afterConfirmation, findEarlierCheck } from './rules';

const config = {
  errorCodeMapping: { 4302: 'Taken', 4303: '', default: 'Try again' },
  statusChangeReasonMapping: { MINOR: 'Only adults' },
} as unknown as MinPoiConfig;

const { VERIFIED, PARTIALLY_VERIFIED, MANUAL_REVIEW, REJECTED } = DocumentStatus;
const settled = (documentStatus: DocumentStatus, statusChangeReason?: string) => ({
  status: { code: 200, success: true },
  data: { documentType: 1, documentStatus, statusChangeReason },
});
const refused = (code: number) => ({ status: { code, success: false } });
const toForm = (errorText: string) => ({ screen: 'inputScreen', errorText });

test.each([
  ['a refusal with a text', refused(4302), toForm('Taken')],
  ['a refusal with an empty text', refused(4303), toForm('Try again')],
  ['no answer', undefined, toForm('Try again')],
  ['a known number', settled(PARTIALLY_VERIFIED), { screen: 'successScreen' }],
  ['a review', settled(MANUAL_REVIEW), { screen: 'inProgressScreen' }],
  [
    'a known reason',
    settled(REJECTED, 'MINOR'),
    { screen: 'failureScreen', errorText: 'Only adults' },
  ],
  ['an unknown reason', settled(REJECTED, 'X'), toForm('Try again')],
])('after %s', (_, reply, expected) => {
  const { errorCode, ...next } = afterConfirmation(reply, config);
  expect(next).toEqual(expected);
});

const pan = (documentStatus: DocumentStatus, more: Partial<UserDocument> = {}): UserDocument => ({
  documentType: 1,
  documentStatus,
  ...more,
});
const known = { documentNumber: 'A', statusChangeReason: 'R', registeredDetails: { name: 'N' } };

test.each([
  [[pan(VERIFIED)], true, false],
  [[{ ...pan(VERIFIED), documentType: 2 }], false, false],
  [[pan(MANUAL_REVIEW, known)], false, true],
  [[pan(MANUAL_REVIEW, { ...known, documentNumber: undefined })], false, false],
])('an earlier check %#', (documents, isDone, isInReview) => {
  const earlier = findEarlierCheck(documents, 1);
  expect([earlier.isDone, earlier.inReview !== undefined]).toEqual([isDone, isInReview]);
});
