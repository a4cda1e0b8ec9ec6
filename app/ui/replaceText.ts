export interface TextRun {
  text: string;
  /** Number of the highlighted part, from 0. Undefined for normal text. */
  marked?: number;
}

/**
 * Splits a text into normal parts and highlighted ones, which are in square brackets. Returns an
 * empty list if the brackets are unbalanced or nested.
 */
export function splitRuns(text: string): TextRun[] {
  const runs: TextRun[] = [];
  let pending = '';
  let depth = 0;
  let marked = 0;
  for (const character of text) {
    if (character === '[') {
      if (pending) {
        runs.push({ text: pending });
      }
      pending = '';
      depth += 1;
    } else if (character === ']') {
      if (pending) {
        runs.push({ text: pending, marked });
      }
      pending = '';
      marked += 1;
      depth -= 1;
    } else {
      pending += character;
    }
    if (depth < 0 || depth > 1) {
      return [];
    }
  }
  if (depth !== 0) {
    return [];
  }
  if (pending) {
    runs.push({ text: pending });
  }
  return runs;
}
