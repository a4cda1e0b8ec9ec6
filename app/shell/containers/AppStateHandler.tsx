import { SoundController } from '@app/assets/SoundController';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { onAppState } from '@device/phone/appState';
import { useEffect } from 'react';
import { createAppStateReaction, silence } from './appStateChanges';

export function AppStateHandler() {
  useEffect(() => {
    if (gameTableVariables.SoundEnabled) {
      // Still silent where the system has built the screen anew behind another app.
      SoundController.getInstance().unMuteSound();
    } else {
      silence();
    }
    return onAppState(createAppStateReaction());
  }, []);
  return null;
}
