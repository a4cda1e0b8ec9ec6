import type { Hono } from 'hono';
import { accepted } from './envelope';
import { gamesOf } from './lobby/history';
import { signedIn } from './sessions';
import { rewardFor } from './table/ending';
import { addTransaction, amountsOf, paisa, rupees } from './wallet';

const BATTLE = /^CG_(\w+)$/;

/** Moves a prize from the winnings to the deposits, once, and adds the credits that were offered. */
function reinvest(userId: number, battleId: string | undefined): boolean {
  const game = gamesOf(userId).find((played) => played.battleId === battleId);
  const { winnings: prize = 0 } = amountsOf(game?.prizeKey);
  if (!game?.template.fee || prize <= 0) {
    return false;
  }
  const credits = paisa(rewardFor(rupees(prize)));
  const amounts = { winnings: -prize, deposit: prize, credits };
  // Whoever asks again has lost the first answer. Winnings that are spent can't be moved any more.
  return (
    addTransaction(`reinvest:${battleId}:${userId}`, userId, 'reinvest', amounts) !== 'refused'
  );
}

export function reinvestmentRoutes(app: Hono): void {
  app.post('/bfm/api/rara/reinvest', signedIn, async (context) => {
    const { tId } = await context.req.json().catch(() => ({}));
    const [, battleId] = BATTLE.exec(String(tId)) ?? [];
    return context.json(accepted({ done: reinvest(context.get('account').userId, battleId) }));
  });
}
