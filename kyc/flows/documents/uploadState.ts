import { checkIfDobIsMinor } from '@kyc/engine/dates';
import { convertObjectToPairs, getErrorReasonByCode } from '@kyc/engine/details';
import type { DetailPair } from '@kyc/engine/types';
import type { DocumentConfig, FieldConfig } from '@kyc/engine/uiConfig';
import { regexMatch } from '@kyc/engine/validations';
import { MINOR_DOB, RESTRICTED_STATE, REUPLOAD_CTA } from '@kyc/engine/vocabulary';
import { checkEdit, type Edit } from './edits';
import { DOB, STATE } from './fieldKeys';

/**
 * State of the upload screen, and functions that return its next state.
 *
 * Users who are minors or live in a restricted state may not play paid games. If the details of a
 * document show this, a bottom sheet asks whether they are correct:
 *
 * - The user confirms (`handleBlockedFlowConfirmation`): the document can't be used, and the button
 *   offers to submit another one.
 * - The details were misread (`handleBlockedFlowFieldChange`): the form opens, and the user has to
 *   correct the marked field.
 *
 * If both reasons apply, the sheet asks about the date of birth first. If that was misread, it then
 * asks about the state.
 */

/** Details of the document by field key. A field that the server could not read has no value. */
export type Details = Readonly<Record<string, string | undefined>>;

type BlockedFlowReason = typeof RESTRICTED_STATE | typeof MINOR_DOB;

