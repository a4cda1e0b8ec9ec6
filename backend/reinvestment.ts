import type { Hono } from 'hono';
import { accepted } from './envelope';
import { gamesOf } from './lobby/history';
import { signedIn } from './sessions';
import { rewardFor } from './table/ending';
import { addTransaction, amountsOf, paisa, rupees } from './wallet';

const TABLE_ID = /^CG_(\w+)$/;

/** Moves the prize of a game from winnings to deposits, and adds the credits offered for it. */
function reinvest(userId: number, battleId: string | undefined): boolean {
  const game = gamesOf(userId).find((played) => played.battleId === battleId);
  const { winnings: prize = 0 } = amountsOf(game?.prizeKey);
  if (!game?.template.fee || prize <= 0) {
    return false;
  }
  const credits = paisa(rewardFor(rupees(prize)));
  const amounts = { winnings: -prize, deposit: prize, credits };
  // A repeated request changes nothing, but also succeeds, because the reply to the first may be
  // lost. The transaction is only refused if the winnings have been spent.
  return (
    addTransaction(`reinvest:${battleId}:${userId}`, userId, 'reinvest', amounts) !== 'refused'
  );
}

export function reinvestmentRoutes(app: Hono): void {
  app.post('/bfm/api/rara/reinvest', signedIn, async (context) => {
    const { tId } = await context.req.json().catch(() => ({}));
    const [, battleId] = TABLE_ID.exec(String(tId)) ?? [];
    return context.json(accepted({ done: reinvest(context.get('account').userId, battleId) }));
  });
}
