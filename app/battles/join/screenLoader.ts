let showLoader: ((isShown: boolean) => void) | undefined;

/**
 * Lets a screen show its own loader during the checks before a join. The screen has to register a
 * callback, and to clear it when it closes. No screen does this at the moment.
 */
export const LobbyLoaderHandler = {
  registerCallback(callback: (isShown: boolean) => void): void {
    showLoader = callback;
  },
  clear(): void {
    showLoader = undefined;
  },
  setShowLoader(isShown: boolean): void {
    showLoader?.(isShown);
  },
} as const;
