/*
 * Books deposits and withdrawals in the wallet for the signed-in player. Both routes share `move`,
 * which checks the request, converts rupees to paisa and lets the route's callback decide which
 * balance changes and by what sign.
 */
import type { Context, Hono } from 'hono';
import { accepted, refuse } from './envelope';
import { type SignedIn, signedIn } from './sessions';
import { type Amounts, book, paisa } from './wallet';

/** In paisa. */
const SMALLEST = 1_00;
const LARGEST = 100_000_00;

/**
 * Stands in for the payment services: whatever is asked for is paid at once. The call brings an id,
 * under which it counts once.
 */
async function move(
  context: Context<SignedIn>,
  reason: 'deposit' | 'withdrawal',
  amountsFor: (amount: number) => Amounts,
): Promise<Response> {
  const { id, amount } = await context.req.json().catch(() => ({}));
  const asked = paisa(Number(amount));
  // The range is tested in the positive and then negated, so that NaN, for which both comparisons
  // are false, is refused too.
  if (typeof id !== 'string' || !id || !(asked >= SMALLEST && asked <= LARGEST)) {
    return refuse(context, { code: 400, message: 'Please enter an amount from ₹1 to ₹1,00,000' });
  }
  const { userId } = context.get('account');
  // The key contains reason and player, so two players, or a deposit and a withdrawal, can use the
  // same id without clashing.
  if (book(`${reason}:${userId}:${id}`, userId, reason, amountsFor(asked)) === 'refused') {
    return refuse(context, { code: 400, message: 'Your winnings are lower than this' });
  }
  return context.json(accepted({ amount: asked / 100 }));
}

export function moneyRoutes(app: Hono): void {
  app.post('/api/money/deposit', signedIn, (context) =>
    move(context, 'deposit', (deposit) => ({ deposit })),
  );
  app.post('/api/money/withdrawal', signedIn, (context) =>
    move(context, 'withdrawal', (amount) => ({ winnings: -amount })),
  );
}
