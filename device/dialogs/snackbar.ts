import { type MessageLength, openMessage, type SnackbarContent } from './overlays';

/** Shows a bar at the bottom of the screen, with a text and at most one button. */
export function showSnackbar({
  duration,
  ...content
}: SnackbarContent & { duration: MessageLength }): void {
  openMessage('snackbar', content, duration);
}
