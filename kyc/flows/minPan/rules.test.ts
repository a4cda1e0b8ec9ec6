/*
 * Tests the two rules that choose a screen of the PAN sheet: what follows a confirmation, and what
 * an earlier document means when the sheet opens. Both are plain functions, so the tables pass in
 * replies and documents directly and nothing has to be rendered or mocked.
 */
import type { UserDocument } from '@kyc/engine/types';
import type { MinPoiConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus } from '@kyc/engine/vocabulary';
import { afterConfirmation, findEarlierCheck } from './rules';

/**
 * Has just the fields that the rules read, hence the cast. The empty text for 4303 shows that such
 * a code gets the default text, as a missing one does.
 */
const config = {
  errorCodeMapping: { 4302: 'Taken', 4303: '', default: 'Try again' },
  statusChangeReasonMapping: { MINOR: 'Only adults' },
} as unknown as MinPoiConfig;

const { VERIFIED, PARTIALLY_VERIFIED, MANUAL_REVIEW, REJECTED } = DocumentStatus;
/**
 * The request succeeds in all these cases, so the document's status alone decides the outcome.
 */
const documentReply = (documentStatus: DocumentStatus, statusChangeReason?: string) => ({
  status: { code: 200, success: true },
  data: { documentType: 1, documentStatus, statusChangeReason },
});
const refusal = (code: number) => ({ status: { code, success: false } });
const formWithError = (errorText: string) => ({ screen: 'inputScreen', errorText });

test.each([
  ['a refusal with a text', refusal(4302), formWithError('Taken')],
  ['a refusal with an empty text', refusal(4303), formWithError('Try again')],
  ['no reply', undefined, formWithError('Try again')],
  [
    'a PAN that is verified by its number',
    documentReply(PARTIALLY_VERIFIED),
    { screen: 'successScreen' },
  ],
  ['a manual review', documentReply(MANUAL_REVIEW), { screen: 'inProgressScreen' }],
  [
    'a rejection whose reason has a text',
    documentReply(REJECTED, 'MINOR'),
    { screen: 'failureScreen', errorText: 'Only adults' },
  ],
  [
    'a rejection whose reason has no text',
    documentReply(REJECTED, 'X'),
    formWithError('Try again'),
  ],
])('if the confirmation of a PAN ends with %s (%j), the next step is %j', (_, reply, expected) => {
  // The code is only meant for user events, so it is left out of the comparison.
  const { errorCode, ...next } = afterConfirmation(reply, config);
  expect(next).toEqual(expected);
});

/**
 * Type 1 is also what the test below asks for. The row with type 2 shows that a verified document
 * of another type doesn't count.
 */
const pan = (documentStatus: DocumentStatus, more: Partial<UserDocument> = {}): UserDocument => ({
  documentType: 1,
  documentStatus,
  ...more,
});
/**
 * Has all the details that a document in review needs to be shown. The last row removes the
 * number, and the document is ignored.
 */
const reviewDetails = {
  documentNumber: 'A',
  statusChangeReason: 'R',
  registeredDetails: { name: 'N' },
};

test.each([
  [[pan(VERIFIED)], true, false],
  [[{ ...pan(VERIFIED), documentType: 2 }], false, false],
  [[pan(MANUAL_REVIEW, reviewDetails)], false, true],
  [[pan(MANUAL_REVIEW, { ...reviewDetails, documentNumber: undefined })], false, false],
])('earlier documents %j: verified %s, in review %s', (documents, isDone, isInReview) => {
  const earlier = findEarlierCheck(documents, 1);
  expect([earlier.isDone, earlier.inReview !== undefined]).toEqual([isDone, isInReview]);
});
