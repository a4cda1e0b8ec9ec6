const stop = (event: Event) => {
  event.preventDefault();
  event.stopPropagation();
};

/** To be called when a drag ends: whatever lay under the mouse is clicked right after. */
export function swallowClick(): void {
  window.addEventListener('click', stop, true);
  setTimeout(() => window.removeEventListener('click', stop, true));
}
