/** Long enough for every screen reader to notice the text. */
const REMOVAL_DELAY_MS = 1000;

/** Invisible element whose new content screen readers say. */
function createRegion(): HTMLElement {
  const region = document.createElement('div');
  region.setAttribute('aria-live', 'assertive');
  region.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(region);
  return region;
}

let region: HTMLElement | undefined;

/** Makes the screen reader say a text, if one is on. */
export function announce(text: string): void {
  region ??= createRegion();
  // A new element for each text, so that the same text is said again.
  const line = document.createElement('div');
  line.textContent = text;
  region.append(line);
  setTimeout(() => line.remove(), REMOVAL_DELAY_MS);
}
