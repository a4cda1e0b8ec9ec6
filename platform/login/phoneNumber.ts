export const PHONE_NUMBER_LENGTH = 10;

export function isValidPhoneNumber(text: string): boolean {
  return /^\d{10}$/.test(text);
}

/** The number without its country; empty for one from elsewhere. */
export function extract10DigitMobileNumber(text: string): string {
  return text.length === 13 && text.includes('+91') ? text.slice(-PHONE_NUMBER_LENGTH) : '';
}
