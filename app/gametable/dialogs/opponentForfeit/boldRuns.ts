export interface Run {
  text: string;
  isBold: boolean;
}

/** Splits a text at its "**"; a mark that is never closed holds until the end. */
export function boldRuns(text: string): Run[] {
  return text
    .split('**')
    .map((part, index) => ({ text: part, isBold: index % 2 === 1 }))
    .filter((run) => run.text !== '');
}
