type Handler = () => boolean;

const handlers: Handler[] = [];

/**
 * Adds a handler for the Escape key and the browser's back button. The newest handler is called first.
 * If it returns true, the press is handled; otherwise the next older one is called.
 */
export function onHardwareBack(handler: Handler): { remove(): void } {
  // Wraps the handler, so that the same function can be added twice and each entry removed by itself.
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

function callHandlers(): void {
  for (const handler of [...handlers].reverse()) {
    if (handler()) {
      return;
    }
  }
}

const GUARD = 'app';

/**
 * Adds an entry to the page's history, so that the back button only removes this entry instead of
 * leaving the page.
 */
function guardHistory(): void {
  if (history.state !== GUARD) {
    history.pushState(GUARD, '');
  }
}

if (typeof window !== 'undefined') {
  window.addEventListener('popstate', () => {
    guardHistory();
    callHandlers();
  });
  // Browsers skip history entries that a page added before its first touch or click.
  window.addEventListener('pointerdown', guardHistory, true);
  // Listens in the capture phase (`true`), because text fields stop all key events.
  window.addEventListener(
    'keydown',
    (event) => {
      if (event.key === 'Escape' && !event.repeat) {
        event.preventDefault();
        callHandlers();
      }
    },
    true,
  );
  // Stops `keyup` of Escape, which would close a dialog of React Native for the web with the same press.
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
