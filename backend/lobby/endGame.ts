import type { EndPlayerInfo } from '@app/protocol/table/tableSchema';
import type { Draft } from '@device/network/protobuf';
import { accountOf } from '../accounts';
import { onControl } from '../control';
import { gameOf } from './matchmaking';

/** From the first place down; two share the first one in a tie. */
const SCORES = [112, 97, 81, 46];
const TIED = [112, 112, 81, 46];
const OUTCOMES = ['won', 'lost', 'tied', 'cancelled', 'opponentsLeft'];

const HELP = `{mobile, outcome, details}: ends this player's game at once: "won", "lost", "tied",
"cancelled" or "opponentsLeft". The details are fields of the player's own end record that the app
is told as they are: {gameEndSubType: 1} when the opponent's line was gone for good, 2 for his own,
{resultType: 7} when he has broken the rules of fair play badly, 8 for less, {bonusPoints: -5}.`;

onControl('endGame', HELP, ({ mobile, outcome = 'won', details }) => {
  const { userId } = accountOf(mobile);
  const match = gameOf(userId)?.table.match;
  const own = match?.playerOf(userId);
  if (!match || !own) {
    throw new Error(`${mobile} is in no game`);
  }
  if (!OUTCOMES.includes(String(outcome))) {
    throw new Error(`No such outcome: ${outcome}`);
  }
  match.battle.endDetails = { [userId]: (details ?? {}) as Draft<EndPlayerInfo> };
  const others = match.players.filter((player) => player !== own);
  if (outcome === 'opponentsLeft') {
    for (const other of others) {
      match.leave(other.userId);
    }
  } else if (outcome === 'cancelled') {
    match.cancel();
  } else {
    const places = outcome === 'lost' ? [...others, own] : [own, ...others];
    for (const [place, player] of places.entries()) {
      player.score = (outcome === 'tied' ? TIED : SCORES)[place] ?? 0;
    }
    match.finish('Time is over');
  }
  return { battleId: match.battle.battleId };
});
