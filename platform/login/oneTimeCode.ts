export const OTP_CHAR_LENGTH = 4;

/** The code by its boxes, with an empty text for a box that holds nothing. */
export type CodeBoxes = readonly string[];

export const emptyCode: CodeBoxes = Array.from({ length: OTP_CHAR_LENGTH }, () => '');

export function withDigit(code: CodeBoxes, box: number, digit: string): CodeBoxes {
  return code.map((held, index) => (index === box ? digit : held));
}

export function isComplete(code: CodeBoxes): boolean {
  return code.every((digit) => digit !== '');
}

/** A whole code that was pasted into a box, or suggested for it, beside what the box held. */
export function codeInBox(text: string, held = ''): CodeBoxes | undefined {
  const digits = text.replace(/\D/g, '');
  const entered = digits.length > OTP_CHAR_LENGTH ? digits.replace(held, '') : digits;
  return entered.length === OTP_CHAR_LENGTH ? entered.split('') : undefined;
}

/** The first four digits in a row: an SMS says little else. */
export function codeInMessage(text: string): CodeBoxes | undefined {
  return text.match(/\d{4}/)?.[0].split('');
}
