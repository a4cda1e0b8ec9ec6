import { checkIfDobIsMinor } from '@kyc/engine/dates';
import { convertObjectToPairs, getErrorReasonByCode } from '@kyc/engine/details';
import type { DetailPair } from '@kyc/engine/types';
import type { DocumentConfig, FieldConfig } from '@kyc/engine/uiConfig';
import { regexMatch } from '@kyc/engine/validations';
import { MINOR_DOB, RESTRICTED_STATE, REUPLOAD_CTA } from '@kyc/engine/vocabulary';
import { checkEdit, type Edit } from './edits';
import { DOB, STATE } from './fieldKeys';

/** By field; a field that the document doesn't show has no value. */
export type Details = Readonly<Record<string, string | undefined>>;

export interface UploadState {
  /** What is submitted once the user says so. */
  data: Details;
  /** By field. */
  errorTextObject: Readonly<Record<string, string>>;
  errorText: string;
  /** That there was no answer, so that the same may be sent again. */
  isUnanswered: boolean;
  /** The pictures could not be read. */
  extractionError: boolean;
  /** The user corrects the details himself. */
  isEditing: boolean;
  editedField: readonly string[];
  /** By field: grows when a text that was refused gives way to the one that is held. */
  revisions: Readonly<Record<string, number>>;
  /** The document was refused: only another one helps. */
  showReupload: boolean;
  showRestrictedStateModal: boolean;
  showMinorDobModal: boolean;
  /** Why the user may not play, the latest reason found. */
  blockedFlowReason?: typeof RESTRICTED_STATE | typeof MINOR_DOB;
  /** He says that it is right. */
  isBlockedFlowConfirmed: boolean;
}

export const INITIAL_STATE: UploadState = {
  data: {},
  errorTextObject: {},
  errorText: '',
  isUnanswered: false,
  extractionError: false,
  isEditing: false,
  editedField: [],
  revisions: {},
  showReupload: false,
  showRestrictedStateModal: false,
  showMinorDobModal: false,
  isBlockedFlowConfirmed: false,
};

const plain = (text: string) => text.replace(/\s/g, '').toLowerCase();

function isRestricted(state: string, { stateSelectScreen }: DocumentConfig): boolean {
  const states = stateSelectScreen?.data.stateList ?? [];
  return states.some((each) => each.isRestricted && plain(each.name) === plain(state));
}

/** Looks for what keeps the user from playing. A field that is marked already stays quiet. */
function withData(state: UploadState, data: Details, config: DocumentConfig): UploadState {
  const next = { ...state, data };
  const { [STATE]: home, [DOB]: birth } = data;
  if (home && !(STATE in state.errorTextObject) && isRestricted(home, config)) {
    next.blockedFlowReason = RESTRICTED_STATE;
    next.showRestrictedStateModal = true;
  }
  if (birth && !(DOB in state.errorTextObject) && checkIfDobIsMinor(birth)) {
    next.blockedFlowReason = MINOR_DOB;
    next.showMinorDobModal = true;
  }
  return next;
}

/** The form shows the configured fields, and only what it shows may be sent. */
const shownInForm = (data: Details, { fields }: DocumentConfig): Details =>
  Object.fromEntries(Object.values(fields).map(({ key }) => [key, data[key]]));

export function applyDetails(
  state: UploadState,
  pairs: readonly DetailPair[],
  config: DocumentConfig,
): UploadState {
  const data = convertObjectToPairs(pairs);
  return withData(state, state.isEditing ? shownInForm(data, config) : data, config);
}

export const startEditing = (state: UploadState, config: DocumentConfig): UploadState =>
  state.isEditing
    ? state
    : withData({ ...state, isEditing: true }, shownInForm(state.data, config), config);

