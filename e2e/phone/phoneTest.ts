import type { ReactTestInstance } from 'react-test-renderer';
import type { Control } from '../openBackend';
import { killApp, testingLibrary } from './app';
import { resetFiles } from './nativeMocks/files';
import { PERMISSIONS } from './nativeMocks/permissions';
import { phone, resetPhone } from './nativeMocks/phone';
import { pause } from './nativeMocks/process';
import { screenReaderFaults } from './screenReader';
import { openPhoneTestEnvironment, type PhoneTestEnvironment } from './testEnvironment';

export {
  killApp,
  leaveApp,
  loseConnection,
  pressBack,
  rebuildScreen,
  restoreConnection,
  returnToApp,
  startApp,
} from './app';
export { PERMISSIONS } from './nativeMocks/permissions';
export { phone } from './nativeMocks/phone';
export type { PhoneTestEnvironment } from './testEnvironment';

/** Enough for a test on the slowest machine, including the time to compile the app's code. */
const TEST_TIMEOUT_MS = 1_200_000;

/**
 * Enough for a step that opens a screen and compiles its code. Steps end as soon as the expected
 * element appears, so a long timeout delays only failures.
 */
const STEP_TIMEOUT_MS = 300_000;

/**
 * Defines a test of the whole app as it runs on Android, with a new phone and backend. The test
 * also fails if the app reports an exception, or if a screen that the test has used has a fault for
 * players with a screen reader.
 */
export function phoneTest(
  name: string,
  run: (environment: PhoneTestEnvironment) => Promise<void>,
): void {
  const runWithBackend = async () => {
    const environment = await openPhoneTestEnvironment();
    process.env.EXPO_PUBLIC_ORIGIN = environment.url;
    resetPhone();
    resetFiles();
    faults.clear();
    try {
      // Also checked after a failure, because an exception in the app explains it best.
      await run(environment).finally(async () =>
        expect(await exceptions(environment.control)).toEqual([]),
      );
      expect([...faults]).toEqual([]);
    } finally {
      killApp();
      environment.close();
    }
  };
  test(name, runWithBackend, TEST_TIMEOUT_MS);
}

/** Returns what the screen reader has said by itself since the app started. */
export function announcements(): string[] {
  const { AccessibilityInfo } = require('react-native') as typeof import('react-native');
  return jest.mocked(AccessibilityInfo.announceForAccessibility).mock.calls.flat();
}

/** Waits until the app has sent its events to the backend. It collects them for a moment. */
export const waitForReports = () => pause(500);

/** Returns the exceptions that the app has reported. */
async function exceptions(control: Control): Promise<unknown[]> {
  await waitForReports();
  type Call = { call: string; args: unknown[] };
  const calls = await control<Call[]>('collected', { channel: 'crashReports' });
  return calls.filter(({ call }) => call === 'captureException').map(({ args }) => args);
}

async function eventually<Found>(problem: string, find: () => Found | undefined): Promise<Found> {
  const end = Date.now() + STEP_TIMEOUT_MS;
  while (Date.now() < end) {
    const found = find();
    if (found) {
      return found;
    }
    await pause(50);
  }
  throw new Error(`${problem}. Texts on the screen: ${textsOnScreen()}`);
}

function textsOnScreen(): string {
  const texts = findAll(/./).map(({ props }) => props.accessibilityLabel ?? props.children);
  return texts
    .flat(3)
    .filter((text) => typeof text === 'string')
    .join(' | ');
}

/**
 * Returns the elements with this label or text that the player can reach. Leaves out screens below
 * the topmost one, elements behind a dialog, and the closed menu.
 */
function findAll(name: string | RegExp): ReactTestInstance[] {
  const { screen, isHiddenFromAccessibility } = testingLibrary();
  const all = { includeHiddenElements: true };
  const found = [...screen.queryAllByLabelText(name, all), ...screen.queryAllByText(name, all)];
  const cache = new WeakMap<ReactTestInstance, boolean>();
  for (const shown of found.flatMap(animatedVisible)) {
    cache.set(shown, false);
  }
  return found.filter((element) => !isHiddenFromAccessibility(element, { cache }));
}

/**
 * Returns the element and all its parents that an animation has made visible. Reanimated stores
 * animated properties separately, so the Testing Library considers these elements hidden.
 */
function animatedVisible(element: ReactTestInstance | null): ReactTestInstance[] {
  if (!element) {
    return [];
  }
  const { importantForAccessibility } = element.props.jestAnimatedProps?.value ?? {};
  return [
    ...(importantForAccessibility === 'auto' ? [element] : []),
    ...animatedVisible(element.parent),
  ];
}

/** Waits for an element with any of these labels or texts, and returns it. */
export const find = (...names: (string | RegExp)[]) =>
  eventually(`Not found: "${names.join('" or "')}"`, () => names.flatMap(findAll)[0]);

export const see = async (text: string | RegExp): Promise<void> => void (await find(text));

export const waitUntilGone = async (text: string | RegExp): Promise<void> =>
  void (await eventually(`"${text}" is still visible`, () => findAll(text).length === 0));

/** What is wrong for players with a screen reader on the screens that the test has used. */
const faults = new Set<string>();

/** Presses an element with all events of a finger. Disabled elements ignore it. */
export function touch(element: ReactTestInstance): Promise<void> {
  for (const fault of screenReaderFaults()) {
    faults.add(fault);
  }
  return testingLibrary().userEvent.press(element);
}

export const press = async (name: string | RegExp): Promise<void> => touch(await find(name));

export async function type(label: string, text: string): Promise<void> {
  testingLibrary().fireEvent.changeText(await find(label), text);
}

/** Waits until the camera has taken a photo, and then ends the app, as Android does for memory. */
export async function killAppInCamera(): Promise<void> {
  await eventually('No photo was taken', () => phone.hasPhoto);
  killApp();
}

/** Runs an action, and waits until it has made the app restart itself. */
export async function awaitRestart(action: () => Promise<void>): Promise<void> {
  const { restarts } = phone;
  await action();
  await eventually('The app has not restarted', () => phone.restarts > restarts);
}

/** Signs in with a phone number and the code from the SMS. */
export async function signIn({ control }: PhoneTestEnvironment, mobile: string): Promise<void> {
  await type('Mobile number', mobile);
  await press('Get Started');
  await find('Digit 1 of 4');
  await type('Digit 1 of 4', await control('code', { mobile }));
  await see('All Battles');
}

/**
 * Prepares the phone before the app starts: the player is signed in, has read the rules, and has
 * granted all permissions.
 */
export async function preparePhone(
  { control }: PhoneTestEnvironment,
  mobile: string,
): Promise<void> {
  const { userId, sid } = await control<{ userId: number; sid: string }>('signIn', { mobile });
  phone.cookies.set('connect.sid', sid);
  phone.storage.set('preference:USER_ID', String(userId));
  phone.storage.set('value:DONT_SHOW_HOW_TO_PLAY', 'true');
  phone.permissions = new Set(Object.values(PERMISSIONS));
}
