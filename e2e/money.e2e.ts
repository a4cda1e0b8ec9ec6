/**
 * Plays random rounds with random wallets and prizes, and compares the sums on the screen with the
 * backend's books. `SEED` and `ROUNDS` choose the rounds.
 */
import { accountOf } from '../backend/accounts';
import { priceFor } from '../backend/lobby/entryFee';
import { templatesFor } from '../backend/lobby/templates';
import { type RandomInteger, seededRandom } from '../backend/table/dice';
import { balance, transactionsOf } from '../backend/wallet';
import { cancelSearch, eventually, leaveTable, makeGamesShort } from './game';
import type { EndToEndTest } from './run';
import {
  failWith,
  openPhone,
  pressTopmost,
  readSettledTexts,
  readTexts,
  startApp,
  WALK_TIMEOUT_MS,
} from './screens';
import { type Player, type TestEnvironment, TIMEOUT_MS } from './testEnvironment';
import { trackReplies } from './traffic';

/** Time in which the screen has to show a new balance, including slow replies. */
const UPDATE_MS = 15_000;

/**
 * Balances in rupees: deposit, winnings, bonus and discount credits. Most are enough for one game,
 * but not for two.
 */
const WALLETS = [
  [7.5, 0, 2, 0],
  [15, 0.1, 0, 0],
  [28, 0, 0, 0],
  [0.1, 24.9, 0.75, 3],
  [45, 0, 0, 5],
  [60.35, 1.15, 3.3, 120],
  [110, 12.05, 40, 2.5],
] as const;

const ENDINGS = ['won', 'lost', 'tied', 'opponentsLeft'] as const;
const OTHER_ENDS = ['cancelled', 'left', 'searchCancelled', 'nobody'] as const;
type End = (typeof ENDINGS | typeof OTHER_ENDS)[number];

/** Number of times that a player presses Play in each round. */
const PRESSES = 3;

const CLOSING = ['Close dialog', 'Close', 'Go to Lobby', 'Go to lobby', 'Okay', 'OK', 'Exit'];

const cheapTemplates = templatesFor(undefined).filter(
  ({ contest, fee }) => !contest && fee > 0 && fee <= 100,
);

class MoneyCheck {
  readonly problems: string[] = [];
  private readonly userId: number;
  private readonly awaitReplies: () => Promise<void>;
  /** Describes the current round in the messages. */
  private round = '';

  constructor(
    private readonly environment: TestEnvironment,
    private readonly player: Player,
    private readonly mobile: string,
    private readonly random: RandomInteger,
  ) {
    this.userId = accountOf(mobile).userId;
    this.awaitReplies = trackReplies(player.context);
  }

  private pick<Thing>(things: readonly Thing[]): Thing {
    return things[this.random(things.length)] as Thing;
  }

  private report(problem: string): void {
    this.problems.push(`${this.round}: ${problem}`);
  }

  private get total(): string {
    const { deposit, winnings, bonus } = balance(this.userId);
    return ((deposit + winnings + bonus) / 100).toFixed(2);
  }

  /** Closes results and dialogs until the lobby is on top. */
  private async returnToLobby(): Promise<void> {
    await eventually(async () => {
      const texts = await readTexts(this.player);
      if (texts.includes('All Battles')) {
        return;
      }
      const button = CLOSING.find((name) => texts.includes(name));
      if (button) {
        await pressTopmost(this.player, button);
      }
      throw new Error(`The lobby does not appear: ${texts}`);
    });
  }

  /** Waits until the screen shows a sum, and reports the fault if it doesn't. */
  private async expectSum(sum: string): Promise<void> {
    const end = Date.now() + UPDATE_MS;
    while (true) {
      const texts = (await readTexts(this.player)).map((text) => text.replace(/,(?=\d)/g, ''));
      if (texts.includes(sum)) {
        return;
      }
      if (Date.now() > end) {
        const sums = texts.filter((text) => text.includes('₹'));
        this.report(`the screen does not show ${sum}, but ${sums.slice(0, 5).join(', ')}`);
        return;
      }
      await this.player.page.waitForTimeout(250);
    }
  }

  private async expectBalance(): Promise<void> {
    await this.expectSum(`Add Cash, ₹${this.total}`);
  }

  /** Starts the app again, because it can't know what the test has changed. */
  private async restart(): Promise<void> {
    await startApp(this.player);
    // The number of online players shows that the lobby connection is open.
    await this.player.see(/\d Online/);
    await this.expectBalance();
  }

  /** Gives the player another wallet and the battles other prizes, as if time had passed. */
  private async changeMoney(): Promise<void> {
    for (const template of cheapTemplates) {
      template.prizes = template.prizes.map(
        (_, index) => (index ? 0.1 : 0) + this.random(template.fee * 180) / 100,
      );
    }
    const held = balance(this.userId);
    const [deposit, prize, bonus, credits] = this.pick(WALLETS);
    await this.environment.control('money', {
      mobile: this.mobile,
      deposit: deposit - held.deposit / 100,
      prize: prize - held.winnings / 100,
      bonus: bonus - held.bonus / 100,
      credits: credits - held.credits / 100,
    });
    await this.restart();
  }

