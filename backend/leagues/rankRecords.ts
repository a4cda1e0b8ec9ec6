/*
 * Turns the ranking and the games of a league into the records that the app displays: rows of the
 * ranking, the state of an entry's games and the score tables of finished games. Ranks and best
 * games come from `ranking`, so they are computed anew for each call and depend on the current
 * time. Real and simulated players are stored differently, but both end up in `scoreTable`.
 */
import type { PlayerRank } from '@app/protocol/lobby/lobbySchema';
import { USER_GAME_RESULT_TYPE as RESULT } from '@app/protocol/lobby/vocabulary';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import type { Draft } from '@device/network/protobuf';
import { now } from '../clock';
import { avatarOf } from '../lobby/avatars';
import { type Entry, gamesIn, type League, type LeagueGame } from './league';
import { bestBy, type Ranked, rankingOf } from './ranking';

/** Number of ranks that are shown around an entry, including the entry itself. */
const ROWS_AROUND = 3;

/**
 * A previous rank of 0 means that there is none, so the current rank is sent and the app sees no
 * change.
 */
export function playerRank(row: Ranked): Draft<PlayerRank> {
  const { joinedId, userId, rank, previousRank, score, prize, name, number } = row;
  return {
    userJoinedId: joinedId,
    userId: String(userId),
    rank,
    previousRank: previousRank || rank,
    score,
    winningAmount: prize,
    isInWinningZone: prize > 0,
    userMeta: { name, img: avatarOf(row), joinCount: number },
  };
}

export function ranksAround(league: League, joinedId: string): Draft<PlayerRank>[] {
  const rows = rankingOf(league);
  const own = rows.findIndex((row) => row.joinedId === joinedId);
  // An entry has no row until one of its games is over.
  if (own < 0) {
    return [];
  }
  // Puts the entry in the middle where possible. Among 10 rows, index 4 gives rows 3 to 5, index 0
  // gives 0 to 2, and index 9 gives 7 to 9. With fewer than three rows all are shown.
  const first = Math.max(0, Math.min(own - 1, rows.length - ROWS_AROUND));
  return rows.slice(first, first + ROWS_AROUND).map(playerRank);
}

/** The games of a real player's entry, as the app shows them after each game. */
export function gamesOfEntry(league: League, entry: Entry) {
  const { games } = entry;
  const best = bestBy(games, now());
  return Array.from({ length: league.kind.games }, (_, index) => {
    const game = games[index];
    if (game && game.endedAt <= now()) {
      const { score } = game;
      return { type: RESULT.GAME_PLAYED, text: `${score} pts`, score, bestScore: game === best };
    }
    // Penalties reduce `gamesIn`. If it is 2 in a league of three games, the last place shows the
    // penalty.
    return index < gamesIn(league, entry)
      ? { type: RESULT.YET_TO_PLAY, text: 'To play' }
      : { type: RESULT.PENALTY, text: 'Penalty' };
  });
}

/** Returns the games of any entry, also of simulated players, or undefined if the league has no such entry. */
export function gameHistory(league: League, joinedId: string) {
  // The row is missing before the first finished game. The history is then returned without rank
  // and score.
  const row = rankingOf(league).find((ranked) => ranked.joinedId === joinedId);
  const entry = league.entries.find((own) => own.joinedId === joinedId);
  const owner = entry
    ? { userId: entry.account.userId, name: entry.account.displayName }
    : league.simulatedPlayers.entries.find((other) => other.joinedId === joinedId);
  return (
    owner && {
      leaderboardInfo: {
        userBestPerformance: {
          userId: String(owner.userId),
          userMeta: { name: owner.name },
          ...(row && {
            rank: row.rank,
            previousRank: entry ? entry.previousRank : row.rank,
            score: row.score,
          }),
        },
      },
      gameResults: entry
        ? gamesOfEntry(league, entry).map(({ type }, index) => ({
            type,
            ...(type === RESULT.GAME_PLAYED && {
              gameResult: scoreTable(entry.games[index]?.players ?? []),
            }),
          }))
        : gamesOfSimulatedPlayer(league, joinedId),
    }
  );
}

function gamesOfSimulatedPlayer({ simulatedPlayers, kind }: League, joinedId: string) {
  const own = simulatedPlayers.entries.find((other) => other.joinedId === joinedId);
  // Later games stay hidden until their time has come, as if the player were still playing them.
  const played = own?.games.filter(({ endedAt }) => endedAt <= now()) ?? [];
  return Array.from({ length: kind.games }, (_, index) => {
    const game = played[index];
    // `opponent` is an index into the simulated entries, not an id.
    const opponent = game && simulatedPlayers.entries[game.opponent];
    if (!own || !game || !opponent) {
      return { type: RESULT.YET_TO_PLAY };
    }
    // The higher score gets rank 1. With 80 to 80 both get it, which `scoreTable` reads as a draw.
    const sides = [
      { ...own, score: game.score },
      { ...opponent, score: game.opponentScore },
    ].map(({ userId, name, score, joinedId: id }) => ({
      userId,
      name,
      rank: score === Math.max(game.score, game.opponentScore) ? 1 : 2,
      score,
      joinedId: id,
      avatar: avatarOf({ userId, picture: '' }),
    }));
    return { type: RESULT.GAME_PLAYED, gameResult: scoreTable(sides) };
  });
}

/**
 * Derives the outcome from the ranks alone: 1 and 2 are a win and a loss, 1 and 1 a tie for both.
 */
function scoreTable(players: LeagueGame['players']) {
  const isDrawn = players.filter(({ rank }) => rank === 1).length > 1;
  const { WIN, LOST, TIE } = BATTLE_RESULT_TYPE;
  return players.map(({ name, avatar, rank, score, userId, joinedId }) => ({
    name,
    img: avatar,
    score,
    userId: String(userId),
    userJoinedId: joinedId,
    position: rank,
    winType: rank > 1 ? LOST : isDrawn ? TIE : WIN,
  }));
}
