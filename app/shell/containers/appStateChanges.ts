import { SoundController } from '@app/assets/SoundController';
import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { Logger as BattleLog } from '@app/connection/battleLog';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { handleSoundOnEnd } from '@app/gametable/stopSounds';
import { isRoute } from '@app/navigation/actions';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { MixpanelEvents } from '../events';

export function silence(): void {
  SoundController.getInstance().muteSound();
  handleSoundOnEnd();
}

/** Updates data that may be out of date after a time in the background, and reconnects. */
function returnToForeground(): void {
  if (gameTableVariables.SoundEnabled) {
    SoundController.getInstance().unMuteSound();
  }
  TimeSyncUtil.onForeground();
  // The system may have closed the sockets without notice. New connections receive the current
  // state of the game and of the search. When the lobby connection opens, all data of the player
  // loads again.
  if (isRoute(ROUTE_NAMES.GameTable)) {
    gameTableVariables.GameTableWebsocketManager?.close(CLOSE_TYPE.APP_STATE_CHANGE);
  }
  lobbyHolder.lobbyConnection?.close(CLOSE_TYPE.APP_STATE_CHANGE);
}

function goToBackground(): void {
  void BattleLog.publishLogs();
  silence();
}

/**
 * Returns a function that handles each new state of the app ("active", "background", "inactive").
 */
export function createAppStateReaction(): (state: string) => void {
  let lastState = 'active';
  return (state) => {
    mixpanelEvent(MixpanelEvents.APP_STATE_CHANGE, { appState: state });
    BattleLog.write('APP_STATE', state);
    if (state === 'active' && lastState !== 'active') {
      returnToForeground();
    }
    if (state === 'background' || state === 'inactive') {
      goToBackground();
    }
    lastState = state;
  };
}
