import { getPlatformState } from '../store';

/**
 * Returns whether the server blocks this internal user in the flow `source`, which is one of
 * `INTERNAL_USER_BLOCK_DIALOG_SOURCE`.
 */
export function showInternalUserBlockPopup(source: number): boolean {
  const { isInternalUser, internalUserBlockScreens } = getPlatformState().authStore;
  return Boolean(isInternalUser && internalUserBlockScreens?.includes(source));
}

/** Returns whether cash games are restricted in a state, according to the server's list. */
export function isBannedState(state: string): boolean {
  const names = getPlatformState().splashStore.bannedStates?.games ?? [];
  return names.some((name) => name.toLowerCase() === state.toLowerCase());
}
