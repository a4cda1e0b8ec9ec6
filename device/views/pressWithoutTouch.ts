/** Properties that make a view react to presses by a screen reader, a switch or a keyboard. */
export const pressWithoutTouch = (onPress: () => void) => ({
  // Only focusable views receive clicks. Touches send none.
  focusable: true,
  onClick: onPress,
});
