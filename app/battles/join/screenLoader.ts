let showLoader: ((isShown: boolean) => void) | undefined;

/** Lets the checks before a join show the loader of a screen that has one of its own. */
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
