/**
 * Properties of a view whose content screen readers, switches and keyboards must not reach. `inert` also
 * removes the content from the order of the tab key.
 */
export const outOfReach = (isOutOfReach: boolean) => ({ inert: isOutOfReach });

/** As long as `DoubleTapBlocker` blocks touches. */
const DOUBLE_PRESS_MS = 400;

/**
 * Gives the focus back to an element, which may be a button that costs money. So the element ignores the
 * rest of the press that has closed the dialog: browsers repeat a key that is held down, and the player may
 * have pressed twice.
 */
function returnFocusTo(element: HTMLElement): void {
  element.focus({ preventScroll: true });
  const returnedAt = Date.now();
  const ignoreOldPress = (event: KeyboardEvent) => {
    const isOld = event.repeat || Date.now() - returnedAt < DOUBLE_PRESS_MS;
    if (isOld && (event.key === 'Enter' || event.key === ' ')) {
      event.preventDefault();
    } else {
      element.removeEventListener('keydown', ignoreOldPress);
    }
  };
  element.addEventListener('keydown', ignoreOldPress);
}

/**
 * Moves the keyboard's focus into `view`, unless it is there already. Returns a function that has to be
 * called when the view has gone. It gives the focus back to the previous element.
 */
export function moveFocusInto(view: object): () => void {
  // Views are elements of the page in browsers.
  const element = view as HTMLElement;
  const before = document.activeElement;
  if (!element.contains(before)) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    // The view may still be sliding in from outside the screen.
    element.focus({ preventScroll: true });
  }
  // Waits until the previous element can be reached again, and checks that nothing else has been focused.
  return () =>
    void setTimeout(() => {
      if (before instanceof HTMLElement && document.activeElement === document.body) {
        returnFocusTo(before);
      }
    });
}