/** A value that passes is held under the field's key and its name in the configuration. */
export function edit(
  state: UploadState,
  documentTypeString: string,
  change: Edit,
  config: DocumentConfig,
): UploadState {
  const { name, key, value } = change;
  const { errorTextObject, editedField, revisions } = state;
  const error = checkEdit(documentTypeString, change, config.fields[name]);
  if (error !== undefined) {
    return { ...state, errorTextObject: { ...errorTextObject, [key]: error } };
  }
  const refused = Object.keys(errorTextObject).filter((field) => field !== key);
  const accepted = {
    ...state,
    errorTextObject: {},
    editedField: editedField.includes(key) ? editedField : [...editedField, key],
    revisions: {
      ...revisions,
      ...Object.fromEntries(refused.map((field) => [field, (revisions[field] ?? 0) + 1])),
    },
  };
  return withData(accepted, { ...state.data, [key]: value, [name]: value }, config);
}

/** As they are submitted. */
export const capitalizeObjectValues = (details: Details): Record<string, string> =>
  Object.fromEntries(
    Object.entries(details).flatMap(([key, value]) =>
      value === undefined ? [] : [[key, value.toUpperCase()]],
    ),
  );

const isWrong = (details: Details, { key, regex, isRegexCheckRequired }: FieldConfig) =>
  isRegexCheckRequired === true && !(details[key] && regexMatch(details[key], regex));

/** By field: what must be corrected before the details can be submitted. */
export const findWrongFields = (
  details: Details,
  { fields }: DocumentConfig,
): Record<string, string> =>
  Object.fromEntries(
    Object.values(fields)
      .filter((field) => isWrong(details, field))
      .map(({ key, regexError = '' }) => [key, regexError]),
  );

const reasonOf = (isState: boolean, { errorCodeMapping }: DocumentConfig) =>
  getErrorReasonByCode(isState ? RESTRICTED_STATE : MINOR_DOB, errorCodeMapping) ?? '';

const NO_SHEETS = { showRestrictedStateModal: false, showMinorDobModal: false };

/** The details are right: he may not play with this document. */
export const handleBlockedFlowConfirmation = (
  state: UploadState,
  config: DocumentConfig,
): UploadState => ({
  ...state,
  ...NO_SHEETS,
  errorText: reasonOf(state.showRestrictedStateModal, config),
  isBlockedFlowConfirmed: true,
});

/** They were read wrong: he corrects them. Of two reasons the state comes first. */
export function handleBlockedFlowFieldChange(
  state: UploadState,
  config: DocumentConfig,
): UploadState {
  const isState = state.showRestrictedStateModal;
  const errors = { [isState ? STATE : DOB]: reasonOf(isState, config) };
  const marked = { ...state, errorTextObject: { ...state.errorTextObject, ...errors } };
  return {
    ...startEditing(marked, config),
    ...(isState ? { showRestrictedStateModal: false } : { showMinorDobModal: false }),
  };
}

/** What the screen was opened with, as far as its button goes. */
interface Supplied {
  hasFront: boolean;
  hasBack: boolean;
  isExtractionPerformed: boolean;
}

export function isPrimaryCTADisabled(
  { data, errorTextObject, extractionError, isUnanswered, showReupload }: UploadState,
  { hasFront, hasBack, isExtractionPerformed }: Supplied,
  { fields, requiredDocumentSides }: DocumentConfig,
): boolean {
  if (showReupload) {
    return false;
  }
  const isEmpty = Object.values(data).every((value) => value === undefined);
  return (
    (extractionError && !isUnanswered) ||
    !hasFront ||
    (requiredDocumentSides.length === 2 && !hasBack) ||
    (isExtractionPerformed && isEmpty) ||
    Object.keys(errorTextObject).length > 0 ||
    Object.values(fields).some(({ key }) => data[key] === '')
  );
}

export function getCTAButtonText(
  { blockedFlowReason, isBlockedFlowConfirmed, showReupload }: UploadState,
  isExtractionPerformed: boolean,
  { blockedFlowConfigs, confirmScreen, uploadScreen }: DocumentConfig,
): string {
  if (isBlockedFlowConfirmed) {
    const config = blockedFlowReason && blockedFlowConfigs?.[blockedFlowReason];
    return config?.reuploadCTA ?? REUPLOAD_CTA;
  }
  if (showReupload) {
    return REUPLOAD_CTA;
  }
  return (isExtractionPerformed ? confirmScreen : uploadScreen).primaryCTA;
}
