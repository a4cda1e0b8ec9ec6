import { type Account, openAccount } from './accounts';
import { now } from './clock';
import { avatarOf, computerSeats } from './lobby/avatars';
import { payEntry } from './lobby/entryFee';
import { addPastGame } from './lobby/history';
import { findTemplate, type Template, templatesFor } from './lobby/templates';
import { chanceOf } from './table/dice';
import { addTransaction, type Currency, paisa, payPrize } from './wallet';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const GAMES = 27;
/** Between two games; the last one was played today or yesterday. */
const PAUSE = 3 * DAY + 7 * MINUTE;

/** The player's places, over and over: somebody who wins a little less than half of his games. */
const RANKS = [2, 1, 2, 1, 1, 2, 2, 1, 2];
/** Every so many games a league was among them. */
const LEAGUE_EVERY = 10;

/**
 * An account as somebody has it who has played for some months: through the same books as every
 * other game, so that all his figures add up.
 */
export function openUsedAccount(mobile: string, appType: string | undefined): Account {
  const account = openAccount(mobile, { since: now() - (GAMES + 1) * PAUSE });
  const templates = templatesFor(appType).filter(({ fee }) => fee <= 100);
  for (let game = 0; game < GAMES; game += 1) {
    const template = templates[game % templates.length];
    const startedAt = now() - (GAMES - game) * PAUSE + 2 * DAY;
    if (template) {
      playOnce(account, template, startedAt, RANKS[game % RANKS.length] ?? 1);
    }
    if (template && game % LEAGUE_EVERY === LEAGUE_EVERY - 1) {
      playLeague(account, template.currency, startedAt + 90 * MINUTE);
    }
  }
  for (const [key, ago, amounts] of extras(templates[0])) {
    addTransaction(
      `${key}:${account.userId}:${ago}`,
      account.userId,
      key,
      amounts,
      now() - ago * DAY,
    );
  }
  return account;
}

/** What else moved money in these months: reason, how many days ago, paisa by pocket. */
function extras(template: Template | undefined) {
  return template?.currency === 'credits'
    ? []
    : ([
        ['deposit', 61, { deposit: 200_00 }],
        ['cashback', 60, { bonus: 10_00 }],
        ['withdrawal', 33, { winnings: -150_00 }],
        ['deposit', 12, { deposit: 100_00 }],
        ['cashback', 11, { bonus: 5_50 }],
      ] as const);
}

function playOnce(account: Account, template: Template, startedAt: number, rank: number): void {
  const { userId, displayName: name } = account;
  const seats = [{ userId, name, avatar: avatarOf(account) }];
  const company = computerSeats(template.players - 1, seats, chanceOf(String(startedAt)));
  finish(account, { template, startedAt, rank, seats: [...seats, ...company] });
}

/** By the rules of a known battle, with a fee and prizes of its own. */
const LEAGUES = {
  cash: { rulesOf: 5002, fee: 20, prizes: [60, 30] },
  credits: { rulesOf: 5101, fee: 0, prizes: [50, 10] },
};

function playLeague(account: Account, currency: Currency, startedAt: number): void {
  const { rulesOf, ...terms } = LEAGUES[currency];
  const rules = findTemplate(rulesOf);
  if (rules) {
    const template = { ...rules, ...terms, bonusAllowed: 0 };
    finish(account, { template, startedAt, rank: 2, seats: [], isLeague: true });
  }
}

type Past = Pick<
  Parameters<typeof addPastGame>[0],
  'template' | 'seats' | 'startedAt' | 'isLeague'
>;

function finish({ userId }: Account, { rank, ...game }: Past & { rank: number }): void {
  const { template, startedAt } = game;
  const battleId = String(20_000_000 + (Math.floor(startedAt / MINUTE) % 10_000_000));
  const endedAt = startedAt + 8 * MINUTE;
  const feeKey = template.fee > 0 ? `fee:past:${userId}:${battleId}` : undefined;
  if (feeKey) {
    payEntry(feeKey, userId, template, startedAt);
  }
  const prize = template.prizes[rank - 1] ?? 0;
  const prizeKey = prize > 0 ? `prize:past:${userId}:${battleId}` : undefined;
  if (prizeKey) {
    payPrize(prizeKey, userId, paisa(prize), template.currency, endedAt);
  }
  const outcome = prize > 0 ? 'won' : 'lost';
  const standings = [{ userId, outcome, rank, score: 96 - 9 * rank, prize } as const];
  addPastGame({ battleId, userId, ...game, standings, endedAt, feeKey, prizeKey });
}
