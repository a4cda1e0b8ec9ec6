import { usualBanners } from '../backend/promotions/banners';
import { leaveFor } from './absence';
import type { EndToEndTest } from './run';
import {
  ALL_SCREENS,
  awaitTexts,
  failWith,
  openPhone,
  openScreen,
  readSettledTexts,
  type ScreenName,
  startApp,
  WALK_TIMEOUT_MS,
} from './screens';
import type { Player, TestEnvironment } from './testEnvironment';

/** A full day, so that the date always changes. */
const ABSENCE_MS = 24 * 3_600_000;
/** Time in which the reloaded screen has to show the same texts as the one before. */
const RELOAD_MS = 15_000;

/** Changes something on the server that each of the screens shows. */
async function changeServerData({ control }: TestEnvironment, mobile: string): Promise<void> {
  await control('money', { mobile, deposit: 11 });
  await control('kycDocument', { mobile, method: 'pan', status: 5 });
  await control('banners', { list: usualBanners.slice(1) });
  const battle = { battleID: 77, gameID: 300, numberOfPlayers: 2, winnerCount: 1, entryValue: 7 };
  await control('battles', { extra: [battle] });
}

/**
 * Leaves the app on each of these screens, and compares what the screen shows after the return with
 * what it shows after a reload.
 */
async function checkReturns(environment: TestEnvironment, screens: ScreenName[]): Promise<void> {
  const phones: { screen: ScreenName; mobile: string; player: Player }[] = [];
  for (const [index, screen] of screens.entries()) {
    const mobile = `900000060${index}`;
    const player = await openPhone(environment, mobile);
    await startApp(player);
    await openScreen(player, screen);
    await readSettledTexts(player);
    phones.push({ screen, mobile, player });
  }
  await leaveFor(
    environment,
    phones.map(({ player }) => player),
    ABSENCE_MS,
    () => Promise.all(phones.map(({ mobile }) => changeServerData(environment, mobile))),
  );
  const problems = phones.map(async ({ screen, player }) => {
    const shown = await readSettledTexts(player);
    await startApp(player);
    await openScreen(player, screen);
    const difference = await awaitTexts(player, shown, RELOAD_MS);
    return difference && `${screen} (- after the return, + after a reload)${difference}`;
  });
  failWith(await Promise.all(problems));
}

const SHORT: ScreenName[][] = [
  ['Home', 'My Games', 'Earn Cash'],
  ['Menu', 'Missions'],
];
const LONG = ALL_SCREENS.map((screen) => [screen]);

export const tests: EndToEndTest[] = (process.env.LONG ? LONG : SHORT).map((screens) => ({
  name: `after a day in the background, current data is shown on: ${screens.join(', ')}`,
  timeoutMs: WALK_TIMEOUT_MS,
  run: (environment) => checkReturns(environment, screens),
}));
