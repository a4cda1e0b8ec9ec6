import { trackEvent } from '@kyc/engine/trackEvent';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { Exit } from './ExitDialog';

/** State of the dialog that asks the user whether to leave a screen with unsaved input. */
export function useAskToLeave(onLeave: () => void): Exit {
  const [isAsking, setAsking] = useState(false);
  // Close the dialog if another screen opens in the meantime, for example after a reply.
  useFocusEffect(useCallback(() => () => setAsking(false), []));
  return {
    isAsking,
    request: () => setAsking(true),
    stay() {
      trackEvent('EXIT_MODAL_OPTION_CLICKED', { action: 'closeModal' });
      setAsking(false);
    },
    leave() {
      trackEvent('EXIT_MODAL_OPTION_CLICKED', { action: 'exitKYC' });
      setAsking(false);
      onLeave();
    },
  };
}
