/*
 * Plays one short game through a killed app, a lost connection and a trip to the background, then
 * checks what was announced. The announcements are read once, after the result has been closed,
 * and their order isn't checked.
 */
import { awaitTurn, makeGamesShort, playToTheEnd, rollOrMove } from './game';
import {
  announcements,
  killApp,
  leaveApp,
  loseConnection,
  phoneTest,
  preparePhone,
  press,
  restoreConnection,
  returnToApp,
  see,
  startApp,
} from './phoneTest';

/**
 * The `m` flag lets `^` match at each line start, because the announcements are joined with line
 * breaks.
 */
const RESULT = /^(You won|You lost|It’s a tie)/m;

phoneTest(
  'a game continues after the app was killed, offline or in the background, and is announced',
  async (environment) => {
    await makeGamesShort(environment, 3);
    await preparePhone(environment, '9000000321');
    startApp();
    await press('Play for ₹10');
    await rollOrMove();
    killApp();

    startApp();
    await awaitTurn();
    loseConnection();
    await see(/internet/i);
    restoreConnection();
    await rollOrMove();

    leaveApp();
    returnToApp();
    await playToTheEnd();
    await press('Close');
    await see('All Battles');
    const said = announcements().join('\n');
    for (const text of [/^Your turn$/m, /^You rolled \d$/m, /internet/i, RESULT]) {
      expect(said).toMatch(text);
    }
  },
);
