import { mixpanelEvent } from '@app/analytics';
import { MixpanelEvents } from '@app/analyticsEvents';
import { ROUTE_NAMES } from '@app/config/routes';
import { Logger as BattleLog } from '@app/gametable/protocol/battleLog';
import { CLOSE_TYPE, GAME_ID } from '@app/gametable/protocol/vocabulary';
import { SoundController } from '@app/gametable/sounds/SoundController';
import { gameTableVariables } from '@app/gametable/state/gameTableVariables';
import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';
import { fetchGameDetail } from '@app/lobby/protocol/battles';
import { TimeSyncUtil } from '@app/lobby/protocol/TimeSyncUtil';
import { MessageType } from '@app/lobby/protocol/vocabulary';
import { isRoute } from '@app/shell/navigation/actions';
import { handleSoundOnEnd } from '../startup/sounds';

export function silence(): void {
  SoundController.getInstance().muteSound();
  handleSoundOnEnd();
}

/** Brings everything up to date that stood still or got lost in the background. */
function returnToForeground(): void {
  if (isRoute(ROUTE_NAMES.Lobby)) {
    void fetchGameDetail(GAME_ID.RARA);
  }
  if (gameTableVariables.SoundEnabled) {
    SoundController.getInstance().unMuteSound();
  }
  TimeSyncUtil.onForeground();
  if (isRoute(ROUTE_NAMES.GameTable)) {
    // The system may have cut the socket without a word; a new one fetches the whole game.
    gameTableVariables.GameTableWebsocketManager?.close(CLOSE_TYPE.APP_STATE_CHANGE);
  }
  gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.RECONN);
}

function goToBackground(): void {
  void BattleLog.publishLogs();
  silence();
}

/** Answers what to do with each new state of the app ("active", "background", "inactive"). */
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
