/*
 * Starts the app first from a tapped message and then from a link, and checks that the link opens
 * only once. The second start leads through a refused permission, a restart and a rebuilt screen,
 * each a chance for the link to open again.
 */
import { awaitTurn, makeGamesShort } from './game';
import {
  awaitRestart,
  killApp,
  PERMISSIONS,
  type PhoneTestEnvironment,
  phone,
  phoneTest,
  preparePhone,
  press,
  rebuildScreen,
  see,
  startApp,
  waitForReports,
} from './phoneTest';

const MY_GAMES = 'raratarvine://app/mygames';
const LINK = `${MY_GAMES}?from=link`;

type Call = {
  args: [event: string, properties?: { capturedLink?: string; userLoggedIn?: boolean }];
};

/**
 * Returns how often the link has opened for a signed-in player, according to the analytics events.
 */
async function timesOpened({ control }: PhoneTestEnvironment): Promise<number> {
  const calls = await control<Call[]>('collected', { channel: 'productAnalytics' });
  // Only the exact link with `?from=link` counts, so the message of the first start, which leads
  // to the same page without it, doesn't add to the number.
  const opened = calls.filter(
    ({ args: [event, properties] }) =>
      event === 'MPF_DEEPLINK_RESOLVED' &&
      properties?.capturedLink === LINK &&
      properties.userLoggedIn,
  );
  return opened.length;
}

phoneTest(
  'the message or link that starts the app opens once, even if the app restarts itself',
  async (environment) => {
    await makeGamesShort(environment, 1);
    await preparePhone(environment, '9000000331');
    phone.message = MY_GAMES;
    startApp();
    await see(/games played in the last 3 months/);
    await waitForReports();
    killApp();

    phone.link = LINK;
    phone.permissions.clear();
    // With this refused, the dialog can grant only the approximate location, so the app goes on to
    // ask for the precise one.
    phone.refused.add(PERMISSIONS.preciseLocation);
    startApp();
    await see(/games played in the last 3 months/);
    await press('Home');
    await press('Play for ₹10');
    await press('ALLOW PERMISSION');
    await press('GRANT PRECISE LOCATION ACCESS');
    await awaitRestart(async () => {
      await press('Go to settings');
      phone.permissions.add(PERMISSIONS.preciseLocation);
    });
    await see('Play for ₹10');
    rebuildScreen();
    await press('Play for ₹10');
    await awaitTurn();
    expect(await timesOpened(environment)).toBe(1);
  },
);
