import { textsOf } from '@platform/config/languages';

const text = textsOf('updateProfile');
const MIN_LENGTH = 3;
const MAX_LENGTH = 10;

/** Returns what is wrong with a name, as a text for the player, or '' for a valid name. */
export function findNameProblem(name: string): string {
  if (name.length < MIN_LENGTH) {
    return text('minCharRestriction');
  }
  if (name.length > MAX_LENGTH) {
    return text('maxCharRestriction');
  }
  return /^[A-Za-z0-9_.-]+$/.test(name) ? '' : text('allowedCharRestriction');
}
