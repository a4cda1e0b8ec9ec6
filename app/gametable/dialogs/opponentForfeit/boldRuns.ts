export interface Run {
  text: string;
  isBold: boolean;
}

/**
 * Splits a text into normal and bold runs. "**" starts bold text, the next "**" or the end ends it.
 */
export function boldRuns(text: string): Run[] {
  return text
    .split('**')
    .map((part, index) => ({ text: part, isBold: index % 2 === 1 }))
    .filter((run) => run.text !== '');
}
