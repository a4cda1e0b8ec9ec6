import { useEffect, useRef } from 'react';
import { getLocationConfig } from '../core/actions/splash';
import { checkApplicationPermission } from '../core/notificationPermission';
import { getPrefetchPayload } from '../core/payment';
import { dispatchAction } from '../core/store';
import { PaymentProvider } from '../services/PaymentProvider';

export function useFirstSteps(notificationPermissionAsked?: () => void): void {
  const answered = useRef(notificationPermissionAsked);
  answered.current = notificationPermissionAsked;
  useEffect(() => {
    void checkApplicationPermission(() => answered.current?.());
    PaymentProvider.preFetch(getPrefetchPayload());
    dispatchAction(getLocationConfig());
  }, []);
}
