import { AccessibilityInfo, type View } from 'react-native';

/** Properties of a view whose content screen readers, switches and keyboards must not reach. */
export const outOfReach = (isOutOfReach: boolean) => ({ 'aria-hidden': isOutOfReach });

/**
 * Tells the screen reader that `view` is a new window, so that it reads the view and continues there.
 * Returns a function that has to be called when the view has gone.
 */
export function moveFocusInto(view: View): () => void {
  // React Native's types lack this event.
  AccessibilityInfo.sendAccessibilityEvent(view, 'windowStateChange' as 'focus');
  return () => {};
}
