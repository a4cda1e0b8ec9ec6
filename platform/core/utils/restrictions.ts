import { getPlatformState } from '../store';

/** Whether the server bars this internal user here; `source` is an `INTERNAL_USER_BLOCK_DIALOG_SOURCE`. */
export function showInternalUserBlockPopup(source: number): boolean {
  const { isInternalUser, internalUserBlockScreens } = getPlatformState().authStore;
  return Boolean(isInternalUser && internalUserBlockScreens?.includes(source));
}
