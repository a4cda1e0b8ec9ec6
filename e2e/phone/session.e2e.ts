import { killApp, phoneTest, press, see, signIn, startApp } from './phoneTest';

phoneTest(
  'whoever signs in where a session has ended unheard stays signed in',
  async (environment) => {
    startApp();
    await signIn(environment, '9000000311');
    killApp();
    // Told with this code, the app would have put that player's things away at once.
    const body = { status: { success: false, errors: [{ code: 400, message: 'It is over' }] } };
    await environment.control('fail', { path: 'api/user/session', status: 200, body });

    startApp();
    await signIn(environment, '9000000312');
    await press('My Games');
    await see('No Games Played Yet');
    await press('Open menu');
    await see('Player0312');
  },
);
