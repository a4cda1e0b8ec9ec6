import { type MessageLength, openMessage, type SnackbarContent } from './overlays';

/** A bar at the bottom with one thing to do at most. */
export function showSnackbar({
  duration,
  ...content
}: SnackbarContent & { duration: MessageLength }): void {
  openMessage('snackbar', content, duration);
}
