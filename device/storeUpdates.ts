import { standIn } from './standIn';

/**
 * What the phone's app store says of a newer version of this app. Asking it takes native code of
 * ours, which is not written yet, so the answer is a setting.
 */
export async function checkNeedsUpdate(): Promise<{ isFlexibleUpdateAllowed?: boolean }> {
  return { isFlexibleUpdateAllowed: standIn.storeUpdateAllowed };
}
