import { useBack } from '@device/screen/useBack';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { trackEvent } from '@kyc/engine/trackEvent';
import { useState } from 'react';

/** The way out of the landing screen, by its own control and by the phone's back button. */
export interface Exit {
  isAsking: boolean;
  /** Leaves at once unless there is something to lose. */
  request: () => void;
  leave: () => void;
  stay: () => void;
}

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