  /**
   * Presses Play for one of the battles on the screen, at first for one that the player can pay.
   * Checks the sums in the dialogs, and returns whether a search has started.
   */
  private async pressPlay(isFirst: boolean): Promise<boolean> {
    await readSettledTexts(this.player);
    // With slow replies, the new balance may arrive later than all texts.
    await this.awaitReplies();
    const texts = await readTexts(this.player);
    const offered = cheapTemplates.filter(({ fee }) => texts.includes(`Play for ₹${fee}`));
    if (offered.length === 0) {
      await this.returnToLobby();
      return false;
    }
    const affordable = offered.filter((offer) => priceFor(offer, this.userId).missing === 0);
    const template = this.pick(isFirst && affordable.length > 0 ? affordable : offered);
    const { missing, credits } = priceFor(template, this.userId);
    this.round += `, Play for ₹${template.fee} with ₹${this.total}`;
    await pressTopmost(this.player, `Play for ₹${template.fee}`);
    const { page } = this.player;
    const add = page.getByText(/^Add ₹/).filter({ visible: true });
    const confirmation = page.getByText('Confirm Payment').filter({ visible: true });
    const search = page.getByText(/^Matching\.\.\.$|^Waiting for opponent/);
    try {
      await add
        .or(confirmation)
        .or(search)
        .first()
        .waitFor({ timeout: TIMEOUT_MS / 2 });
    } catch {
      this.report(missing > 0 ? 'no question for a deposit' : 'no search');
      return false;
    }
    if (await add.count()) {
      const expected = missing > 0 ? `Add ₹${Math.ceil(missing / 100)}` : 'a search';
      const shown = await add.last().innerText();
      if (shown !== expected) {
        this.report(`"${shown}" instead of ${expected}`);
      }
      await pressTopmost(this.player, 'Close dialog');
      return false;
    }
    if (missing > 0) {
      this.report(`a search starts, although ₹${missing / 100} are missing`);
      return false;
    }
    if (await confirmation.count()) {
      await this.expectSum(`₹${credits / 100} Saved! with Discount Credits`);
      await this.player.press('Play Now');
    }
    return true;
  }

  /** Ends the search or game. After a played game, its result is on the screen. */
  private async finish(event: End): Promise<void> {
    const { environment, mobile, player } = this;
    if (event === 'searchCancelled') {
      await player.see('Matching...');
      await cancelSearch(player);
      return;
    }
    if (event === 'nobody') {
      await player.see('Matching...');
      await environment.control('endSearch', { mobile, outcome: 'nobody' });
      await player.see('No players found');
      return;
    }
    await player.find('Emojis').waitFor();
    if (event === 'left') {
      await leaveTable(player);
      return;
    }
    const count = transactionsOf(this.userId).length;
    await environment.control('endGame', { mobile, outcome: event });
    if (event === 'cancelled') {
      return;
    }
    await player.find('Score').waitFor();
    const prize = transactionsOf(this.userId)
      .slice(count)
      .find(({ reason }) => reason === 'prize');
    const won = (prize?.amounts.winnings ?? 0) / 100;
    if (won) {
      await this.expectSum(`₹${won}`);
    }
  }

  /** Lets a league of the player end while the lobby is open: with a prize, or with a refund. */
  private async endLeague(): Promise<void> {
    const { environment, mobile, player } = this;
    const isCancelled = this.random(2) === 0;
    this.round += isCancelled ? ', a league is cancelled' : ', a prize in a league';
    await environment.control('money', { mobile, deposit: 30 });
    const { id } = await environment.control<{ id: number }>('league', {
      state: 'LEADERBOARD_STARTED',
      prizes: [{ from: 1, to: 1, amount: this.pick([20, 60, 250]) }],
    });
    await environment.control('leagueEntry', { id, mobile, scores: [900] });
    await this.restart();
    if (isCancelled) {
      await environment.control('league', { id, state: 'LEADERBOARD_CANCELED' });
    } else {
      await environment.control('league', { id, state: 'SETTLEMENT_ENDED' });
      await player.see('Congratulations! You Won');
    }
    await this.returnToLobby();
    await this.expectBalance();
  }

  async playRound(number: number): Promise<void> {
    this.round = `Round ${number}`;
    await this.returnToLobby();
    await this.changeMoney();
    if (number % 2 === 0) {
      await this.endLeague();
    }
    for (let press = 1; press <= PRESSES; press += 1) {
      const end = this.pick(press < PRESSES ? ENDINGS : OTHER_ENDS);
      const hasComputers = end !== 'nobody' && end !== 'searchCancelled';
      await this.environment.control('matchmaking', { computersAfter: hasComputers ? 300 : null });
      if (await this.pressPlay(press === 1)) {
        this.round += `, ${end}`;
        await this.finish(end);
      }
    }
    await this.returnToLobby();
    await this.expectBalance();
  }
}

async function checkMoney(
  environment: TestEnvironment,
  seed: number,
  rounds: number,
  roundTripMs: number,
): Promise<void> {
  const mobile = '9000000620';
  await makeGamesShort(environment, 3);
  const player = await openPhone(environment, mobile);
  await startApp(player);
  player.network.delay(roundTripMs);
  const check = new MoneyCheck(environment, player, mobile, seededRandom(String(seed)));
  for (let round = 1; round <= rounds; round += 1) {
    await check.playRound(round);
  }
  failWith(check.problems);
}

const { LONG, SEED = 1, ROUNDS = LONG ? 30 : 2 } = process.env;

export const tests: EndToEndTest[] = Array.from({ length: LONG ? 8 : 2 }, (_, index) => {
  const seed = Number(SEED) + index;
  const roundTripMs = seed % 2 === 0 ? 1000 : 0;
  return {
    name: `all sums on the screen agree with the books, with replies after ${roundTripMs} ms (seed ${seed})`,
    timeoutMs: LONG ? 3 * WALK_TIMEOUT_MS : WALK_TIMEOUT_MS,
    run: (environment) => checkMoney(environment, seed, Number(ROUNDS), roundTripMs),
  };
});
