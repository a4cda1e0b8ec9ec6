const stop = (event: Event) => {
  event.preventDefault();
  event.stopPropagation();
};

/** Ignores the click that browsers send right after a drag. Has to be called when the drag ends. */
export function swallowClick(): void {
  window.addEventListener('click', stop, true);
  setTimeout(() => window.removeEventListener('click', stop, true));
}
