import { expoModules } from './nativeMocks/expoModules';
import { setOnline } from './nativeMocks/network';
import { phone } from './nativeMocks/phone';
import { beginProcess, endProcess, pause, setInFront } from './nativeMocks/process';
import { tellApp } from './nativeMocks/tellApp';
import './nativeMocks/setup';

/** What the phone's `MainActivity` starts. */
const COMPONENT = 'boardGame';

/** The library by which tests see the app; it comes anew with each start, as all that both share. */
export const testing = () =>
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
  buildScreen();
}

function buildScreen(): void {
  const { AppRegistry } = require('react-native') as typeof import('react-native');
  AppRegistry.runApplication(COMPONENT, { rootTag: 1, initialProps: {} });
}

/**
 * The code lives on, as when the player has changed the size of the phone's texts meanwhile.
 * `MainActivity` forgets the link then.
 */
export function rebuildScreen(): void {
  phone.link = null;
  testing().screen.unmount();
  buildScreen();
}

/** As the system does it when it needs the memory: without a word to the app. */
export const killApp = endProcess;

/** At the app's own wish; whatever had started it is still there. */
async function restartCode(): Promise<void> {
  killApp();
  await pause(0);
  phone.restarts += 1;
  runCode();
}

/** Another app comes to the front. */
export function leaveApp(): void {
  tellApp('appStateDidChange', { app_state: 'background' });
  setInFront(false);
}

export function returnToApp(): void {
  setInFront(true);
  tellApp('appStateDidChange', { app_state: 'active' });
}

export const loseConnection = () => setOnline(false);
export const findConnection = () => setOnline(true);

/** The phone's own button. A window above the app hears of it first, and alone. */
export async function pressBack(): Promise<void> {
  const { act, screen } = testing();
  const window = screen.UNSAFE_root.findAll(({ type }) => String(type) === 'Modal').at(-1);
  await act(async () => (window ? window.props.onRequestClose() : tellApp('hardwareBackPress')));
}
