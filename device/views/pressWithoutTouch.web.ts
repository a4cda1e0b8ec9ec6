import type { KeyboardEvent, MouseEvent } from 'react';

/** Properties that make a view react to presses by a screen reader, a switch or a keyboard. */
export const pressWithoutTouch = (onPress: () => void) => ({
  tabIndex: 0 as const,
  onClick({ detail }: MouseEvent) {
    // Touches and mouse buttons send a click, too, but with the number of clicks as `detail`.
    if (detail === 0) {
      onPress();
    }
  },
  onKeyDown(event: KeyboardEvent) {
    if (event.key === 'Enter' || event.key === ' ') {
      event.preventDefault();
      if (!event.repeat) {
        onPress();
      }
    }
  },
});
