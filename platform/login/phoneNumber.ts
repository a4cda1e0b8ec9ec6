export const PHONE_NUMBER_LENGTH = 10;

export function isValidPhoneNumber(text: string): boolean {
  return /^\d{10}$/.test(text);
}

/** Returns the digits of a typed or pasted number without its country code, at most ten of them. */
export function enteredPhoneNumber(text: string): string {
  const digits = text.replace(/\D/g, '');
  return digits.replace(/^(91|0)(?=\d{10}$)/, '').slice(0, PHONE_NUMBER_LENGTH);
}

/** Returns the ten digits after "+91", or "" for a number from another country. */
export function extract10DigitMobileNumber(text: string): string {
  return text.length === 13 && text.includes('+91') ? text.slice(-PHONE_NUMBER_LENGTH) : '';
}
