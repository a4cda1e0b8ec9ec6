export const OTP_CHAR_LENGTH = 4;

/** Digits of the code, one for each box. An empty box is "". */
export type CodeBoxes = readonly string[];

export const emptyCode: CodeBoxes = Array.from({ length: OTP_CHAR_LENGTH }, () => '');

export function withDigit(code: CodeBoxes, box: number, digit: string): CodeBoxes {
  return code.map((held, index) => (index === box ? digit : held));
}

export function isComplete(code: CodeBoxes): boolean {
  return code.every((digit) => digit !== '');
}

/**
 * Returns the whole code if it was pasted into a single box or filled in by the phone. `held` is
 * the digit that was in the box before.
 */
export function codeInBox(text: string, held = ''): CodeBoxes | undefined {
  const digits = text.replace(/\D/g, '');
  const entered = digits.length > OTP_CHAR_LENGTH ? digits.replace(held, '') : digits;
  return entered.length === OTP_CHAR_LENGTH ? entered.split('') : undefined;
}

/** Returns the first four consecutive digits of an SMS. */
export function codeInMessage(text: string): CodeBoxes | undefined {
  return text.match(/\d{4}/)?.[0].split('');
}
