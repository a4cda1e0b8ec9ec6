/** Opens an empty page if the window stays open: a page can't close a window that the player opened. */
export function exitApp(): void {
  window.close();
  window.location.replace('/closed.html');
}
