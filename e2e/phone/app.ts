/**
 * Starts, ends and interrupts the app as Android does. The app runs within Jest, with all its
 * JavaScript code; `nativeMocks` replaces the phone's native modules.
 */

import { emitNativeEvent } from './nativeMocks/emitNativeEvent';
import { expoModules } from './nativeMocks/expoModules';
import { setOnline } from './nativeMocks/network';
import { phone } from './nativeMocks/phone';
import { beginProcess, endProcess, pause, setInFront } from './nativeMocks/process';
import './nativeMocks/setup';

/** Name of the component that Android's `MainActivity` starts. */
const COMPONENT = 'boardGame';

/**
 * Returns the Testing Library of the running app. Each start of the app loads all modules again,
 * and both must use the same ones.
 */
export const testingLibrary = () =>
  require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native/pure');

export function startApp(): void {
  phone.restarts = 0;
  runCode();
}

function runCode(): void {
  jest.resetModules();
  beginProcess();
  globalThis.expo.modules = expoModules() as never;
  globalThis.expo.reloadAppAsync = restartCode;
  require('../../index');
  // Compiles the first screens before the app requests its session. On a busy machine, compiling
  // them takes longer than the 20 s that the app waits for the reply.
  require('@app/shell/home/HomeScreenDrawer');
  require('@app/lobby/home/FreeGameLobby');
  buildScreen();
}

function buildScreen(): void {
  const { AppRegistry } = require('react-native') as typeof import('react-native');
  AppRegistry.runApplication(COMPONENT, { rootTag: 1, initialProps: {} });
}

/**
 * Recreates the screen while the code keeps running, as Android does after a change of the text
 * size. `MainActivity` then forgets the link that opened the app.
 */
export function rebuildScreen(): void {
  phone.link = null;
  testingLibrary().screen.unmount();
  buildScreen();
}

/** Ends the app without notice, as Android does when it needs memory. */
export const killApp = endProcess;

/** Restarts the app at its own request. The link or message that started it is still set. */
async function restartCode(): Promise<void> {
  killApp();
  await pause(0);
  phone.restarts += 1;
  runCode();
}

/** Sends the app to the background. */
export function leaveApp(): void {
  emitNativeEvent('appStateDidChange', { app_state: 'background' });
  setInFront(false);
}

export function returnToApp(): void {
  setInFront(true);
  emitNativeEvent('appStateDidChange', { app_state: 'active' });
}

export const loseConnection = () => setOnline(false);
export const restoreConnection = () => setOnline(true);

/**
 * Presses the phone's back button. If a modal window is open, only the topmost one gets the event.
 */
export async function pressBack(): Promise<void> {
  const { act, screen } = testingLibrary();
  const modal = screen.UNSAFE_root.findAll(({ type }) => String(type) === 'Modal').at(-1);
  await act(async () =>
    modal ? modal.props.onRequestClose() : emitNativeEvent('hardwareBackPress'),
  );
}
