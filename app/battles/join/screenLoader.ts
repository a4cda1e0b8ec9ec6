let showLoader: ((isShown: boolean) => void) | undefined;

/**
 * Shows a screen's own loader during the checks before a join. A screen with a loader registers a
 * callback, and clears it when it closes.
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
