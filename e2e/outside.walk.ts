/*
 * Checks that links from outside, in the address or in a message, open their page once the player
 * is signed in, but do not cover a game. The pages open in an `iframe`, so its presence or absence
 * is the test for each step.
 */
import assert from 'node:assert/strict';
import { awaitTurn, eventually, playQuickly, staysAway } from './game';
import type { Walk } from './run';
import { enterCode } from './signUp';

export const walks: Walk[] = [
  {
    name: 'a message opens what it speaks of after the sign-in, and nothing in a game',
    async run(house) {
      const { control, phone } = house;
      await playQuickly(house, 5);
      const mobile = '9000000081';
      const player = await phone({ knowsRules: true, path: '/?link=raratarvine://app/faq' });
      await player.type('Mobile number', mobile);
      await player.press('Get Started');
      await enterCode(house, player, mobile);
      // The address that the page was opened by.
      await player.page.locator('iframe').waitFor();
      // Going back must close the page and leave the app open, which the wait for "All Battles"
      // below confirms.
      await player.page.goBack();
      await player.page.locator('iframe').waitFor({ state: 'detached' });

      const message = { mobile, title: 'Your league begins', link: 'raratarvine://app/faq' };
      await player.see('All Battles');
      // Sends the message again until the command returns 1, since the app may not be ready to
      // receive it at the first attempt.
      await eventually(async () => assert.equal(await control('message', message), 1));
      await player.press('Open');
      await player.page.locator('iframe').waitFor();
      await player.page.goBack();
      await player.page.locator('iframe').waitFor({ state: 'detached' });

      await player.press('Play for ₹10');
      await awaitTurn(player);
      await control('message', message);
      await player.press('Open');
      await staysAway(player.page.locator('iframe'));

      // The video opens before the app knows that a game waits.
      const video = encodeURIComponent('raratarvine://app/playvideo?id=any');
      // This link has its own `?` and `=`. Encoded, they become `%3F` and `%3D`, and the whole
      // link stays one value of the outer `link` parameter.
      await player.page.goto(`${new URL(player.page.url()).origin}/?link=${video}`);
      await awaitTurn(player);
      assert.equal(await player.page.getByText('Something went wrong').count(), 0);
    },
  },
];
