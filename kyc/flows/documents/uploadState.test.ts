/*
 * Checks the state functions of the upload screen without rendering anything. The tests start from
 * details as a reading would deliver them, pass the resulting state through the answers to the
 * sheet and through edits, and then look at errors, button text and button state. One shared
 * configuration and two sets of details, an adult's and a minor's, feed most cases; each test
 * changes only the values it is about.
 */
import type { DocumentConfig } from '@kyc/engine/uiConfig';
import {
  applyDetails,
  applyEdit,
  capitalizeObjectValues,
  findWrongFields,
  getCTAButtonText,
  handleBlockedFlowConfirmation,
  handleBlockedFlowFieldChange,
  INITIAL_STATE,
  isPrimaryCTADisabled,
  shownReason,
  type UploadState,
} from './uploadState';

const blockedFlowConfig = (reuploadCTA: string) => ({
  reuploadCTA,
  modal: { modalTitle: '', modalSubtitle: '', primaryCTA: '', secondaryCTA: '' },
});

/**
 * Holds only the parts that these tests need, hence the cast. The field `documentNumber` has the
 * different key 'panId', which shows that an edit is saved under both.
 */
const config = {
  requiredDocumentSides: [1, 2],
  fields: {
    name: { key: 'name', title: 'Name' },
    documentNumber: {
      key: 'panId',
      title: 'PAN',
      regex: '^[A-Z]{5}[0-9]{4}[A-Z]$',
      regexError: 'Not a PAN',
      isRegexCheckRequired: true,
    },
    dob: { key: 'dob', title: 'Born', adultCheckError: 'Too young' },
    state: { key: 'state', title: 'State' },
  },
  errorCodeMapping: { RESTRICTED_STATE: 'No games there', MINOR_DOB: 'Only adults', default: '' },
  blockedFlowConfigs: {
    MINOR_DOB: blockedFlowConfig('Another, adult'),
    RESTRICTED_STATE: blockedFlowConfig('Another home'),
  },
  stateSelectScreen: {
    data: {
      stateList: [
        { name: 'Goa', isRestricted: false },
        { name: 'Tamil Nadu', isRestricted: true },
      ],
    },
  },
  confirmScreen: { primaryCTA: 'Submit' },
  uploadScreen: { primaryCTA: 'Read' },
} as unknown as DocumentConfig;

const adult = { name: 'ARJUN', panId: 'BQTPM4821K', dob: '1996-08-14', state: 'Goa' };
/**
 * Computed from the current year so that the person stays a minor whenever the tests run: on 1
 * January ten years ago they were born, so they are ten.
 */
const minor = { ...adult, dob: `${new Date().getFullYear() - 10}-01-01` };

const read = (details: Record<string, string>, state: UploadState = INITIAL_STATE) =>
  applyDetails(
    state,
    Object.entries(details).map(([field, value]) => ({ field, value })),
    config,
  );
/**
 * `name` finds the field's configuration and `key` its value. They differ for the PAN, so its
 * tests pass 'documentNumber' as well.
 */
const change = (state: UploadState, key: string, value: string, name = key) =>
  applyEdit(state, 'pan', { name, key, value }, config);

// ' tamilNADU' matches 'Tamil Nadu' because both become 'tamilnadu' without spaces and in lower
// case. The last row sets both flags at once; `shownReason` decides which one is shown.
test.each([
  ['an adult in an allowed state', adult, false, false],
  ['a restricted state in another spelling', { ...adult, state: ' tamilNADU' }, true, false],
  ['a minor', minor, false, true],
  ['a minor in a restricted state', { ...minor, state: 'Tamil Nadu' }, true, true],
])(
  'the details of %s (%j) open the sheet for restricted states: %s, for minors: %s',
  (_, details, isRestricted, isMinor) => {
    const found = read(details);
    expect([found.showRestrictedStateModal, found.showMinorDobModal]).toEqual([
      isRestricted,
      isMinor,
    ]);
  },
);

test('after confirming a restricted state, the user sees the reason and can submit another document', () => {
  const state = handleBlockedFlowConfirmation(read({ ...adult, state: 'Tamil Nadu' }), config);
  expect(state).toMatchObject({ errorText: 'No games there', showRestrictedStateModal: false });
  expect(getCTAButtonText(state, true, config)).toBe('Another home');
});

