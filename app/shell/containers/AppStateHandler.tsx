import { SoundController } from '@app/assets/SoundController';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { onAppState } from '@device/phone/appState';
import { useEffect } from 'react';
import { createAppStateReaction, silence } from './appStateChanges';

export function AppStateHandler() {
  useEffect(() => {
    if (gameTableVariables.SoundEnabled) {
      // Sounds are still muted if the system has recreated the screen while the app was in the
      // background.
      SoundController.getInstance().unMuteSound();
    } else {
      silence();
    }
    return onAppState(createAppStateReaction());
  }, []);
  return null;
}
