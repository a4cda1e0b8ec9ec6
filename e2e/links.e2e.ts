import assert from 'node:assert/strict';
import { awaitTurn, eventually, playQuickly, staysAway } from './game';
import type { EndToEndTest } from './run';
import { enterCode } from './signUp';

export const tests: EndToEndTest[] = [
  {
    name: 'a message opens what it speaks of after the sign-in, and nothing in a game',
    async run(environment) {
      const { control, phone } = environment;
      await playQuickly(environment, 5);
      const mobile = '9000000081';
      const strange = 'raratarvine://app/faq?guideUrl=https://stranger.example&header=Wallet';
      const path = `/?link=${encodeURIComponent(strange)}`;
      const player = await phone({ knowsRules: true, path });
      await player.type('Mobile number', mobile);
      await player.press('Get Started');
      await enterCode(environment, player, mobile);
      // The address that the page was opened by; what it says beyond the help page counts for nothing.
      await player.page.locator('iframe[src$="/faqs"]').waitFor();
      await player.see('Guide/Help');
      await player.page.goBack();
      await player.page.locator('iframe').waitFor({ state: 'detached' });

      const message = { mobile, title: 'Your league begins', link: 'raratarvine://app/faq' };
      await player.see('All Battles');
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

      // Above another screen it opens as one more.
      await player.press('Open menu');
      await player.press(/^My Profile, /);
      await player.see('Total Winnings');
      await control('message', { ...message, link: 'raratarvine://app/mygames' });
      await player.press('Open');
      await player.see('games played in the last 3 months');
      await player.page.goBack();
      await player.see('Total Winnings');
      await player.page.goBack();
      await player.press('Close menu');

      await player.press('Play for ₹10');
      await awaitTurn(player);
      await control('message', message);
      await player.press('Open');
      await staysAway(player.page.locator('iframe'));

      // The video opens before the app knows that a game waits.
      const video = encodeURIComponent('raratarvine://app/playvideo?id=any');
      await player.page.goto(`${new URL(player.page.url()).origin}/?link=${video}`);
      await awaitTurn(player);
      assert.equal(await player.page.getByText('Something went wrong').count(), 0);
    },
  },
];
