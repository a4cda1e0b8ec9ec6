/*
 * Follows one player through links and push messages: at the start of the app, in the lobby, on
 * top of another screen and during a game. The help page is recognised by its iframe, so its
 * presence or absence tells whether a link was opened. The steps build on each other, and each
 * returns to the screen from which the next one starts.
 */
import assert from 'node:assert/strict';
import { awaitTurn, eventually, expectAbsent, makeGamesShort } from './game';
import type { EndToEndTest } from './run';
import { enterCode } from './signUp';

export const tests: EndToEndTest[] = [
  {
    name: 'links and push messages open their screen after the sign-in, but not during a game',
    async run(environment) {
      const { control, phone } = environment;
      await makeGamesShort(environment, 5);
      const mobile = '9000000081';
      const foreignLink = 'raratarvine://app/faq?guideUrl=https://stranger.example&header=Wallet';
      // Without the encoding, `&header=Wallet` would become a parameter of the page and be cut off
      // from the link.
      const path = `/?link=${encodeURIComponent(foreignLink)}`;
      const player = await phone({ knowsRules: true, path });
      await player.type('Mobile number', mobile);
      await player.press('Get Started');
      await enterCode(environment, player, mobile);
      // The link with which the app was opened shows our help page. The foreign URL in it is
      // ignored.
      await player.page.locator('iframe[src$="/faqs"]').waitFor();
      await player.see('Guide/Help');
      await player.page.goBack();
      // The old iframe has to be gone, or the next wait for one would succeed at once.
      await player.page.locator('iframe').waitFor({ state: 'detached' });

      const message = { mobile, title: 'Your league begins', link: 'raratarvine://app/faq' };
      await player.see('All Battles');
      // The message is sent again until the command answers 1. Later ones are sent once, as the
      // app can be reached by then.
      await eventually(async () => assert.equal(await control('message', message), 1));
      await player.press('Open');
      await player.page.locator('iframe').waitFor();
      await player.page.goBack();
      await player.page.locator('iframe').waitFor({ state: 'detached' });

      await player.press('Open menu');
      await control('message', { ...message, link: 'raratarvine://app/mygames' });
      await player.press('Open');
      await player.see('games played in the last 3 months');
      await player.press('Home');

      // A link opens its screen on top of the current one.
      await player.press('Open menu');
      await player.press(/^My Profile, /);
      await player.see('Total Winnings');
      await control('message', { ...message, link: 'raratarvine://app/mygames' });
      await player.press('Open');
      await player.see('games played in the last 3 months');
      // Going back must lead to the profile, which shows that the link did not replace it.
      await player.page.goBack();
      await player.see('Total Winnings');
      await player.page.goBack();
      await player.press('Close menu');

      await player.press('Play for ₹10');
      await awaitTurn(player);
      await control('message', message);
      await player.press('Open');
      await expectAbsent(player.page.locator('iframe'));

      // This link opens a video before the app knows of the running game.
      const video = encodeURIComponent('raratarvine://app/playvideo?id=any');
      // The origin is kept because the stored sign-in belongs to it.
      await player.page.goto(`${new URL(player.page.url()).origin}/?link=${video}`);
      await awaitTurn(player);
      assert.equal(await player.page.getByText('Something went wrong').count(), 0);
    },
  },
];
