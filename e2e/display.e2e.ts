/*
 * Measures the real layout in the browser, to show that nothing visible reaches into the strip
 * beside a simulated camera, and that the time ring is partly drawn under reduced motion. The
 * first test sets the inset once and then walks through the screens. On each one it waits for
 * something that belongs to that screen before it measures, because the check would otherwise pass
 * on the screen before.
 */
import assert from 'node:assert/strict';
import { awaitTurn, eventually, makeGamesShort, playToTheEnd } from './game';
import type { EndToEndTest } from './run';
import type { Player } from './testEnvironment';

/** Height of the area beside the camera. */
const CUTOUT = 40;

/** Simulates a camera at the top of the screen. */
async function addCutout({ context, page }: Player): Promise<void> {
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: CUTOUT } });
}

/** Checks that no text or button of the current screen is beside the camera. */
const expectNothingCovered = ({ page }: Player) =>
  eventually(async () => {
    // The text selector picks the smallest elements whose text has at least one character, so
    // large containers around a text are not reported.
    const elements = page.locator('#root').locator('button, :text-matches("^.")');
    // A single function, because the page doesn't know the compiler's helper for named ones.
    const covered = await elements.evaluateAll(
      (all, cutout) =>
        all
          .filter((element) => {
            // The rectangle is relative to the viewport, so it takes the scroll position into
            // account.
            const { top, bottom, left, right } = element.getBoundingClientRect();
            // With a cutout of 40, a button from 30 to 70 is covered, and one that starts at
            // exactly 40 is not. Elements that are scrolled out above the screen or moved off to a
            // side don't count.
            const isBesideCamera = top < cutout && bottom > 0 && right > 0 && left < innerWidth;
            // Without the opacity option, elements that are faded out completely would be reported
            // too.
            return isBesideCamera && element.checkVisibility({ opacityProperty: true });
          })
          .map((element) => element.ariaLabel ?? element.textContent),
      CUTOUT,
    );
    // Comparing the list instead of its length makes a failure name the covered elements.
    assert.deepEqual(covered, []);
  });

export const tests: EndToEndTest[] = [
  {
    name: 'no text or button is beside the camera, from the profile to the result of a game',
    async run(environment) {
      await makeGamesShort(environment, 1);
      const player = await environment.phone({ signedIn: '9000000361', knowsRules: true });
      await addCutout(player);
      await player.see('All Battles');
      await expectNothingCovered(player);

      const { id } = await environment.control<{ id: number }>('league', {
        state: 'LEADERBOARD_STARTED',
      });
      for (const [link, text] of [
        ['myprofile', 'My Profile'],
        ['faq', 'Guide/Help'],
        [`leaderboard?id=${id}`, '610 winners'],
      ] as const) {
        await player.page.evaluate((path) => {
          const detail = `raratarvine://app/${path}`;
          dispatchEvent(new CustomEvent('applink', { detail }));
        }, link);
        await player.see(text);
        await expectNothingCovered(player);
        await player.pressLast('Back');
      }

      // Set before the search starts, because the "Matching..." screen has to stay long enough to
      // be measured.
      await environment.control('matchmaking', { shortest: 5000, computersAfter: 5000 });
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await expectNothingCovered(player);
      await awaitTurn(player);
      await expectNothingCovered(player);
      await playToTheEnd(player);
      await expectNothingCovered(player);
    },
  },
  {
    name: 'the time ring runs although the phone’s animations are switched off',
    async run(environment) {
      const player = await environment.phone({ signedIn: '9000000362', knowsRules: true });
      await player.page.emulateMedia({ reducedMotion: 'reduce' });
      // The app starts again with the setting already in place.
      await player.page.reload();
      await player.press('Play for ₹10');
      await awaitTurn(player);
      // Returns for each ring on the screen how much of it is drawn, between 0 and 1.
      const rings = () =>
        player.page.locator('circle').evaluateAll((circles) =>
          circles.flatMap((circle) => {
            const { strokeDasharray, strokeDashoffset } = getComputedStyle(circle);
            const length = Number.parseFloat(strokeDasharray);
            // With a dash length of 100 and an offset of 25, the ring is drawn to 0.75. A circle
            // without dashes gives NaN as its length and is left out.
            return length ? [1 - Number.parseFloat(strokeDashoffset) / length] : [];
          }),
        );
      // A full ring doesn't count, since it would look the same if the time never ran.
      const isPartlyDrawn = (ring: number) => ring > 0.05 && ring < 1;
      await eventually(async () => assert.ok((await rings()).some(isPartlyDrawn)));
    },
  },
];
