import { AccessibilityInfo, type View } from 'react-native';

/** Properties of a view whose content screen readers, switches and keyboards must not reach. */
export const outOfReach = (isOutOfReach: boolean) => ({
  'aria-hidden': isOutOfReach,
  // Otherwise the native view exists only while its content is hidden. Each change would then remove
  // all content from the window and add it again, which closes the keyboard and restarts screens.
  collapsable: false,
});

/**
 * Tells the screen reader that `view` is a new window, so that it reads the view and continues there.
 * Returns a function that has to be called when the view has gone.
 */
export function moveFocusInto(view: View): () => void {
  // In the next task, because native views are added after the effects of the render that creates them.
  const timer = setTimeout(() =>
    // React Native's types lack this event.
    AccessibilityInfo.sendAccessibilityEvent(view, 'windowStateChange' as 'focus'),
  );
  return () => clearTimeout(timer);
}
