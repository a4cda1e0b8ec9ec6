/*
 * Takes one game from the lobby to its result while the app is killed, cut off from the network
 * and left for a moment. Play goes on after each interruption.
 */
import { awaitTurn, playQuickly, playToTheEnd, tapOnce } from './game';
import {
  findConnection,
  killApp,
  leaveApp,
  loseConnection,
  press,
  returnToApp,
  see,
  settle,
  startApp,
  walk,
} from './kit';

walk('a game outlives the app, a lost connection and a look at another app', async (house) => {
  await playQuickly(house, 3);
  await settle(house, '9000000321');
  startApp();
  await press('Play for ₹10');
  await tapOnce();
  killApp();

  startApp();
  await awaitTurn();
  loseConnection();
  await see(/internet/i);
  findConnection();
  await tapOnce();

  leaveApp();
  returnToApp();
  await playToTheEnd();
  await press('Close');
  await see('All Battles');
});