export interface UploadState {
  /** The details that the user submits. */
  data: Details;
  /** Error texts by field key. */
  errorTextObject: Readonly<Record<string, string>>;
  errorText: string;
  /** The latest request got no reply, so the user may send the same data again. */
  isUnanswered: boolean;
  /** The server could not read the details from the pictures. */
  extractionError: boolean;
  /** The form for correcting the details is open. */
  isEditing: boolean;
  editedField: readonly string[];
  /**
   * Counts by field how often an invalid input was discarded. The form uses the number in React
   * keys, so that the field shows the saved value again.
   */
  revisions: Readonly<Record<string, number>>;
  /** The document was refused, so the button asks for another one. */
  showReupload: boolean;
  showRestrictedStateModal: boolean;
  showMinorDobModal: boolean;
  /** The user has confirmed the details that exclude them from paid games. */
  isBlockedFlowConfirmed: boolean;
  /** Why the user may not play paid games. Set when the user has confirmed it. */
  blockedFlowReason?: BlockedFlowReason;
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

const normalize = (text: string) => text.replace(/\s/g, '').toLowerCase();

function isRestricted(state: string, { stateSelectScreen }: DocumentConfig): boolean {
  const states = stateSelectScreen?.data.stateList ?? [];
  return states.some((each) => each.isRestricted && normalize(each.name) === normalize(state));
}

/**
 * Replaces the details, and opens a bottom sheet if the user may not play paid games. A field that
 * is already marked with an error doesn't open it again.
 */
function withData(state: UploadState, data: Details, config: DocumentConfig): UploadState {
  const next = { ...state, data };
  const { [STATE]: home, [DOB]: birth } = data;
  if (home && !(STATE in state.errorTextObject) && isRestricted(home, config)) {
    next.showRestrictedStateModal = true;
  }
  if (birth && !(DOB in state.errorTextObject) && checkIfDobIsMinor(birth)) {
    next.showMinorDobModal = true;
  }
  return next;
}

/** Keeps only the fields that the form shows, because the user must see all that is submitted. */
const pickFormFields = (data: Details, { fields }: DocumentConfig): Details =>
  Object.fromEntries(Object.values(fields).map(({ key }) => [key, data[key]]));

export function applyDetails(
  state: UploadState,
  pairs: readonly DetailPair[],
  config: DocumentConfig,
): UploadState {
  const data = convertObjectToPairs(pairs);
  return withData(state, state.isEditing ? pickFormFields(data, config) : data, config);
}

export const startEditing = (state: UploadState, config: DocumentConfig): UploadState =>
  state.isEditing
    ? state
    : withData({ ...state, isEditing: true }, pickFormFields(state.data, config), config);

/**
 * Applies a value that the user has entered. A valid value is saved under the field's key and under
 * its name. An invalid one only marks the field, and is discarded when another field is changed.
 */
export function applyEdit(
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
  const otherInvalidFields = Object.keys(errorTextObject).filter((field) => field !== key);
  const accepted = {
    ...state,
    errorTextObject: {},
    editedField: editedField.includes(key) ? editedField : [...editedField, key],
    revisions: {
      ...revisions,
      ...Object.fromEntries(
        otherInvalidFields.map((field) => [field, (revisions[field] ?? 0) + 1]),
      ),
    },
  };
  return withData(accepted, { ...state.data, [key]: value, [name]: value }, config);
}

/** Returns the details as they are submitted: in upper case, without fields that have no value. */
export const capitalizeObjectValues = (details: Details): Record<string, string> =>
  Object.fromEntries(
    Object.entries(details).flatMap(([key, value]) =>
      value === undefined ? [] : [[key, value.toUpperCase()]],
    ),
  );

const isWrong = (details: Details, { key, regex, isRegexCheckRequired }: FieldConfig) =>
  isRegexCheckRequired === true && !(details[key] && regexMatch(details[key], regex));

/**
 * Returns error texts, by field key, for values that the user must correct before the submission.
 */
export const findWrongFields = (
  details: Details,
  { fields }: DocumentConfig,
): Record<string, string> =>
  Object.fromEntries(
    Object.values(fields)
      .filter((field) => isWrong(details, field))
      .map(({ key, regexError = '' }) => [key, regexError]),
  );

/** Returns the reason that the bottom sheet shows, or undefined if it is closed. */
export function shownReason({
  showMinorDobModal,
  showRestrictedStateModal,
}: UploadState): BlockedFlowReason | undefined {
  if (showMinorDobModal) {
    return MINOR_DOB;
  }
  return showRestrictedStateModal ? RESTRICTED_STATE : undefined;
}

const SHEETS_CLOSED = { showRestrictedStateModal: false, showMinorDobModal: false };

export function handleBlockedFlowConfirmation(
  state: UploadState,
  { errorCodeMapping }: DocumentConfig,
): UploadState {
  const blockedFlowReason = shownReason(state);
  return {
    ...state,
    ...SHEETS_CLOSED,
    errorText: getErrorReasonByCode(blockedFlowReason, errorCodeMapping) ?? '',
    isBlockedFlowConfirmed: true,
    blockedFlowReason,
  };
}

export function handleBlockedFlowFieldChange(
  state: UploadState,
  config: DocumentConfig,
): UploadState {
  const reason = shownReason(state);
  const isState = reason === RESTRICTED_STATE;
  const error = getErrorReasonByCode(reason, config.errorCodeMapping) ?? '';
  const errors = { [isState ? STATE : DOB]: error };
  const marked = { ...state, errorTextObject: { ...state.errorTextObject, ...errors } };
  return {
    ...startEditing(marked, config),
    ...(isState ? { showRestrictedStateModal: false } : { showMinorDobModal: false }),
  };
}

/** Pictures and details that the screen has received as parameters. */
interface Supplied {
  hasFront: boolean;
  hasBack: boolean;
  isExtractionPerformed: boolean;
}

export function isPrimaryCTADisabled(
  state: UploadState,
  { hasFront, hasBack, isExtractionPerformed }: Supplied,
  { fields, requiredDocumentSides }: DocumentConfig,
): boolean {
  const { data, errorTextObject, extractionError, isUnanswered } = state;
  // The button asks for another document, so this one needn't be complete.
  if (state.showReupload || state.isBlockedFlowConfirmed) {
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
