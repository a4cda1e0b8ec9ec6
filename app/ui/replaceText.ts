export interface TextRun {
  text: string;
  /** Counts the marked runs from 0; absent on plain ones. */
  marked?: number;
}

/** Splits a text at its square brackets; brackets that do not pair up give no runs at all. */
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
