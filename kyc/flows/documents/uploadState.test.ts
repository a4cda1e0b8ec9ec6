import type { DocumentConfig } from '@kyc/engine/uiConfig';
import {
  applyDetails,
  capitalizeObjectValues,
  edit,
  findWrongFields,
  getCTAButtonText,
  handleBlockedFlowConfirmation,
  handleBlockedFlowFieldChange,
  INITIAL_STATE,
  isPrimaryCTADisabled,
  type UploadState,
} from './uploadState';

const ask = (reuploadCTA: string) => ({
  reuploadCTA,
  modal: { modalTitle: '', modalSubtitle: '', primaryCTA: '', secondaryCTA: '' },
});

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
  blockedFlowConfigs: { MINOR_DOB: ask('Another, adult'), RESTRICTED_STATE: ask('Another home') },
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
const minor = { ...adult, dob: `${new Date().getFullYear() - 10}-01-01` };

const read = (details: Record<string, string>, state: UploadState = INITIAL_STATE) =>
  applyDetails(
    state,
    Object.entries(details).map(([field, value]) => ({ field, value })),
    config,
  );
const change = (state: UploadState, key: string, value: string, name = key) =>
  edit(state, 'pan', { name, key, value }, config);

test.each([
  ['an adult from elsewhere', adult, false, false],
  ['a barred state, however it is written', { ...adult, state: ' tamilNADU' }, true, false],
  ['a minor', minor, false, true],
  ['both', { ...minor, state: 'Tamil Nadu' }, true, true],
])('the details of %s', (_, details, isBarred, isMinor) => {
  const found = read(details);
  expect([found.showRestrictedStateModal, found.showMinorDobModal]).toEqual([isBarred, isMinor]);
});

test('who says that his state is right gets the reason, and another way', () => {
  const state = handleBlockedFlowConfirmation(read({ ...adult, state: 'Tamil Nadu' }), config);
  expect(state).toMatchObject({ errorText: 'No games there', showRestrictedStateModal: false });
  expect(getCTAButtonText(state, true, config)).toBe('Another home');
});

test('who was read wrong corrects it, and is stopped only while it is wrong', () => {
  let state = handleBlockedFlowFieldChange(read({ ...adult, state: 'Tamil Nadu' }), config);
  const supplied = { hasFront: true, hasBack: true, isExtractionPerformed: true };
  expect(state).toMatchObject({
    isEditing: true,
    errorTextObject: { state: 'No games there' },
    showRestrictedStateModal: false,
  });
  expect(isPrimaryCTADisabled(state, supplied, config)).toBe(true);
  // Another field makes the barred state no better.
  expect(change(state, 'name', 'ARJUN M').showRestrictedStateModal).toBe(true);
  state = change(state, 'state', 'Goa');
  expect(state.showRestrictedStateModal).toBe(false);
  expect(isPrimaryCTADisabled(state, supplied, config)).toBe(false);
});

test('a refused text is not held, and gives way once another change is accepted', () => {
  const before = read(adult);
  const refused = change(before, 'panId', 'BQTPM', 'documentNumber');
  expect(refused.errorTextObject).toEqual({ panId: 'Not a PAN' });
  expect(refused.data.panId).toBe(adult.panId);
  const after = change(refused, 'name', 'ARJUN M');
  expect(after.errorTextObject).toEqual({});
  expect(after.revisions).toEqual({ panId: 1 });
  expect(after.editedField).toEqual(['name']);
  // Small letters pass, and are submitted as capitals.
  const typed = change(after, 'panId', 'abcde1234f', 'documentNumber');
  const submitted = capitalizeObjectValues(typed.data);
  expect(submitted).toMatchObject({ panId: 'ABCDE1234F', documentNumber: 'ABCDE1234F' });
  expect(findWrongFields(submitted, config)).toEqual({});
});

test.each([
  ['the front alone', { hasBack: false }, {}, true],
  ['both sides', {}, {}, false],
  ['both, not readable', {}, { extractionError: true }, true],
  ['nothing read', { isExtractionPerformed: true }, {}, true],
  ['an emptied field', { isExtractionPerformed: true }, { data: { ...adult, name: '' } }, true],
  ['a field that the card lacks', { isExtractionPerformed: true }, { data: { name: 'A' } }, false],
  ['a refused document', { hasFront: false }, { showReupload: true }, false],
])('with %s', (_, supplied, state, isDisabled) => {
  const all = { hasFront: true, hasBack: true, isExtractionPerformed: false, ...supplied };
  expect(isPrimaryCTADisabled({ ...INITIAL_STATE, ...state }, all, config)).toBe(isDisabled);
});
