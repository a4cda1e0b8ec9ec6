import { awaitTurn, playQuickly } from './game';
import {
  awaitRestart,
  killApp,
  PERMISSIONS,
  type PhoneTestEnvironment,
  phone,
  phoneTest,
  press,
  rebuildScreen,
  see,
  settle,
  startApp,
  untilReported,
} from './phoneTest';

const MY_GAMES = 'raratarvine://app/mygames';
const LINK = `${MY_GAMES}?from=link`;

type Call = {
  args: [event: string, properties?: { capturedLink?: string; userLoggedIn?: boolean }];
};

/** How often the link has opened, which it does once the app knows who is signed in. */
async function timesOpened({ control }: PhoneTestEnvironment): Promise<number> {
  const calls = await control<Call[]>('collected', { channel: 'productAnalytics' });
  const opened = calls.filter(
    ({ args: [event, properties] }) =>
      event === 'MPF_DEEPLINK_RESOLVED' &&
      properties?.capturedLink === LINK &&
      properties.userLoggedIn,
  );
  return opened.length;
}

phoneTest('what starts the app opens once, also where it restarts itself', async (environment) => {
  await playQuickly(environment, 1);
  await settle(environment, '9000000331');
  phone.message = MY_GAMES;
  startApp();
  await see(/games played in the last 3 months/);
  await untilReported();
  killApp();

  phone.link = LINK;
  phone.permissions.clear();
  phone.refused.add(PERMISSIONS.finePlace);
  startApp();
  await see(/games played in the last 3 months/);
  await press('Home');
  await press('Play for ₹10');
  await press('ALLOW PERMISSION');
  await press('GRANT PRECISE LOCATION ACCESS');
  await awaitRestart(async () => {
    await press('Go to settings');
    phone.permissions.add(PERMISSIONS.finePlace);
  });
  await see('Play for ₹10');
  rebuildScreen();
  await press('Play for ₹10');
  await awaitTurn();
  expect(await timesOpened(environment)).toBe(1);
});
