export const PHONE_NUMBER_LENGTH = 10;

export function isValidPhoneNumber(text: string): boolean {
  return /^\d{10}$/.test(text);
}

/** What was typed or pasted, without blanks and country; of a longer text the beginning. */
export function enteredPhoneNumber(text: string): string {
  const digits = text.replace(/\D/g, '');
  return digits.replace(/^(91|0)(?=\d{10}$)/, '').slice(0, PHONE_NUMBER_LENGTH);
}

/** The number without its country; empty for one from elsewhere. */
export function extract10DigitMobileNumber(text: string): string {
  return text.length === 13 && text.includes('+91') ? text.slice(-PHONE_NUMBER_LENGTH) : '';
}
