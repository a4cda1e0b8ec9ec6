import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { onAppState } from '@device/phone/appState';
import { useEffect } from 'react';
import { createAppStateReaction, silence } from './appStateChanges';

export function AppStateHandler() {
  useEffect(() => {
    if (!gameTableVariables.SoundEnabled) {
      silence();
    }
    return onAppState(createAppStateReaction());
  }, []);
  return null;
}
