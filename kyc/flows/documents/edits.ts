import { checkIfDobIsMinor } from '@kyc/engine/dates';
import type { FieldConfig } from '@kyc/engine/uiConfig';
import { AadharValidation, regexMatch } from '@kyc/engine/validations';
import { DOB } from './fieldKeys';

export interface Edit {
  /** Of the field in the configuration. */
  name: string;
  /** Under which the value is held; of a date the name. */
  key: string;
  value: string;
}

/** What is wrong with a value that the user gives; nothing when it may be held. */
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
