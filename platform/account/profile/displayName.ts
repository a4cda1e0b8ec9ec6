import { textsOf } from '@platform/config/languages';

const text = textsOf('updateProfile');
const SHORTEST = 3;
const LONGEST = 10;

/** Why the server would refuse a name; empty for one that it may take. */
export function findNameProblem(name: string): string {
  if (name.length < SHORTEST) {
    return text('minCharRestriction');
  }
  if (name.length > LONGEST) {
    return text('maxCharRestriction');
  }
  return /^[A-Za-z0-9_.-]+$/.test(name) ? '' : text('allowedCharRestriction');
}
