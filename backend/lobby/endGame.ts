/*
 * Registers a control that ends a player's game on demand through the match's own methods: the
 * opponents leave, the match is cancelled, or it finishes with preset scores. The player and the
 * outcome are checked first, so a wrong argument leaves the match as it was.
 */
import type { EndPlayerInfo } from '@app/protocol/table/tableSchema';
import type { Draft } from '@device/network/protobuf';
import { accountOf } from '../accounts';
import { onControl } from '../control';
import { gameOf } from './matchmaking';

/** Final scores by rank. In a tie the first two players have the same score. */
const SCORES = [112, 97, 81, 46];
const TIED = [112, 112, 81, 46];
const OUTCOMES = ['won', 'lost', 'tied', 'cancelled', 'opponentsLeft'];

const HELP = `{mobile, outcome, details}: ends this player's game at once: "won", "lost", "tied",
"cancelled" or "opponentsLeft". The details replace fields of the result that the player's app receives:
{gameEndSubType: 1} if the opponent's connection was lost for good, 2 for the player's own;
{resultType: 7} for a serious violation of fair play, 8 for a minor one; {bonusPoints: -5}.`;

onControl('endGame', HELP, ({ mobile, outcome = 'won', details }) => {
  const { userId } = accountOf(mobile);
  const match = gameOf(userId)?.table.match;
  const own = match?.playerOf(userId);
  if (!match || !own) {
    throw new Error(`Player ${mobile} is not in a game`);
  }
  if (!OUTCOMES.includes(String(outcome))) {
    throw new Error(`Unknown outcome: ${outcome}`);
  }
  // Stored before the match is ended below, so the details are in place by then. They are keyed by
  // user and cover only this player.
  match.battle.endDetails = { [userId]: (details ?? {}) as Draft<EndPlayerInfo> };
  const others = match.players.filter((player) => player !== own);
  if (outcome === 'opponentsLeft') {
    for (const other of others) {
      match.leave(other.userId);
    }
  } else if (outcome === 'cancelled') {
    match.cancel();
  } else {
    // The order is the ranking: after "lost" in a game for four, the others get 112, 97 and 81,
    // and this player 46.
    const ranking = outcome === 'lost' ? [...others, own] : [own, ...others];
    for (const [index, player] of ranking.entries()) {
      player.score = (outcome === 'tied' ? TIED : SCORES)[index] ?? 0;
    }
    match.finish('Time is over');
  }
  return { battleId: match.battle.battleId };
});
