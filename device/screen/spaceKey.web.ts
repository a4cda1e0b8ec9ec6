/**
 * Lets the space bar press checkboxes, radio buttons, switches and tabs. React Native for the web accepts
 * only the Enter key there.
 */

const ROLES = ['checkbox', 'radio', 'switch', 'tab'];

// Not in the capture phase, so that elements can handle or refuse the press first (`defaultPrevented`).
window.addEventListener('keydown', (event) => {
  const { target, key, repeat, defaultPrevented } = event;
  if (
    key === ' ' &&
    !defaultPrevented &&
    target instanceof HTMLElement &&
    ROLES.includes(target.getAttribute('role') ?? '') &&
    !target.matches('button, input')
  ) {
    // Also for a key that is held down, which would scroll the page.
    event.preventDefault();
    if (!repeat) {
      target.click();
    }
  }
});
