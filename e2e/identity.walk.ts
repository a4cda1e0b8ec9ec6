/*
 * Walks through the KYC and the PAN question by pressing and reading the app's screens, while
 * `house.control` changes the documents, the clock and the server's replies. Two walks start from
 * the menu through `openMenu`, the third from a join in the lobby. Each changed state is sent
 * before the press that is meant to meet it.
 */
import type { House, Player } from './kit';
import type { Walk } from './run';

/** A player at the menu, and what the gateway says of his documents. */
async function openMenu(house: House, mobile: string) {
  const player = await house.phone({ signedIn: mobile, knowsRules: true });
  await player.see('All Battles');
  await player.press('Open menu');
  const send = (method: string, status: number, more: object = {}) =>
    house.control('kycDocument', { mobile, method, status, ...more });
  return { player, send };
}

/** The menu and the profile have the same words below the identity check. */
const goBack = ({ page }: Player) => page.getByLabel('Back', { exact: true }).last().click();

/**
 * Statuses for `send`. The numbers are the ones that e2e/identity.e2e.ts calls VALIDATED and
 * REJECTED.
 */
const READ = 8;
const REJECTED = 5;

export const walks: Walk[] = [
  {
    name: 'a KYC goes from nothing sent over a refusal to verified',
    async run(house) {
      const { player, send } = await openMenu(house, '9000000181');
      await player.press('Verify KYC');
      await player.see('Complete your KYC');
      await goBack(player);

      await send('pan', READ);
      // This name leads to the message about the PAN card further down, after the bank account has
      // been put right.
      await send('voter', READ, { details: { name: 'ASHA RAO' } });
      await send('bank', REJECTED, { reason: 'WRONG_ACCOUNT' });
      await player.press('Verify KYC');
      await player.see('We could not reach this account.');
      await goBack(player);
      await player.press('Leave');

      await send('bank', READ);
      // The kit's token runs out meanwhile, and nobody notices.
      await house.control('kycTokens');
      await player.press('Verify KYC');
      await player.press('Verify my KYC');
      await player.see('The name differs from the one on your PAN card.');
      await goBack(player);
      await player.press('Leave');

      await send('voter', READ);
      await player.press('Verify KYC');
      await player.press('Verify my KYC');
      await player.see('We are checking your KYC');
      // Leaves the KYC while the check is running. The clock then moves, and opening the KYC again
      // has to show the finished state.
      await goBack(player);
      await house.control('clock', { move: 60_000 });
      await player.press('Verify KYC');
      await player.see('Your KYC is complete');
      await goBack(player);
      await player.see('VERIFIED');
    },
  },
  {
    name: 'a KYC that could not start opens at the next press',
    async run(house) {
      // Set before the app opens, so even its first attempt to start the KYC fails. The value 100
      // leaves room for repeats.
      await house.control('fail', { path: 'kyc/base', times: 100 });
      const { player } = await openMenu(house, '9000000182');
      await player.press('Verify KYC');
      await player.see('Something went wrong. Please retry');
      await house.control('heal');
      await player.press('Verify KYC');
      await player.see('Complete your KYC');
    },
  },
  {
    name: 'a join that needs a PAN asks for it, and goes on by itself',
    async run(house) {
      const reply = { cumulativeWinningKycPopup: true, userTotalWinningAmount: 1200 };
      await house.control('reply', { call: 'cumulativeBuyInStatus', reply });
      const player = await house.phone({ signedIn: '9000000183', knowsRules: true });
      await player.see('All Battles');
      await player.page.waitForTimeout(1500);
      await player.press('Play for ₹10');
      await player.see('Enter your PAN');
      await player.type('PAN', 'BQTPM4821K');
      await player.press(/^I agree that/);
      await player.press('Check my PAN');
      await player.press('Yes, this is me');
      // 'Play for ₹10' isn't pressed again: this button has to continue the join that the PAN
      // question interrupted.
      await player.press('Play now');
      await player.see('Opponent');
    },
  },
];
