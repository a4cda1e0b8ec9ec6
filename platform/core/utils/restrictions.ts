import { getPlatformState } from '../store';

/** Whether the server bars this internal user here; `source` is an `INTERNAL_USER_BLOCK_DIALOG_SOURCE`. */
export function showInternalUserBlockPopup(source: number): boolean {
  const { isInternalUser, internalUserBlockScreens } = getPlatformState().authStore;
  return Boolean(isInternalUser && internalUserBlockScreens?.includes(source));
}

/** Whether cash games are barred in a state, by the list that is served. */
export function isBannedState(state: string): boolean {
  const names = getPlatformState().splashStore.bannedStates?.games ?? [];
  return names.some((name) => name.toLowerCase() === state.toLowerCase());
}
