/*
 * Fills a new account with simulated battles, a few leagues and other wallet transactions, all
 * dated back from the present. For each game the fee is booked first, then the prize, and the game
 * is stored with the keys of both, by which its amounts can be looked up in the wallet later.
 * Ranks and the choice of templates follow fixed cycles, so the course of the history hardly
 * depends on when it is created.
 */
import { type Account, openAccount } from './accounts';
import { now } from './clock';
import { avatarOf, computerSeats } from './lobby/avatars';
import { payEntry } from './lobby/entryFee';
import { addPastGame } from './lobby/history';
import { findTemplate, type Template, templatesFor } from './lobby/templates';
import { seededRandom } from './table/dice';
import { addTransaction, type Currency, paisa, payPrize } from './wallet';

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
const GAMES = 27;
/**
 * The 7 extra minutes make successive games start at slightly different times of day.
 */
const GAME_INTERVAL_MS = 3 * DAY_MS + 7 * MINUTE_MS;

/** Ranks of the player in successive games, repeated from the beginning. */
const RANKS = [2, 1, 2, 1, 1, 2, 2, 1, 2];
/** A league is added after every tenth game. */
const LEAGUE_EVERY = 10;

/**
 * Opens an account with several months of games. Fees and prizes go through the wallet like those
 * of real games, so that balances, transactions and statistics agree.
 */
export function openAccountWithHistory(mobile: string, appType: string | undefined): Account {
  // One interval more than there are games, so the account is older than its first game: about 84
  // days against 79.
  const account = openAccount(mobile, { since: now() - (GAMES + 1) * GAME_INTERVAL_MS });
  const templates = templatesFor(appType).filter(({ fee }) => fee <= 100);
  for (let game = 0; game < GAMES; game += 1) {
    const template = templates[game % templates.length];
    // The last game (26) starts one interval less two days ago, which is about a day before now.
    // Without the two days it would be three days old.
    const startedAt = now() - (GAMES - game) * GAME_INTERVAL_MS + 2 * DAY_MS;
    if (template) {
      addBattle(account, template, startedAt, RANKS[game % RANKS.length] ?? 1);
    }
    // With 27 games this holds for game 9 and game 19. The league starts 90 minutes after the
    // battle, which takes 8, so they neither overlap nor share a `battleId`.
    if (template && game % LEAGUE_EVERY === LEAGUE_EVERY - 1) {
      addLeague(account, template.currency, startedAt + 90 * MINUTE_MS);
    }
  }
  // The age is part of the transaction key because reasons repeat: there are two deposits and two
  // cashbacks.
  for (const [key, ago, amounts] of otherTransactions(templates[0])) {
    addTransaction(
      `${key}:${account.userId}:${ago}`,
      account.userId,
      key,
      amounts,
      now() - ago * DAY_MS,
    );
  }
  return account;
}

/** Other transactions of these months: reason, age in days, and amounts in paisa. */
function otherTransactions(template: Template | undefined) {
  // The first template's currency decides: where battles are played for credits, there is no money
  // to deposit or withdraw.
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

function addBattle(account: Account, template: Template, startedAt: number, rank: number): void {
  const { userId, displayName: name } = account;
  const seats = [{ userId, name, avatar: avatarOf(account) }];
  // Seeding by the start time ties the computer players to the game: the same start gives the same
  // random sequence.
  const computerPlayers = computerSeats(
    template.players - 1,
    seats,
    seededRandom(String(startedAt)),
  );
  addToHistory(account, { template, startedAt, rank, seats: [...seats, ...computerPlayers] });
}

/** Leagues are played by the rules of a battle (`rulesOf`), but have their own fee and prizes. */
const LEAGUES = {
  cash: { rulesOf: 5002, fee: 20, prizes: [60, 30] },
  credits: { rulesOf: 5101, fee: 0, prizes: [50, 10] },
};

function addLeague(account: Account, currency: Currency, startedAt: number): void {
  const { rulesOf, ...terms } = LEAGUES[currency];
  const rules = findTemplate(rulesOf);
  if (rules) {
    // `terms` has to follow `rules`, so that the league's fee and prizes replace those of the
    // battle.
    const template = { ...rules, ...terms, bonusAllowed: 0 };
    // Rank 2 earns 30 for a fee of 20 in cash, or 10 credits for no fee, so both leagues count as
    // won.
    addToHistory(account, { template, startedAt, rank: 2, seats: [], isLeague: true });
  }
}

type PastGame = Pick<
  Parameters<typeof addPastGame>[0],
  'template' | 'seats' | 'startedAt' | 'isLeague'
>;

function addToHistory({ userId }: Account, { rank, ...game }: PastGame & { rank: number }): void {
  const { template, startedAt } = game;
  // Minutes since 1970, cut to seven digits and moved into the range from 20,000,000 to
  // 29,999,999. Two games of a player that start in the same minute would get the same id, and so
  // the same wallet keys.
  const battleId = String(20_000_000 + (Math.floor(startedAt / MINUTE_MS) % 10_000_000));
  const endedAt = startedAt + 8 * MINUTE_MS;
  // Games without a fee get no key, and nothing is booked for them.
  const feeKey = template.fee > 0 ? `fee:past:${userId}:${battleId}` : undefined;
  if (feeKey) {
    payEntry(feeKey, userId, template, startedAt);
  }
  // Ranks start at 1 and the array at 0. A rank beyond the last prize wins nothing and counts as
  // lost.
  const prize = template.prizes[rank - 1] ?? 0;
  const prizeKey = prize > 0 ? `prize:past:${userId}:${battleId}` : undefined;
  if (prizeKey) {
    payPrize(prizeKey, userId, paisa(prize), template.currency, endedAt);
  }
  const outcome = prize > 0 ? 'won' : 'lost';
  // The score falls with the rank: 87 for the first, 78 for the second.
  const standings = [{ userId, outcome, rank, score: 96 - 9 * rank, prize } as const];
  addPastGame({ battleId, userId, ...game, standings, endedAt, feeKey, prizeKey });
}
