/**
 * Connects leagues with matchmaking and with the table server. A league game is counted in these steps:
 *
 * 1. `begin`: opponents were found. The game is added to the entry of each player.
 * 2. `left`: a player leaves early. The penalty applies at once, because this player may start the next game
 *    while the others are still playing.
 * 3. `over`: the score is saved. If the game was cancelled, or the opponent left and the player prefers a new
 *    game, it is removed from the entry and can be played again.
 */

import { now } from '../clock';
import { avatarOf } from '../lobby/avatars';
import type { LeagueHooks, Template } from '../lobby/templates';
import type { Seat } from '../table';
import { leaguePoints } from '../table/ending';
import type { BattleLeague } from '../table/types';
import {
  currentEntry,
  type Entry,
  entriesOf,
  gamesIn,
  gamesLeft,
  isInProgress,
  type League,
  type LeagueGame,
  losesGame,
} from './league';
import { isWinning, rankingOf } from './ranking';
import { leagueInfoOf } from './records';

type Listener = (league: League, entry: Entry, isCounted: boolean) => void;
const listeners = new Set<Listener>();

/**
 * Calls the listener when a game of an entry is over, and when its player leaves it early. `isCounted` is true
 * only if a score was saved.
 */
export function onEntryChange(listener: Listener): void {
  listeners.add(listener);
}

const templates = new WeakMap<League, Template>();

/** Returns the league's own battle template, so that its players are matched only with each other. */
export function leagueTemplateOf(league: League): Template {
  const known = templates.get(league);
  if (known) {
    return known;
  }
  const { id, kind } = league;
  const template: Template = {
    id,
    gameId: 303,
    gameName: 'Express',
    players: 2,
    fee: 0,
    bonusAllowed: 0,
    prizes: [],
    currency: kind.currency,
    rules: { mode: 'turns', turns: kind.turns },
    league: sideOf(league),
  };
  templates.set(league, template);
  return template;
}

function notifyListeners(...change: Parameters<Listener>): void {
  for (const listener of listeners) {
    listener(...change);
  }
}

const isRunning = ({ endedAt }: LeagueGame) => endedAt === Number.POSITIVE_INFINITY;
const isPlaying = (game: LeagueGame) => isRunning(game) && !game.leavingPenalty;

export const hasRunningGames = ({ entries }: League): boolean =>
  entries.some(({ games }) => games.some(isRunning));

function sideOf(league: League): LeagueHooks {
  const entryOf = ({ joinedIds }: BattleLeague, userId: number) =>
    league.entries.find(({ joinedId }) => joinedId === joinedIds[userId]);
  const startedGames = new Map<string, { seats: Seat[]; side: BattleLeague }>();
  return {
    info: () => leagueInfoOf(league),
    matchesOf(userId) {
      const playing = entriesOf(league, userId).find(({ games }) => games.some(isPlaying));
      const entry = playing ?? currentEntry(league, userId);
      // While the player searches for opponents, the coming game is already subtracted.
      const matchesLeft = Math.max(0, gamesLeft(league, entry) - (playing ? 0 : 1));
      return { matchesLeft, totalMatches: entry ? gamesIn(league, entry) : league.kind.games };
    },
    begin(battleId, seats) {
      const side: BattleLeague = {
        tournamentId: league.id,
        joinedIds: {},
        losingGames: [],
        isInProgress: () => isInProgress(league),
        isWinning: (score) => isWinning(league, score),
        left(userId) {
          const entry = entryOf(side, userId);
          const game = entry?.games.find((played) => played.battleId === battleId);
          if (entry && game) {
            game.leavingPenalty = side.losingGames.includes(userId) ? 'game' : 'points';
            notifyListeners(league, entry, false);
          }
        },
      };
      startedGames.set(battleId, { seats, side });
      for (const { userId } of seats) {
        const entry = currentEntry(league, userId);
        if (entry) {
          entry.games.push({ battleId, score: 0, endedAt: Number.POSITIVE_INFINITY, players: [] });
          side.joinedIds[userId] = entry.joinedId;
          if (losesGame(league, entry)) {
            side.losingGames.push(userId);
          }
        }
      }
      return side;
    },
    over(battleId, standings) {
      const game = startedGames.get(battleId);
      if (!game) {
        return;
      }
      startedGames.delete(battleId);
      const { seats, side } = game;
      const players = standings.map((standing) => {
        const { userId, rank } = standing;
        const seat = seats.find((taken) => taken.userId === userId);
        return {
          userId,
          name: seat?.name ?? '',
          avatar: seat?.avatar ?? avatarOf({ userId, picture: '' }),
          rank,
          score: standing.score + leaguePoints(side, standing),
          joinedId: side.joinedIds[userId] ?? '',
        };
      });
      for (const standing of standings) {
        const entry = entryOf(side, standing.userId);
        if (entry) {
          const isCounted = standing.outcome !== 'cancelled' && !standing.searchesAgain;
          if (isCounted) {
            saveResult(league, entry, battleId, players);
          } else {
            entry.games = entry.games.filter((game) => game.battleId !== battleId);
          }
          notifyListeners(league, entry, isCounted);
        }
      }
    },
  };
}

function saveResult(
  league: League,
  entry: Entry,
  battleId: string,
  players: LeagueGame['players'],
): void {
  const game = entry.games.find((played) => played.battleId === battleId);
  if (game) {
    entry.previousRank =
      rankingOf(league).find(({ joinedId }) => joinedId === entry.joinedId)?.rank ?? 0;
    const score = players.find(({ joinedId }) => joinedId === entry.joinedId)?.score ?? 0;
    Object.assign(game, { score, endedAt: now(), players } satisfies Omit<LeagueGame, 'battleId'>);
  }
}
