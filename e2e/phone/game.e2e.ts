import { awaitTurn, playQuickly, playToTheEnd, tapOnce } from './game';
import {
  findConnection,
  killApp,
  leaveApp,
  loseConnection,
  phoneTest,
  press,
  returnToApp,
  see,
  settle,
  startApp,
} from './phoneTest';

phoneTest(
  'a game outlives the app, a lost connection and a look at another app',
  async (environment) => {
    await playQuickly(environment, 3);
    await settle(environment, '9000000321');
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
  },
);
