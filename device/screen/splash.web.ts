// The page shows it before any code of the app has loaded.
function setHidden(hidden: boolean): void {
  document.getElementById('splash')?.toggleAttribute('hidden', hidden);
}

export function hideSplash(): void {
  setHidden(true);
}

export function showSplash(): void {
  setHidden(false);
}
