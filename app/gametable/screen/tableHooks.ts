import { mixpanelEvent } from '@app/config/analytics';
import { IS_FREE_APP } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { Logger } from '@app/connection/battleLog';
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { storedMemory } from '@app/store/playerMemory';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { hasResult } from '@app/store/table/gameTableReducer';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { useBack } from '@device/screen/useBack';
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { EM_UI_EVENTS, GLOBAL_EM_TYPE, uiEventEmitter } from '@platform/core/eventBus';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { useEffect, useEffectEvent } from 'react';
import { EmojiWalkthroughController } from '../emoji/EmojiWalkthroughController';
import { MixpanelEvents } from '../events';
import { openLeaveDialog } from '../leaveTable';
import { clientReadyAction, closeConnection } from '../protocol/actions';
import { NETWORK_TOAST, PING_STRENGTH } from '../vocabulary';

const { GAME_TABLE } = EM_UI_EVENTS;

/** Counts the player's visits to the table, because some hints appear only on the first ones. */
export function useVisitCount(): void {
  useEffect(() => {
    if (IS_FREE_APP) {
      storedMemory.setUserPlayedGame(true);
    }
    return () => {
      gameTableVariables.TipsShownCount += 1;
    };
  }, []);
}

/** Replaces the connection as soon as the phone is offline, without waiting for missed pings. */
export function useNetworkLoss(): void {
  useEffect(() => {
    let wasReachable = true;
    return uiEventEmitter.on(EM_UI_EVENTS.NETINFO, ({ isReachable }) => {
      if (wasReachable && !isReachable) {
        Logger.write('NETINFO :: ', { isReachable });
        uiEventEmitter.emit(GAME_TABLE.NETWORK_TOAST, {
          networkToastType: NETWORK_TOAST.NO_INTERNET,
          from: 'GameTable',
        });
        closeConnection(CLOSE_TYPE.INTERNET_UNREACHABLE);
        uiEventEmitter.emit(GAME_TABLE.PING_STRENGTH, { pingStrength: PING_STRENGTH.NO_INTERNET });
      }
      wasReachable = isReachable;
    });
  }, []);
}

function describeBattle() {
  const { gameSearch, cashGame } = rootStore.getState();
  const { battleTemplate } = gameSearch.gameState;
  const battle = cashGame.battles[battleTemplate?.templateId ?? ''];
  return {
    isContest: battle?.battleType === BATTLE_TYPE.CONTEST,
    emojisEnabled: ConfigUtils.isEmojiEnabledForTemplate(battleTemplate),
  };
}

export function useBoardLoaded(matchmakingParams: MatchmakingParams): void {
  const trackLoaded = useEffectEvent(() =>
    mixpanelEvent(
      MixpanelEvents.GAME_BOARD_LOADED,
      {
        autoRoll: gameTableVariables.AutoRoll,
        ...describeBattle(),
        ...matchmakingParams,
      },
      { matchId: gameTableVariables.BattleId },
    ),
  );
  useEffect(() => {
    trackLoaded();
    EmojiWalkthroughController.getInstance().onGameStart();
  }, []);
}

/** Makes the back button ask whether to forfeit the game. On the result screen it does nothing. */
export function useBackButton(isResultShown: boolean): void {
  useBack(() => {
    if (!isResultShown) {
      openLeaveDialog();
    }
  });
}

/** Sends `ClientReady` after every full state of a game that waits for its players. */
export function useClientReady(): void {
  const isServerWaiting = useAppSelector(
    ({ gameTable }) => gameTable.gameState.gameState === GAME_STATES_ENUM.INIT,
  );
  const gameStateNumber = useAppSelector(({ gameTable }) => gameTable.gameStateNumber);
  // biome-ignore lint/correctness/useExhaustiveDependencies(gameStateNumber): each needs a reply
  useEffect(() => {
    if (isServerWaiting) {
      clientReadyAction();
    }
  }, [isServerWaiting, gameStateNumber]);
}

/** Returns whether the player may be writing a report about the game. */
export const isReportOpen = () => getPlatformState().dialog.type === PlatformModalType.HELP;

/** Closes the platform's dialog, but not a report, whose text would be lost. */
function closePlatformDialog(): void {
  if (!isReportOpen()) {
    dispatchAction(updateDialogState({ type: PlatformModalType.NONE, data: {} }));
  }
}

/**
 * Keeps the phone's screen on during the game, and closes dialogs that were opened in the lobby.
 */
export function useAwakeScreen(isResultShown: boolean): void {
  const isRunning = !useAppSelector(hasResult);
  // biome-ignore lint/correctness/useExhaustiveDependencies(isResultShown): again under the result
  useEffect(() => updateDialogAction(MODAL_TYPE.NONE, {}), [isResultShown]);
  useEffect(() => {
    if (!isRunning) {
      closePlatformDialog();
      return;
    }
    uiEventEmitter.emit(EM_UI_EVENTS.GLOBAL, { type: GLOBAL_EM_TYPE.ACQUIRE_LOCK });
    uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, {
      screen: ROUTE_NAMES.GameTable,
      isGameTable: true,
    });
    return () => uiEventEmitter.emit(EM_UI_EVENTS.GLOBAL, { type: GLOBAL_EM_TYPE.RELEASE_LOCK });
  }, [isRunning]);
}
