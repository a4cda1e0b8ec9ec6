import { trackEvent } from '@kyc/engine/trackEvent';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { Exit } from '../landing/useExit';

/** Asks the user before he leaves what he has begun. */
export function useAskToLeave(onLeave: () => void): Exit {
  const [isAsking, setAsking] = useState(false);
  // An answer that he was waiting for may lead him on meanwhile: then the question is over.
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
