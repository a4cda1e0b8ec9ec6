import { makeGamesShort, playToTheEnd, rollOrMove } from './game';
import {
  leaveApp,
  phoneTest,
  preparePhone,
  press,
  rebuildScreen,
  returnToApp,
  see,
  startApp,
} from './phoneTest';

const framework = (): typeof import('react-native') => require('react-native');

/**
 * Stops all events of open WebSockets. That happens when a mobile network drops the connections of
 * a sleeping phone: the app believes that they are still open.
 */
function silenceSockets(): void {
  for (const event of ['Open', 'Message', 'Closed', 'Failed']) {
    framework().DeviceEventEmitter.removeAllListeners(`websocket${event}`);
  }
}

phoneTest(
  'a player who returns to the app can play at once, although its sockets no longer respond',
  async (environment) => {
    await makeGamesShort(environment, 2);
    await preparePhone(environment, '9000000341');
    startApp();
    await see('Play for ₹10');
    leaveApp();
    silenceSockets();
    returnToApp();
    await press('Play for ₹10');
    await rollOrMove();

    leaveApp();
    silenceSockets();
    rebuildScreen();
    returnToApp();
    await playToTheEnd();
    await press('Close');
    await see('All Battles');
  },
);
