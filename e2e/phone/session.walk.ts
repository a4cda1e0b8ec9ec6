import { killApp, press, see, signIn, startApp, walk } from './kit';

walk('whoever signs in where a session has ended unheard stays signed in', async (house) => {
  startApp();
  await signIn(house, '9000000311');
  killApp();
  // Told with this code, the app would have put that player's things away at once.
  const body = { status: { success: false, errors: [{ code: 400, message: 'It is over' }] } };
  await house.control('fail', { path: 'api/user/session', status: 200, body });

  startApp();
  await signIn(house, '9000000312');
  await press('My Games');
  await see('No Games Played Yet');
  await press('Open menu');
  await see('Player0312');
});
