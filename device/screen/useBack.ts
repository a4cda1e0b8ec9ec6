import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from './hardwareBack';

/**
 * Calls `onBack` when the back button is pressed, while the component is mounted, `isOn` is true and
 * its screen is in front. Components that were mounted earlier receive the press only if `onBack`
 * returns `false`.
 */
export function useBack(onBack: () => unknown, isOn = true): void {
  const screen = useContext(NavigationContext);
  const handlePress = useEffectEvent(() => {
    const isInFront = screen?.isFocused() ?? true;
    return isInFront && onBack() !== false;
  });
  useEffect(() => {
    if (isOn) {
      const subscription = onHardwareBack(() => handlePress());
      return () => subscription.remove();
    }
  }, [isOn]);
}
