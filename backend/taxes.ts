import type { Hono } from 'hono';
import { inIndia, now } from './clock';
import { accepted } from './envelope';
import { signedIn } from './sessions';
import { rupees, transactionsOf } from './wallet';

/**
 * Tax on the net winnings of a financial year: withdrawals minus deposits and the balance at its
 * beginning.
 */
const TAX_RATE = 0.3;
const APRIL = 3;

/** Returns the calendar year in which the financial year of `time` began. */
function startOfYear(time: number): number {
  const date = inIndia(time);
  return date.getUTCFullYear() - (date.getUTCMonth() < APRIL ? 1 : 0);
}

/**
 * Calculates the tax of the current financial year from the player's transactions. Returns all
 * amounts in rupees.
 */
function taxFields(userId: number) {
  const year = startOfYear(now());
  let [withdrawn, deposited, startBalance] = [0, 0, 0];
  for (const { at, reason, amounts } of transactionsOf(userId)) {
    const { deposit = 0, winnings = 0, bonus = 0 } = amounts;
    if (startOfYear(at) < year) {
      startBalance += deposit + winnings + bonus;
    } else if (reason === 'withdrawal') {
      withdrawn -= deposit + winnings;
    } else if (reason === 'deposit' || reason === 'welcome') {
      deposited += deposit;
    }
  }
  const net = Math.max(0, withdrawn - deposited - startBalance);
  const tax = Math.round(net * TAX_RATE);
  return {
    wrt: rupees(withdrawn),
    art: rupees(deposited + startBalance),
    st_year_blnc: rupees(startBalance),
    nw: rupees(net),
    fin_year: { from: year, to: year + 1 },
    tds_nw: rupees(tax),
    tds_deducted: 0,
    is_nw_tds: false,
    tds_final: rupees(tax),
  };
}

export function taxRoutes(app: Hono): void {
  app.on('GET', ['/bfm/tds/user/current', '/bfm/tds/info/:id'], signedIn, (context) =>
    context.json(accepted(taxFields(context.get('account').userId))),
  );
  app.get('/api/tds-liability/block-status', signedIn, (context) =>
    context.json(accepted({ blocked: false })),
  );
}
