/*
 * Passes each message from the lobby socket to the handler for its type, which updates the store
 * or emits an event for the screens. Updates of a league go further: they also load its details
 * again, and compare the player's entries before and after to find out whether a fee was taken.
 * Whenever money may have moved, `dataChanged` tells the rest of the app. Handlers return nothing,
 * and messages without a handler are ignored.
 */
import { LEADERBOARD_TOURNAMENT_STATE, MessageType } from '@app/protocol/lobby/vocabulary';
import { END_GAME_ACTIONS, LOBBY_ACTIONS, MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { rootStore } from '@app/store/rootStore';
import { entriesIn } from '@app/store/slices/leaderboardTournament';
import { handleTemplateStatusTimeout } from '@app/store/templateStatus';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { dataChanged } from '@platform/core/serverData';
import { sendAction } from '@platform/core/store';
import type { PayloadOf, ReceivedMessage, TypeWithContent } from './frames';
import {
  getTournamentDetails,
  LB_DETAIL_SOURCE,
  shouldUpdateLeaderboardEndGameData,
} from './leagues';
import { processGameSearchMsg } from './matchStatus';

/**
 * Adds this event to the shared type of the event bus, so that the compiler checks its payload
 * wherever it is emitted or heard.
 */
declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    /** Leagues that the server recommends to the player. */
    LEADERBOARD_FLOATING_TILE: PayloadOf<
      typeof MessageType.LEADERBOARD_NOTIFICATION
    >['leaderboardInfo'];
  }
}

const { LEADERBOARD_CANCELED, SETTLEMENT_ENDED } = LEADERBOARD_TOURNAMENT_STATE;

/** Returns whether this can be a prize: more than 0, and small enough to be exact in paisa. */
const isPrize = (rupees: number) => rupees > 0 && Number.isSafeInteger(Math.round(rupees * 100));

/**
 * Loads the league's details. If there is a new entry, its fee was taken: on another phone, or by a join
 * whose reply was lost.
 */
async function refreshLeague(tournamentId: number): Promise<void> {
  // Reads the store at each call, because the request in between replaces the league's details.
  const countEntries = () =>
    entriesIn(rootStore.getState().leaderboardTournament.tournamentList?.[tournamentId]);
  // Has to be counted before the request, which writes the new details to the store.
  const before = countEntries();
  await getTournamentDetails({ tournamentId, source: LB_DETAIL_SOURCE.WS_UPDATE });
  // A repeated update leaves the number as it was, so 1 and then 1 reports nothing, while 1 and
  // then 2 reports a fee.
  if (countEntries() > before) {
    dataChanged('money');
  }
}

/** Handlers of the messages on the lobby socket. `LobbyWebsocketManager` handles the pings. */
const serverToClientHandlers: { [T in TypeWithContent]?: (data: PayloadOf<T>) => void } = {
  [MessageType.BATTLE_MATCH_STATUS]: processGameSearchMsg,

  [MessageType.ONLINE_COUNT_RESPONSE]({ onlinePlayerCount }) {
    sendAction(LOBBY_ACTIONS.UPDATE_ONLINE_PLAYER_COUNT, { onlinePlayerCount });
  },

  [MessageType.TEMPLATE_UPDATE]({ templateUpdate }) {
    // If an id occurs twice, the last entry wins here, whereas `handleTemplateStatusTimeout` gets
    // the full list.
    const byBattle = Object.fromEntries(templateUpdate.map((text) => [text.templateId, text]));
    sendAction(LOBBY_ACTIONS.UPDATE_TEMPLATE_STATUS, byBattle);
    handleTemplateStatusTimeout(templateUpdate);
  },

  [MessageType.TOURNAMENT_TEMPLATE_UPDATE]({ templateUpdate }) {
    const byLeague = Object.fromEntries(templateUpdate.map((text) => [text.tournamentId, text]));
    sendAction(LOBBY_ACTIONS.UPDATE_TOURNAMENT_TEMPLATE_STATUS, byLeague);
    handleTemplateStatusTimeout(templateUpdate, true);
  },

  [MessageType.CONTEST_UPDATE]({ templateId, contestDetails }) {
    sendAction(LOBBY_ACTIONS.UPDATE_CONTEST_DETAILS, { templateId, contestDetails });
  },

  [MessageType.CONTEST_FLOATING_TILE]({ templateId }) {
    if (templateId) {
      sendAction(LOBBY_ACTIONS.SET_TEMPLATE_ID_FOR_WIDGET, templateId);
    }
  },

  [MessageType.CONTEST_MATCHMAKING_UPDATE]({ playerCount }) {
    sendAction(MATCH_MAKING_ACTIONS.UPDATE_CONTEST_PLAYER_COUNT, playerCount);
  },

  [MessageType.LEADERBOARD_END_GAME_RANKS_INFO]({ endGameLeaderboardRanks }) {
    if (shouldUpdateLeaderboardEndGameData() && endGameLeaderboardRanks.length > 0) {
      sendAction(END_GAME_ACTIONS.UPDATE_END_GAME_LB_RANKS_FROM_WS, endGameLeaderboardRanks);
    }
  },

  [MessageType.LEADERBOARD_NOTIFICATION]({ leaderboardInfo }) {
    if (leaderboardInfo.length > 0) {
      uiEventEmitter.emit(EM_UI_EVENTS.LEADERBOARD_FLOATING_TILE, leaderboardInfo);
    }
  },

  [MessageType.LEADERBOARD_TOURNAMENT_INFO_UPDATE]({ leaderboardInfo }) {
    // The info may be missing. The zeros then make the condition below fail, and the update is
    // ignored.
    const { tournamentId = 0, status = 0 } = leaderboardInfo ?? {};
    if (tournamentId && status) {
      // Stores the new status at once, without waiting for the request below. A league whose
      // details were never loaded is left out, since a status alone would be an incomplete entry.
      sendAction(LOBBY_ACTIONS.UPDATE_LB_TOURNAMENT_DETAIL, {
        tournamentId,
        tournamentInfo: { status },
        updateOnlyWhenDataAlreadyPresent: true,
      });
      void refreshLeague(tournamentId);
      // `refreshLeague` can't notice these payments, because they don't add an entry.
      if (status === LEADERBOARD_CANCELED || status === SETTLEMENT_ENDED) {
        // Fees were refunded, or prizes paid.
        dataChanged('money');
      }
    }
  },

  [MessageType.IN_APP_NOTIFICATION_RESPONSE]({ notificationType, meta }) {
    const { LeaderboardWinner: win } = meta ?? {};
    // Only a win with an impossible amount is dropped. 250.5 rupees are 25050 paisa and pass,
    // while `NaN` fails the comparison with 0. Notifications about anything else go through
    // unchecked.
    if (win && !isPrize(win.userTotalRewards)) {
      return;
    }
    uiEventEmitter.emit(EM_UI_EVENTS.IN_APP_NOTIFICATION, {
      notificationType,
      meta: meta ?? undefined,
    });
  },
};

export function handleLobbyMessage({ type, data }: ReceivedMessage): void {
  // The cast is needed because TypeScript doesn't connect the type of the message with that of its
  // data after the lookup. `ReceivedMessage` pairs them.
  const handle = serverToClientHandlers[type] as ((data: object) => void) | undefined;
  handle?.(data);
}
