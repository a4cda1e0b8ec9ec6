import { playQuickly, playToTheEnd, tapOnce } from './game';
import {
  leaveApp,
  phoneTest,
  press,
  rebuildScreen,
  returnToApp,
  see,
  settle,
  startApp,
} from './phoneTest';

const framework = (): typeof import('react-native') => require('react-native');

/** As where a mobile network forgets a phone that sleeps: the sockets stay open, and nothing comes. */
function silenceSockets(): void {
  for (const event of ['Open', 'Message', 'Closed', 'Failed']) {
    framework().DeviceEventEmitter.removeAllListeners(`websocket${event}`);
  }
}

phoneTest(
  'whoever comes back plays at once, over lines that have fallen silent',
  async (environment) => {
    await playQuickly(environment, 2);
    await settle(environment, '9000000341');
    startApp();
    await see('Play for ₹10');
    leaveApp();
    silenceSockets();
    returnToApp();
    await press('Play for ₹10');
    await tapOnce();

    leaveApp();
    silenceSockets();
    rebuildScreen();
    returnToApp();
    await playToTheEnd();
    await press('Close');
    await see('All Battles');
  },
);
