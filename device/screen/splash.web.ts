/**
 * The splash screen is part of `public/index.html`, so it is visible before the app's code has loaded.
 */
function setHidden(hidden: boolean): void {
  document.getElementById('splash')?.toggleAttribute('hidden', hidden);
}

export function hideSplash(): void {
  setHidden(true);
}

export function showSplash(): void {
  setHidden(false);
}
