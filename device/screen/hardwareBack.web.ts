type Handler = () => boolean;

const handlers: Handler[] = [];

/**
 * Asked when Escape or the browser's back button is pressed, those added last first; the first
 * one that answers true ends it.
 */
export function onHardwareBack(handler: Handler): { remove(): void } {
  // A wrapper of its own, so that adding the same function twice makes two entries.
  const entry = () => handler();
  handlers.push(entry);
  return {
    remove() {
      const index = handlers.indexOf(entry);
      if (index >= 0) {
        handlers.splice(index, 1);
      }
    },
  };
}

function press(): void {
  for (const handler of [...handlers].reverse()) {
    if (handler()) {
      return;
    }
  }
}

const GUARD = 'app';

// A second entry in the page's history takes the press; without one, back leaves the page.
function guardHistory(): void {
  if (history.state !== GUARD) {
    history.pushState(GUARD, '');
  }
}

if (typeof window !== 'undefined') {
  window.addEventListener('popstate', () => {
    guardHistory();
    press();
  });
  // Browsers step over entries that were added before the page was touched.
  window.addEventListener('pointerdown', guardHistory, true);
  // Before the text fields, which keep every key to themselves.
  window.addEventListener(
    'keydown',
    (event) => {
      if (event.key === 'Escape' && !event.repeat) {
        event.preventDefault();
        press();
      }
    },
    true,
  );
  // The framework's own dialogs listen for its release and would act on the same press.
  window.addEventListener(
    'keyup',
    (event) => {
      if (event.key === 'Escape') {
        event.stopImmediatePropagation();
      }
    },
    true,
  );
}
