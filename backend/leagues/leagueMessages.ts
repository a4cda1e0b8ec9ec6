import { MessageType, LEADERBOARD_TOURNAMENT_STATE as STATE } from '@app/protocol/lobby/vocabulary';
import { after, now } from '../clock';
import { adjust, onControl } from '../control';
import { sendPushMessage } from '../externalServices';
import { type Connection, openConnections, send } from '../lobby/connections';
import type { Currency } from '../wallet';
import { allLeagues } from './calendar';
import { onEntryChange } from './games';
import { gamesLeftFor, type League, sellsEntries, stateOf } from './league';
import { onLeagueState } from './lifecycle';
import { ranksAround } from './rankRecords';
import { leagueInfoOf } from './records';
import { congratulateWinners } from './wins';

const settings = { joinsEvery: 30_000 };
onControl(
  'leagueUpdates',
  '{joinsEvery}: interval in milliseconds at which a running league shows how many players have joined.',
  (changes) => adjust(settings, changes),
);

/** The app shows the result of the game before the new ranks. */
const RANKS_DELAY_MS = 1000;
const JOINS_DISPLAY_SECONDS = 10;

/** Currency of the leagues that are announced to each player, by user id. */
const currencies = new Map<number, Currency>();

/** Saves which build the player uses, because only credits leagues are announced in the free build. */
export function saveBuild(userId: number, appType: string | undefined): void {
  currencies.set(userId, appType === 'rara_playstore' ? 'credits' : 'cash');
}

const watchers = new WeakMap<League, Set<number>>();

/** From now on this player receives updates about the league. */
export function addWatcher(league: League, userId: number): void {
  watchers.set(league, (watchers.get(league) ?? new Set()).add(userId));
}

const connectionsOfWatchers = (league: League): Connection[] =>
  [...(watchers.get(league) ?? [])].flatMap((userId) => openConnections(userId));

/** Connections of the players who watch the league or have an entry, which may be refunded. */
function connectionsOfInterested(league: League): Connection[] {
  const players = league.entries.map(({ account }) => account.userId);
  const interested = new Set([...(watchers.get(league) ?? []), ...players]);
  return [...interested].flatMap((userId) => openConnections(userId));
}

/** Whether the player has games left that can be started, now or when the league starts. */
const hasPendingGames = (league: League, userId: number): boolean =>
  stateOf(league) <= STATE.LEADERBOARD_CLOSED && gamesLeftFor(league, userId) > 0;

/** Whether the player can buy an entry or play a game. */
const isOpenFor = (league: League, userId: number): boolean =>
  sellsEntries(league) || hasPendingGames(league, userId);

/** Shows the tiles of those leagues that the player can join or play. Returns false if there are none. */
export function sendLeagueTiles(connection: Connection, leagues: readonly League[]): boolean {
  const { userId } = connection;
  const currency = currencies.get(userId) ?? 'cash';
  const leaderboardInfo = leagues
    .filter((league) => league.kind.currency === currency && isOpenFor(league, userId))
    .map(leagueInfoOf);
  if (!userId || leaderboardInfo.length === 0) {
    return false;
  }
  send(connection, MessageType.LEADERBOARD_NOTIFICATION, 'schema.LeaderboardNotification', {
    leaderboardInfo,
  });
  return true;
}

/** Shows the tiles of these leagues on all devices of the player. */
const announceTo = (userId: number, leagues: readonly League[]): boolean =>
  openConnections(userId)
    .map((connection) => sendLeagueTiles(connection, leagues))
    .includes(true);

export const sendLeagueOffers = (userId: number): boolean => announceTo(userId, allLeagues());

/** Shows the leagues in which the player has games left, because the app has no other way back to them. */
export const sendOwnLeagues = (userId: number): boolean =>
  announceTo(
    userId,
    allLeagues().filter((league) => hasPendingGames(league, userId)),
  );

/** Makes the apps on these connections fetch the league again. */
function sendLeagueUpdate(league: League, connections: readonly Connection[]): void {
  const leaderboardInfo = { tournamentId: league.id, status: stateOf(league) };
  for (const connection of connections) {
    send(
      connection,
      MessageType.LEADERBOARD_TOURNAMENT_INFO_UPDATE,
      'schema.LeaderboardTournamentInfoUpdate',
      { leaderboardInfo },
    );
  }
}

/** Updates the league on all devices of the player, after an entry was bought or a game was played. */
export const sendEntryUpdate = (league: League, userId: number): void =>
  sendLeagueUpdate(league, openConnections(userId));

/** The app promises this message to players who have joined early. Games that aren't played are lost. */
function sendStartMessages(league: League): void {
  const players = new Set(league.entries.map(({ account }) => account.userId));
  for (const userId of players) {
    if (gamesLeftFor(league, userId) > 0) {
      sendPushMessage(userId, {
        title: `${league.name} has started`,
        body: 'Play your games before it ends.',
        link: `raratarvine://app/leaderboard?id=${league.id}`,
      });
    }
  }
}

onLeagueState((league) => {
  const status = stateOf(league);
  sendLeagueUpdate(league, connectionsOfInterested(league));
  if (status === STATE.LEADERBOARD_STARTED) {
    for (const connection of openConnections()) {
      if (gamesLeftFor(league, connection.userId) > 0) {
        sendLeagueTiles(connection, [league]);
      }
    }
    sendStartMessages(league);
    sendJoinCounts(league);
  }
  if (status === STATE.SETTLEMENT_ENDED) {
    congratulateWinners(league);
  }
});

/**
 * Regularly shows the watchers how many simulated players have joined since the last time, until the league stops
 * selling entries.
 */
function sendJoinCounts(league: League): void {
  const before = now();
  after(settings.joinsEvery, () => {
    if (stateOf(league) !== STATE.LEADERBOARD_STARTED) {
      return;
    }
    const joined =
      league.simulatedPlayers.joinedBy(now()) - league.simulatedPlayers.joinedBy(before);
    const templateUpdate = [
      {
        tournamentId: String(league.id),
        field: 'status',
        value: `${joined} joined now`,
        displayTime: JOINS_DISPLAY_SECONDS,
      },
    ];
    for (const connection of joined > 0 ? connectionsOfWatchers(league) : []) {
      send(connection, MessageType.TOURNAMENT_TEMPLATE_UPDATE, 'schema.TournamentTilesUpdate', {
        templateUpdate,
      });
    }
    sendJoinCounts(league);
  });
}

onEntryChange((league, { joinedId, account }, isCounted) => {
  sendEntryUpdate(league, account.userId);
  if (isCounted) {
    after(RANKS_DELAY_MS, () => {
      for (const connection of openConnections(account.userId)) {
        send(
          connection,
          MessageType.LEADERBOARD_END_GAME_RANKS_INFO,
          'schema.LeaderboardEndGameRanksInfo',
          {
            userJoinedId: joinedId,
            endGameLeaderboardRanks: ranksAround(league, joinedId),
          },
        );
      }
    });
  }
});
