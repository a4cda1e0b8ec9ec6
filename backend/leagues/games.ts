import { now } from '../clock';
import { avatarOf } from '../lobby/avatars';
import type { LeagueSide, Template } from '../lobby/templates';
import type { Seat, Standing } from '../table';
import { leaguePoints } from '../table/ending';
import {
  currentEntry,
  type Entry,
  entriesOf,
  gamesLeft,
  type League,
  type LeagueGame,
} from './league';
import { rankingOf } from './ranking';
import { infoOf } from './records';

type Listener = (league: League, entry: Entry, isCounted: boolean) => void;
const listeners = new Set<Listener>();

/** Hears of the end of each entry's games. */
export function onGameOver(listener: Listener): void {
  listeners.add(listener);
}

const templates = new WeakMap<League, Template>();

/** One for each league, so that its players meet each other. */
export function templateOf(league: League): Template {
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

const isRunning = ({ outcome }: LeagueGame) => outcome === undefined;

export const hasRunningGames = ({ entries }: League): boolean =>
  entries.some(({ games }) => games.some(isRunning));

function sideOf(league: League): LeagueSide {
  const seatsOf = new Map<string, Seat[]>();
  const entryIn = (battleId: string, userId: number) =>
    league.entries.find(
      ({ account, games }) =>
        account.userId === userId && games.some((game) => game.battleId === battleId),
    );
  return {
    info: (host) => infoOf(league, host),
    matchesOf(userId) {
      const running = entriesOf(league, userId).find(({ games }) => games.some(isRunning));
      return {
        matchesLeft: running
          ? gamesLeft(league, running)
          : // The game that is searched for counts as begun.
            Math.max(0, gamesLeft(league, currentEntry(league, userId)) - 1),
        totalMatches: league.kind.games,
      };
    },
    begin(battleId, seats) {
      seatsOf.set(battleId, seats);
      const joinedIds: Record<number, string> = {};
      for (const { userId } of seats) {
        const entry = currentEntry(league, userId);
        if (entry) {
          entry.games.push({ battleId, score: 0, endedAt: Number.POSITIVE_INFINITY, players: [] });
          joinedIds[userId] = entry.joinedId;
        }
      }
      return { tournamentId: league.id, joinedIds };
    },
    over(battleId, standings) {
      const players = standings.map((standing) => {
        const { userId } = standing;
        const seat = seatsOf.get(battleId)?.find((taken) => taken.userId === userId);
        return {
          userId,
          name: seat?.name ?? '',
          avatar: seat?.avatar ?? avatarOf({ userId, picture: '' }),
          score: pointsOf(standing),
          joinedId: entryIn(battleId, userId)?.joinedId ?? '',
        };
      });
      seatsOf.delete(battleId);
      for (const standing of standings) {
        const entry = entryIn(battleId, standing.userId);
        if (entry) {
          const isCounted = standing.outcome !== 'cancelled' && !standing.searchesAgain;
          if (isCounted) {
            count(league, entry, battleId, standing, players);
          } else {
            // It may be played again for nothing.
            entry.games = entry.games.filter((game) => game.battleId !== battleId);
          }
          for (const listener of listeners) {
            listener(league, entry, isCounted);
          }
        }
      }
    },
  };
}

const pointsOf = ({ score, outcome }: Standing) => Math.max(0, score + leaguePoints(outcome));

function count(
  league: League,
  entry: Entry,
  battleId: string,
  standing: Standing,
  players: LeagueGame['players'],
): void {
  const game = entry.games.find((played) => played.battleId === battleId);
  if (game) {
    entry.previousRank =
      rankingOf(league).find(({ joinedId }) => joinedId === entry.joinedId)?.rank ?? 0;
    Object.assign(game, {
      outcome: standing.outcome === 'timedOut' ? 'penalty' : 'played',
      score: pointsOf(standing),
      endedAt: now(),
      players,
    } satisfies Omit<LeagueGame, 'battleId'>);
  }
}
