/**
 * Properties of a view whose content screen readers, switches and keyboards must not reach. `inert` also
 * removes the content from the order of the tab key.
 */
export const outOfReach = (isOutOfReach: boolean) => ({ inert: isOutOfReach });

/** As long as `TapBlocker` blocks a second tap. */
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

/** Element that gets the focus back after a dialog, until that has happened. */
let opener: Element | null = null;

/**
 * Moves the keyboard's focus into `view`, unless it is there already. Returns a function that has to be
 * called when the view has gone. It gives the focus back to the previous element.
 */
export function moveFocusInto(view: object): () => void {
  // Views are elements of the page in browsers.
  const element = view as HTMLElement;
  const focused = document.activeElement;
  // If this view replaces another one, the focus was on its way back to the element that opened the first.
  const before = opener ?? focused;
  if (!element.contains(focused)) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    // The view may still be sliding in from outside the screen.
    element.focus({ preventScroll: true });
  }
  let lastInside: EventTarget | null = document.activeElement;
  const remember = ({ target }: FocusEvent) => {
    lastInside = target;
  };
  element.addEventListener('focusin', remember);
  return () => {
    opener = before;
    // Waits until the previous element can be reached again, and checks that nothing else has been focused.
    // During an exit animation the view's content is still in the page, and React gives it the focus back.
    setTimeout(() => {
      element.removeEventListener('focusin', remember);
      const current = document.activeElement;
      if (before instanceof HTMLElement && (current === document.body || current === lastInside)) {
        returnFocusTo(before);
      }
      opener = null;
    });
  };
}
