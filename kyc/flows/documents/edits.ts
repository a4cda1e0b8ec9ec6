import { checkIfDobIsMinor } from '@kyc/engine/dates';
import type { FieldConfig } from '@kyc/engine/uiConfig';
import { AadharValidation, regexMatch } from '@kyc/engine/validations';
import { DOB } from './fieldKeys';

/** A value that the user has entered in the form for correcting a document's details. */
export interface Edit {
  /** Name of the field in the configuration. */
  name: string;
  /** Key of the value in `UploadState.data`. For dates this is `name`. */
  key: string;
  value: string;
}

/**
 * Returns the error text for an entered value, or undefined if it is accepted. Only the numbers of
 * Aadhaar and PAN cards and the date of birth are checked here.
 */
export function checkEdit(
  documentTypeString: string,
  { key, value }: Edit,
  { regex, regexError = '', adultCheckError }: Partial<FieldConfig> = {},
): string | undefined {
  if (documentTypeString === 'aadhar_lite' && key === 'aadharId') {
    return AadharValidation().verhoeffCheck(value) ? undefined : regexError;
  }
  if (documentTypeString === 'pan' && key === 'panId') {
    return regexMatch(value.toUpperCase(), regex) ? undefined : regexError;
  }
  return key === DOB && adultCheckError && checkIfDobIsMinor(value) ? adultCheckError : undefined;
}
