import { getPrefetchPayload } from '@platform/account/payment';
import { checkApplicationPermission } from '@platform/services/notificationPermission';
import { PaymentProvider } from '@platform/services/PaymentProvider';
import { useEffect, useRef } from 'react';

/** Asks for the notification permission and preloads the payment SDK when the app starts. */
export function useFirstSteps(notificationPermissionAsked?: () => void): void {
  const latestCallback = useRef(notificationPermissionAsked);
  latestCallback.current = notificationPermissionAsked;
  useEffect(() => {
    void checkApplicationPermission(() => latestCallback.current?.());
    PaymentProvider.preFetch(getPrefetchPayload());
  }, []);
}