test('a misread state opens the form, and the button is disabled until the state is corrected', () => {
  // Opening the form evaluates the details again. The state is already marked with an error by
  // then, so the sheet stays closed.
  let state = handleBlockedFlowFieldChange(read({ ...adult, state: 'Tamil Nadu' }), config);
  const supplied = { hasFront: true, hasBack: true, isExtractionPerformed: true };
  expect(state).toMatchObject({
    isEditing: true,
    errorTextObject: { state: 'No games there' },
    showRestrictedStateModal: false,
  });
  expect(isPrimaryCTADisabled(state, supplied, config)).toBe(true);
  // A change of another field removes the error, so the sheet asks about the state again.
  expect(change(state, 'name', 'ARJUN M').showRestrictedStateModal).toBe(true);
  // Continues from the marked state, as the result of the name change above was not kept.
  state = change(state, 'state', 'Goa');
  expect(state.showRestrictedStateModal).toBe(false);
  expect(isPrimaryCTADisabled(state, supplied, config)).toBe(false);
});

test('after a misread date of birth, the sheet asks about the restricted state, and the user can then submit another document', () => {
  // Answering about the date of birth closes only that sheet. The flag for the state remains set,
  // so `shownReason` moves on to it.
  const next = handleBlockedFlowFieldChange(read({ ...minor, state: 'Tamil Nadu' }), config);
  expect(next.errorTextObject).toEqual({ dob: 'Only adults' });
  expect(shownReason(next)).toBe('RESTRICTED_STATE');
  const state = handleBlockedFlowConfirmation(next, config);
  expect(state.errorText).toBe('No games there');
  expect(getCTAButtonText(state, true, config)).toBe('Another home');
  const supplied = { hasFront: true, hasBack: true, isExtractionPerformed: true };
  // The error on the date of birth is still there, but a confirmed reason enables the button
  // before errors are looked at.
  expect(isPrimaryCTADisabled(state, supplied, config)).toBe(false);
});

test('an invalid input is not saved, and is discarded when another field is changed', () => {
  const before = read(adult);
  const refused = change(before, 'panId', 'BQTPM', 'documentNumber');
  expect(refused.errorTextObject).toEqual({ panId: 'Not a PAN' });
  expect(refused.data.panId).toBe(adult.panId);
  const after = change(refused, 'name', 'ARJUN M');
  expect(after.errorTextObject).toEqual({});
  // The count goes from 0 to 1 for the discarded PAN. `editedField` lacks it, because a refused
  // input is not recorded as an edit.
  expect(after.revisions).toEqual({ panId: 1 });
  expect(after.editedField).toEqual(['name']);
  // Lower case is accepted, and submitted as upper case.
  const typed = change(after, 'panId', 'abcde1234f', 'documentNumber');
  // The value is stored as typed, and only this call turns it into upper case.
  const submitted = capitalizeObjectValues(typed.data);
  expect(submitted).toMatchObject({ panId: 'ABCDE1234F', documentNumber: 'ABCDE1234F' });
  expect(findWrongFields(submitted, config)).toEqual({});
});

// In the row with only a name, the other fields are undefined and don't block the button, whereas
// an empty string does.
test.each([
  ['only the front', { hasBack: false }, {}, true],
  ['both sides', {}, {}, false],
  ['both sides, which could not be read', {}, { extractionError: true }, true],
  ['no details after the reading', { isExtractionPerformed: true }, {}, true],
  ['an empty field', { isExtractionPerformed: true }, { data: { ...adult, name: '' } }, true],
  [
    'a field that the document does not have',
    { isExtractionPerformed: true },
    { data: { name: 'A' } },
    false,
  ],
  ['a refused document', { hasFront: false }, { showReupload: true }, false],
])(
  'with %s, given %j and the state %j, the button is disabled: %s',
  (_, supplied, state, isDisabled) => {
    // Starts from a document with both sides and no reading, so each row lists only its
    // differences.
    const all = { hasFront: true, hasBack: true, isExtractionPerformed: false, ...supplied };
    expect(isPrimaryCTADisabled({ ...INITIAL_STATE, ...state }, all, config)).toBe(isDisabled);
  },
);
