/** A page may not close a window that the user opened, so it gives way to an empty one. */
export function exitApp(): void {
  window.close();
  window.location.replace('/closed.html');
}
