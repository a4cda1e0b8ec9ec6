import { killApp, phoneTest, press, see, signIn, startApp } from './phoneTest';

phoneTest(
  'a sign-in after an expired session opens the lobby with the new player’s data',
  async (environment) => {
    startApp();
    await signIn(environment, '9000000311');
    killApp();
    // With error code 401 the app would delete the previous player's data at once. Code 400 leaves
    // it.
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
