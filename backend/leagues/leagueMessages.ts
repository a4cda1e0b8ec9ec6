import { MessageType, LEADERBOARD_TOURNAMENT_STATE as STATE } from '@app/protocol/lobby/vocabulary';
import { after, now } from '../clock';
import { adjust, onControl } from '../control';
import { type Connection, openConnections, send } from '../lobby/connections';
import type { Currency } from '../wallet';
import { allLeagues } from './calendar';
import { onEntryChange } from './games';
import { gamesLeftFor, type League, sellsEntries, stateOf } from './league';
import { onState } from './life';
import { ranksAround } from './rankRecords';
import { infoOf } from './records';
import { congratulateWinners } from './wins';

const settings = { joinsEvery: 30_000 };
onControl(
  'leagueUpdates',
  '{joinsEvery}: milliseconds after which the card of a running league says how many have joined.',
  (changes) => adjust(settings, changes),
);

/** The app shows the game's result before the ranks move. */
const RANKS_AFTER = 1000;
const JOINS_SEEN = 10;

const currencies = new Map<number, Currency>();

/** The free build's players hear of leagues for credits. */
export function noteBuild(userId: number, appType: string | undefined): void {
  currencies.set(userId, appType === 'rara_playstore' ? 'credits' : 'cash');
}

const watchers = new WeakMap<League, Set<number>>();

/** From now on this player is told what becomes of the league. */
export function addWatcher(league: League, userId: number): void {
  watchers.set(league, (watchers.get(league) ?? new Set()).add(userId));
}

const connectionsOfWatchers = (league: League): Connection[] =>
  [...(watchers.get(league) ?? [])].flatMap((userId) => openConnections(userId));

/** Whether the player has paid for games in it that he may begin now, or once it starts. */
const awaits = (league: League, userId: number): boolean =>
  stateOf(league) <= STATE.LEADERBOARD_CLOSED && gamesLeftFor(league, userId) > 0;

/** Whether there is something in it for this player. */
const offers = (league: League, userId: number): boolean =>
  sellsEntries(league) || awaits(league, userId);

/** False where there is nothing to tell. */
export function announce(connection: Connection, leagues: readonly League[]): boolean {
  const { userId } = connection;
  const currency = currencies.get(userId) ?? 'cash';
  const leaderboardInfo = leagues
    .filter((league) => league.kind.currency === currency && offers(league, userId))
    .map(infoOf);
  if (!userId || leaderboardInfo.length === 0) {
    return false;
  }
  send(connection, MessageType.LEADERBOARD_NOTIFICATION, 'schema.LeaderboardNotification', {
    leaderboardInfo,
  });
  return true;
}

/** On all phones of the player. */
const announceTo = (userId: number, leagues: readonly League[]): boolean =>
  openConnections(userId)
    .map((connection) => announce(connection, leagues))
    .includes(true);

export const sendLeagueOffers = (userId: number): boolean => announceTo(userId, allLeagues());

/** Nothing else in the app leads back to games that he has paid for. */
export const tellOfOwnLeagues = (userId: number): boolean =>
  announceTo(
    userId,
    allLeagues().filter((league) => awaits(league, userId)),
  );

/** Has these phones ask for the league again. */
function sendLeagueUpdate(league: League, phones: readonly Connection[]): void {
  const leaderboardInfo = { tournamentId: league.id, status: stateOf(league) };
  for (const phone of phones) {
    send(
      phone,
      MessageType.LEADERBOARD_TOURNAMENT_INFO_UPDATE,
      'schema.LeaderboardTournamentInfoUpdate',
      { leaderboardInfo },
    );
  }
}

/** All phones of the player show what is left of his entry, whichever of them has bought or used it. */
export const tellOfEntry = (league: League, userId: number): void =>
  sendLeagueUpdate(league, openConnections(userId));

onState((league) => {
  const status = stateOf(league);
  sendLeagueUpdate(league, connectionsOfWatchers(league));
  if (status === STATE.LEADERBOARD_STARTED) {
    for (const connection of openConnections()) {
      if (gamesLeftFor(league, connection.userId) > 0) {
        announce(connection, [league]);
      }
    }
    tellOfJoins(league);
  }
  if (status === STATE.SETTLEMENT_ENDED) {
    congratulateWinners(league);
  }
});

function tellOfJoins(league: League): void {
  const before = now();
  after(settings.joinsEvery, () => {
    if (stateOf(league) !== STATE.LEADERBOARD_STARTED) {
      return;
    }
    const joined = league.crowd.joinedBy(now()) - league.crowd.joinedBy(before);
    const templateUpdate = [
      {
        tournamentId: String(league.id),
        field: 'status',
        value: `${joined} joined now`,
        displayTime: JOINS_SEEN,
      },
    ];
    for (const connection of joined > 0 ? connectionsOfWatchers(league) : []) {
      send(connection, MessageType.TOURNAMENT_TEMPLATE_UPDATE, 'schema.TournamentTilesUpdate', {
        templateUpdate,
      });
    }
    tellOfJoins(league);
  });
}

onEntryChange((league, { joinedId, account }, isCounted) => {
  tellOfEntry(league, account.userId);
  if (isCounted) {
    after(RANKS_AFTER, () => {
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
