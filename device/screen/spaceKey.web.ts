/**
 * Lets the space bar press checkboxes, radio buttons, switches and tabs. React Native for the web accepts
 * only the Enter key there.
 */

const ROLES = ['checkbox', 'radio', 'switch', 'tab'];

// This listener runs after those of the elements, so that they can handle or refuse the press first
// (`defaultPrevented`).
window.addEventListener('keydown', (event) => {
  const { target, key, repeat, defaultPrevented } = event;
  if (
    key === ' ' &&
    !defaultPrevented &&
    target instanceof HTMLElement &&
    ROLES.includes(target.getAttribute('role') ?? '') &&
    !target.matches('button, input')
  ) {
    // Stops the browser from scrolling the page, also while the key is held down.
    event.preventDefault();
    if (!repeat) {
      target.click();
    }
  }
});
