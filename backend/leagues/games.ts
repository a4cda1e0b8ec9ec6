import { now } from '../clock';
import { avatarOf } from '../lobby/avatars';
import type { LeagueSide, Template } from '../lobby/templates';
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
import { infoOf } from './records';

type Listener = (league: League, entry: Entry, isCounted: boolean) => void;
const listeners = new Set<Listener>();

/** Hears when a game of an entry is over, and before that when its player leaves it: nothing counts yet. */
export function onEntryChange(listener: Listener): void {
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

function tell(...news: Parameters<Listener>): void {
  for (const listener of listeners) {
    listener(...news);
  }
}

const isRunning = ({ endedAt }: LeagueGame) => endedAt === Number.POSITIVE_INFINITY;
const isPlaying = (game: LeagueGame) => isRunning(game) && !game.leftFor;

export const hasRunningGames = ({ entries }: League): boolean =>
  entries.some(({ games }) => games.some(isRunning));

function sideOf(league: League): LeagueSide {
  const entryOf = ({ joinedIds }: BattleLeague, userId: number) =>
    league.entries.find(({ joinedId }) => joinedId === joinedIds[userId]);
  const begun = new Map<string, { seats: Seat[]; side: BattleLeague }>();
  return {
    info: () => infoOf(league),
    matchesOf(userId) {
      const playing = entriesOf(league, userId).find(({ games }) => games.some(isPlaying));
      const entry = playing ?? currentEntry(league, userId);
      // The game that is searched for counts as begun.
      const matchesLeft = Math.max(0, gamesLeft(league, entry) - (playing ? 0 : 1));
      return { matchesLeft, totalMatches: entry ? gamesIn(league, entry) : league.kind.games };
    },
    begin(battleId, seats) {
      const side: BattleLeague = {
        tournamentId: league.id,
        joinedIds: {},
        losingGames: [],
        isPlayed: () => isInProgress(league),
        isWinning: (score) => isWinning(league, score),
        left(userId) {
          const entry = entryOf(side, userId);
          const game = entry?.games.find((played) => played.battleId === battleId);
          if (entry && game) {
            game.leftFor = side.losingGames.includes(userId) ? 'game' : 'points';
            tell(league, entry, false);
          }
        },
      };
      begun.set(battleId, { seats, side });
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
      const game = begun.get(battleId);
      if (!game) {
        return;
      }
      begun.delete(battleId);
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
            count(league, entry, battleId, players);
          } else {
            // It may be played again for nothing.
            entry.games = entry.games.filter((game) => game.battleId !== battleId);
          }
          tell(league, entry, isCounted);
        }
      }
    },
  };
}

function count(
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
