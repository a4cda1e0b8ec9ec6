import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from './hardwareBack';

/**
 * Takes the phone's back button for as long as the component is there and `isOn`, inside a screen only
 * while that is in front. The press reaches nothing below unless the answer is `false`.
 */
export function useBack(onBack: () => unknown, isOn = true): void {
  const screen = useContext(NavigationContext);
  const press = useEffectEvent(() => {
    const isInFront = screen?.isFocused() ?? true;
    return isInFront && onBack() !== false;
  });
  useEffect(() => {
    if (isOn) {
      const listener = onHardwareBack(() => press());
      return () => listener.remove();
    }
  }, [isOn]);
}
