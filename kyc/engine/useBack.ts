import { onHardwareBack } from '@device/screen/hardwareBack';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/** Takes the phone's back button for as long as the screen is in front. */
export function useBack(onBack: () => void): void {
  const latest = useRef(onBack);
  useEffect(() => {
    latest.current = onBack;
  });
  useFocusEffect(
    useCallback(() => {
      const subscription = onHardwareBack(() => {
        latest.current();
        return true;
      });
      return () => subscription.remove();
    }, []),
  );
}
