import type { ReactTestInstance } from 'react-test-renderer';
import type { Control } from '../openBackend';
import { TIMEOUT_MS } from '../timeouts';
import { killApp, testing } from './app';
import { resetFiles } from './nativeMocks/files';
import { PERMISSIONS } from './nativeMocks/permissions';
import { phone, resetPhone } from './nativeMocks/phone';
import { pause } from './nativeMocks/process';
import { openPhoneTestEnvironment, type PhoneTestEnvironment } from './testEnvironment';

export {
  findConnection,
  killApp,
  leaveApp,
  loseConnection,
  pressBack,
  rebuildScreen,
  returnToApp,
  startApp,
} from './app';
export { PERMISSIONS } from './nativeMocks/permissions';
export { phone } from './nativeMocks/phone';
export type { PhoneTestEnvironment } from './testEnvironment';

/** Milliseconds for a whole test on the slowest machine, the translation of all code included. */
const LONGEST = 600_000;

/** A test through the app as Android gets it, with a phone and a backend of its own. */
export function phoneTest(
  name: string,
  run: (environment: PhoneTestEnvironment) => Promise<void>,
): void {
  const goOn = async () => {
    const environment = await openPhoneTestEnvironment();
    process.env.EXPO_PUBLIC_ORIGIN = environment.url;
    resetPhone();
    resetFiles();
    try {
      // If there are any, they also tell best why the test has failed.
      await run(environment).finally(async () =>
        expect(await exceptions(environment.control)).toEqual([]),
      );
    } finally {
      killApp();
      environment.close();
    }
  };
  test(name, goOn, LONGEST);
}

/** The app gathers what it reports for a moment. */
export const untilReported = () => pause(500);

/** What the app has reported that must never happen. */
async function exceptions(control: Control): Promise<unknown[]> {
  await untilReported();
  type Call = { call: string; args: unknown[] };
  const calls = await control<Call[]>('collected', { channel: 'crashReports' });
  return calls.filter(({ call }) => call === 'captureException').map(({ args }) => args);
}

async function eventually<Found>(what: string, find: () => Found | undefined): Promise<Found> {
  const end = Date.now() + TIMEOUT_MS;
  while (Date.now() < end) {
    const found = find();
    if (found) {
      return found;
    }
    await pause(50);
  }
  throw new Error(`${what}. There is: ${textsOnScreen()}`);
}

function textsOnScreen(): string {
  const texts = named(/./).map(({ props }) => props.accessibilityLabel ?? props.children);
  return texts
    .flat(3)
    .filter((text) => typeof text === 'string')
    .join(' | ');
}

/** Without the screens that lie below, what a dialog covers, and a menu that is closed. */
function named(name: string | RegExp): ReactTestInstance[] {
  const { screen, isHiddenFromAccessibility } = testing();
  const all = { includeHiddenElements: true };
  const found = [...screen.queryAllByLabelText(name, all), ...screen.queryAllByText(name, all)];
  const cache = new WeakMap<ReactTestInstance, boolean>();
  for (const shown of found.flatMap(shownAround)) {
    cache.set(shown, false);
  }
  return found.filter((thing) => !isHiddenFromAccessibility(thing, { cache }));
}

/** What an animation has brought to light keeps that beside its properties. */
function shownAround(thing: ReactTestInstance | null): ReactTestInstance[] {
  if (!thing) {
    return [];
  }
  const { importantForAccessibility } = thing.props.jestAnimatedProps?.value ?? {};
  return [...(importantForAccessibility === 'auto' ? [thing] : []), ...shownAround(thing.parent)];
}

/** The first that is there, or comes, of any of these names. */
export const find = (...names: (string | RegExp)[]) =>
  eventually(`No "${names.join('" or "')}"`, () => names.flatMap(named)[0]);

export const see = async (text: string | RegExp): Promise<void> => void (await find(text));

export const miss = async (text: string | RegExp): Promise<void> =>
  void (await eventually(`"${text}" stays`, () => named(text).length === 0));

/** With a finger, which comes down and leaves; what is disabled doesn't feel it. */
export const touch = (thing: ReactTestInstance): Promise<void> => testing().userEvent.press(thing);

export const press = async (name: string | RegExp): Promise<void> => touch(await find(name));

export async function type(label: string, text: string): Promise<void> {
  testing().fireEvent.changeText(await find(label), text);
}

/** Of its own accord, while the test does this. */
export async function awaitRestart(action: () => Promise<void>): Promise<void> {
  const { restarts } = phone;
  await action();
  await eventually('The app has not restarted', () => phone.restarts > restarts);
}

/** By a code, as somebody who has never been on this phone. */
export async function signIn({ control }: PhoneTestEnvironment, mobile: string): Promise<void> {
  await type('Mobile number', mobile);
  await press('Get Started');
  await find('Digit 1 of 4');
  await type('Digit 1 of 4', await control('code', { mobile }));
  await see('All Battles');
}

/** Before the app starts: its player has played on this phone, and allows it to know the place. */
export async function settle({ control }: PhoneTestEnvironment, mobile: string): Promise<void> {
  const { userId, sid } = await control<{ userId: number; sid: string }>('signIn', { mobile });
  phone.cookies.set('connect.sid', sid);
  phone.storage.set('preference:USER_ID', String(userId));
  phone.storage.set('value:DONT_SHOW_HOW_TO_PLAY', 'true');
  phone.permissions = new Set(Object.values(PERMISSIONS));
}
