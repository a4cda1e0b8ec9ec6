/** Corrects the text of an input field, for example by removing blanks. */
export type InputFormat = (text: string) => string;

export const withoutBlanks: InputFormat = (text) => text.replace(/\s/g, '');

/** Writes a number in groups of four digits, as on an Aadhaar card. */
export const groupDigits: InputFormat = (text) =>
  withoutBlanks(text)
    .match(/.{1,4}/g)
    ?.join(' ') ?? '';

/**
 * Formats the text of a field after an edit, and then applies `maxLength`. The platform's own limit
 * would cut off the end of a pasted number that contains blanks.
 *
 * Like the platform, it shortens only what the user has inserted. So a digit that is typed into the
 * middle of a full field doesn't remove the last one.
 */
export function formatEdit(
  edited: string,
  before: string,
  format: InputFormat,
  maxLength = Number.POSITIVE_INFINITY,
): string {
  // A value from the server can be longer than the limit. The user must still be able to edit it.
  const limit = Math.max(maxLength, before.length);
  let unchanged = 0;
  while (unchanged < before.length && edited.at(-1 - unchanged) === before.at(-1 - unchanged)) {
    unchanged += 1;
  }
  const end = edited.slice(edited.length - unchanged);
  let start = edited.slice(0, edited.length - unchanged);
  while (start && format(start + end).length > limit) {
    start = start.slice(0, -1);
  }
  return format(start + end);
}
