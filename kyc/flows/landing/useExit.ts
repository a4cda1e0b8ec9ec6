import { useBack } from '@device/screen/useBack';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { trackEvent } from '@kyc/engine/trackEvent';
import { useState } from 'react';
import type { Exit } from '../ui/ExitDialog';

/**
 * Lets the user leave the landing screen, also with the phone's back button. Asks first if there
 * are unfinished documents.
 */
export function useExit(hasUnfinished: boolean): Exit {
  const [isAsking, setAsking] = useState(false);

  function leave(): void {
    setAsking(false);
    trackEvent('EXIT_MODAL_OPTION_CLICKED', { action: 'exitKYC' });
    Bootstrap.navigationCallbacks?.onAbort();
  }

  function stay(): void {
    trackEvent('EXIT_MODAL_OPTION_CLICKED', { action: 'closeModal' });
    setAsking(false);
  }

  const request = () => (hasUnfinished ? setAsking(true) : leave());
  useBack(request);
  return { isAsking, request, leave, stay };
}
