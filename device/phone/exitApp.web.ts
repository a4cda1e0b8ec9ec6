/**
 * Closes the window. Browsers refuse this for a window that the player has opened; then a page says
 * that the app is closed, with a link that opens it again.
 */
export function exitApp(): void {
  window.close();
  window.location.replace('/closed.html');
}
