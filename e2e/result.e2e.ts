/*
 * Checks what the end of a game, or the attempt to join one, does to a player's money and account.
 * Each test opens the lobby with a mobile number of its own, acts through the page as the player,
 * and uses `environment.control` for what happens on the server. The wallet expectations list the
 * changes since the test began, so they grow from step to step; one without changes states that
 * nothing has been charged.
 */
import assert from 'node:assert/strict';
import { awaitTurn, expectAbsent, expectWalletChanges } from './game';
import type { EndToEndTest } from './run';
import type { Player, TestEnvironment } from './testEnvironment';

/**
 * Opens the lobby. Unlike `makeGamesShort`, keeps the games' usual end, with all its animations and
 * offers.
 */
async function lobby(environment: TestEnvironment, signedIn: string): Promise<Player> {
  await environment.control('matchmaking', { shortest: 300, computersAfter: 300 });
  const player = await environment.phone({ signedIn, knowsRules: true });
  await player.see('All Battles');
  return player;
}

const REINVEST = /\/reinvest$/;

export const tests: EndToEndTest[] = [
  {
    name: 'after a won game the prize can be moved to the game balance, but only once',
    async run(environment) {
      const mobile = '9000000221';
      const player = await lobby(environment, mobile);
      await player.press('Play for ₹100');
      await awaitTurn(player);
      // Starts to watch before the game ends, because these texts are shown only briefly and could
      // be gone by the time `endGame` has returned.
      await Promise.all([
        player.seeBriefly(
          'Analysing all game moves...',
          'No Fair play violation found!',
          'You Won',
          'Winning reward points',
          '+12',
        ),
        environment.control('endGame', { mobile, outcome: 'won', details: { bonusPoints: 12 } }),
      ]);

      // The server moves the prize, but the app gets no reply.
      await player.dropReplies(REINVEST);
      await player.page.getByText('Yes, Boost!').last().waitFor();
      await player.press('Close dialog');
      // The second tap must not answer the next question.
      await player.find('Yes, Boost!').dblclick();
      // Gives a transfer that the second tap might have started time to reach the wallet. Without
      // this pause, the check could pass too early.
      await player.page.waitForTimeout(500);
      await expectWalletChanges(environment, mobile, 'fee -100', 'prize 180');
      await player.press('Yes, Confirm');
      await player.see('Transfer not confirmed. Please check your balance');
      await player.context.unroute(REINVEST);
      // The server has already carried out the first request, so this double tap can only repeat
      // it. The wallet must still show one `reinvest 45`; three counted requests would move 135.
      await player.find('Yes, Confirm').dblclick();
      await player.see('by moving your game winnings to Game Balance');
      await expectWalletChanges(environment, mobile, 'fee -100', 'prize 180', 'reinvest 45');
    },
  },
  {
    name: 'the offer to move a prize does not return after its help video once the prize has been moved',
    async run(environment) {
      const mobile = '9000000225';
      const videos = { superBoostHelpMeChoose: { enabled: true, videoIds: { english: 'help' } } };
      await environment.control('config', { name: 'videoComms_config', value: { videos } });
      const player = await lobby(environment, mobile);
      await player.press('Play for ₹100');
      await awaitTurn(player);
      await environment.control('endGame', { mobile, outcome: 'won' });
      await player.see('Help me choose');
      // The delay is far longer than the steps up to `heal`, so the transfer is still unanswered
      // when the player opens the video.
      await environment.control('fail', {
        path: 'bfm/api/rara/reinvest',
        late: true,
        delay: 600_000,
      });
      await player.pressLast('Yes, Boost!');
      await player.pressLast('Yes, Confirm');
      await player.press('Help me choose');
      const video = player.page.locator('iframe');
      await video.waitFor();
      await environment.control('heal');
      await expectWalletChanges(environment, mobile, 'fee -100', 'prize 180', 'reinvest 45');
      // Behind the video, the bottom sheet closes as soon as the app gets the reply.
      await player.waitUntilGone('Help me choose');
      // The video may close only after the sheet behind it has gone. Otherwise the last check
      // would not show that closing the video leaves the offer away.
      await player.page.keyboard.press('Escape');
      await video.waitFor({ state: 'detached' });
      await expectAbsent(player.find('Help me choose'));
    },
  },
  {
    name: 'a player without enough money can join a game only after a deposit',
    async run(environment) {
      const mobile = '9000000222';
      const player = await lobby(environment, mobile);
      // The second round shows that a visit to the deposit page without a payment leaves the
      // player able to try again.
      for (const _ of ['once', 'and again']) {
        await player.press('Play for ₹1000');
        await player.press('Add ₹250');
        await player.see('This page is not part of the app');
        await player.waitUntilGone('Insufficient Balance');
      }
      await expectWalletChanges(environment, mobile);

      await environment.control('money', { mobile, deposit: 250 });
      // The deposit was made on the server and not in the app, so the page is loaded again before
      // the next attempt.
      await player.page.reload();
      await player.press('Play for ₹1000');
      await awaitTurn(player);
      await expectWalletChanges(environment, mobile, 'deposit 250', 'fee -1000');
    },
  },
  {
    name: 'a fee that is partly paid with discount credits is charged only after the player has confirmed it',
    async run(environment) {
      const mobile = '9000000223';
      const player = await lobby(environment, mobile);
      await player.press('Play for ₹50');
      await player.see('₹5 Saved! with Discount Credits');
      await player.press('Close dialog');
      await player.waitUntilGone('Play Now');
      await expectWalletChanges(environment, mobile);

      await player.press('Play for ₹50');
      // The fee of ₹50 less the ₹5 from discount credits leaves ₹45, and only `Play Now` agrees to
      // pay it.
      await player.see('₹45');
      await player.press('Play Now');
      await awaitTurn(player);
      const { balance } = await environment.control<{ balance: object }>('wallet', { mobile });
      // Compares each kind of money, because a total would not show which of them has paid the
      // fee.
      assert.deepEqual(balance, { deposit: 70550, winnings: 0, bonus: 4000, credits: 11500 });
    },
  },
  {
    name: 'a minor fair play violation leads to the lobby, and a serious one signs the player out',
    async run(environment) {
      const mobile = '9000000224';
      const player = await lobby(environment, mobile);
      // The order matters: 8 leads back to the lobby, where the next round can start a game, while
      // 7 ends at the sign-in screen and has to come last. Both show the same message, so only the
      // screen after it tells them apart.
      for (const [resultType, next] of [
        [8, 'All Battles'],
        [7, 'Login/Signup'],
      ] as const) {
        await player.press('Play for ₹10');
        await awaitTurn(player);
        await environment.control('endGame', { mobile, outcome: 'lost', details: { resultType } });
        await player.see('Your account has been blocked!');
        await player.press('Okay, got it');
        await player.see(next);
      }
    },
  },
];
