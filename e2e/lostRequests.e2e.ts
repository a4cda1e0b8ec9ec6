import type { EndToEndTest } from './run';
import {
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
import { endpointOf, REPEATED } from './traffic';

const SCREENS: ScreenName[] = ['My Games', 'Referral', 'Earn Cash', 'Home', 'Menu'];
/**
 * Time in which the screens have to be complete at the second visit, together. The app may wait
 * between two attempts.
 */
const RECOVERY_MS = 20_000;

const MOBILE = '9000000610';

/** Visits the screens one after the other. */
async function visitScreens(
  player: Player,
  visit: (screen: ScreenName) => Promise<void>,
): Promise<void> {
  for (const screen of SCREENS) {
    await openScreen(player, screen);
    await visit(screen);
  }
  await player.press('Close menu');
}

/**
 * Starts the app and visits the screens twice. The first request to each of the endpoints fails.
 * Returns what is wrong at the second visit.
 */
async function checkRecovery(
  environment: TestEnvironment,
  expected: Map<ScreenName, string[]>,
  endpoints: string[],
  isConnectionLost: boolean,
): Promise<string> {
  const player = await openPhone(environment, MOBILE);
  const failed = new Set<string>();
  await player.context.route(
    () => true,
    async (route) => {
      const endpoint = endpointOf(route.request());
      if (!endpoint || failed.has(endpoint) || !endpoints.includes(endpoint)) {
        return route.fallback();
      }
      failed.add(endpoint);
      return isConnectionLost
        ? route.abort('connectionreset')
        : route.fulfill({ status: 500, json: { error: 'asked for' } });
    },
  );
  await startApp(player);
  await visitScreens(player, async () => player.page.waitForTimeout(500));
  const problems: string[] = [];
  const end = Date.now() + RECOVERY_MS;
  await visitScreens(player, async (screen) => {
    const wait = Math.max(end - Date.now(), 3000);
    const difference = await awaitTexts(player, expected.get(screen) ?? [], wait);
    problems.push(difference && `${screen} (- without failures, + after them)${difference}`);
  });
  await player.context.close();
  const found = problems.filter(Boolean);
  const how = isConnectionLost ? 'connection lost' : 'status 500';
  return found.length > 0 ? `${[...failed].join(', ')} (${how}):\n${found.join('\n')}` : '';
}

/** Sum of the character codes, which spreads the endpoints evenly and stays the same in each run. */
const hash = (text: string) => [...text].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);

/**
 * Records the texts without failures, and compares them with those after failures. `part` of `parts`
 * selects the endpoints that fail: together in one run, or each in a run of its own.
 */
async function checkPart(
  environment: TestEnvironment,
  part: number,
  parts: number,
  isOneByOne: boolean,
): Promise<void> {
  const player = await openPhone(environment, MOBILE);
  const endpoints = new Set<string>();
  player.context.on('request', (request) => {
    const endpoint = endpointOf(request);
    if (endpoint && !REPEATED.test(endpoint) && hash(endpoint) % parts === part) {
      endpoints.add(endpoint);
    }
  });
  await startApp(player);
  const expected = new Map<ScreenName, string[]>();
  await visitScreens(player, async () => {});
  await visitScreens(player, async (screen) => {
    expected.set(screen, await readSettledTexts(player));
  });
  await player.context.close();

  const groups = isOneByOne ? [...endpoints].map((endpoint) => [endpoint]) : [[...endpoints]];
  const problems: string[] = [];
  for (const group of groups) {
    for (const isConnectionLost of [false, true]) {
      problems.push(await checkRecovery(environment, expected, group, isConnectionLost));
    }
  }
  failWith(problems);
}

const PARTS = process.env.LONG ? 16 : 2;

export const tests: EndToEndTest[] = Array.from({ length: PARTS }, (_, part) => ({
  name: `the second visit of each tab is complete after the first requests have failed (endpoints, part ${part + 1} of ${PARTS})`,
  timeoutMs: WALK_TIMEOUT_MS,
  run: (environment) => checkPart(environment, part, PARTS, Boolean(process.env.LONG)),
}));
