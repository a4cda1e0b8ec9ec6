/**
 * The banner that congratulates a player who has won a prize in a league. It is sent when the prizes are paid,
 * and whenever the app asks for it ("GET"), until the app reports that the player has seen it ("SEEN").
 */

import { MessageType } from '@app/protocol/lobby/vocabulary';
import { type Connection, onMessage, openConnections, send } from '../lobby/connections';
import type { League } from './league';
import { type Ranked, rankingOf } from './ranking';
import { playerRank } from './rankRecords';
import { leagueInfoOf, totalPrizeOf } from './records';

const BANNER = 'LeaderboardWinner';

interface Win {
  league: League;
  /** The player's winning entries, the best one first. */
  rows: Ranked[];
  /** Whether the banner was sent to at least one of the player's devices. */
  isSent: boolean;
}

/** Wins whose banners haven't been seen yet, by user id, the oldest one first. */
const wins = new Map<number, Win[]>();

export function congratulateWinners(league: League): void {
  const joinedIds = new Set(league.entries.map(({ joinedId }) => joinedId));
  const won = rankingOf(league).filter(
    ({ prize, joinedId }) => prize > 0 && joinedIds.has(joinedId),
  );
  for (const userId of new Set(won.map((row) => row.userId))) {
    const rows = won.filter((row) => row.userId === userId);
    wins.set(userId, [...(wins.get(userId) ?? []), { league, rows, isSent: false }]);
    for (const connection of openConnections(userId)) {
      showWin(connection);
    }
  }
}

function showWin(connection: Connection): void {
  const [win] = wins.get(connection.userId) ?? [];
  const [best] = win?.rows ?? [];
  if (!win || !best) {
    return;
  }
  win.isSent = true;
  const { desc, battleRewardType } = leagueInfoOf(win.league);
  send(connection, MessageType.IN_APP_NOTIFICATION_RESPONSE, 'schema.InAppNotificationResponse', {
    notificationType: BANNER,
    meta: {
      [BANNER]: {
        playerRank: playerRank(best),
        userTotalRewards: totalPrizeOf(win.rows),
        tournamentMeta: { bannerImage: desc?.tournamentBannerImage, battleRewardType },
      },
    },
  });
}

onMessage(
  MessageType.IN_APP_NOTIFICATION_REQUEST,
  'schema.InAppNotificationRequest',
  (connection, { requestType, notificationType }) => {
    if (requestType === 'GET') {
      showWin(connection);
    } else if (notificationType.includes(BANNER)) {
      const waiting = wins.get(connection.userId) ?? [];
      wins.set(
        connection.userId,
        waiting.filter(({ isSent }) => !isSent),
      );
    }
  },
);
