/*
 * Opens the gallery's pages and dialogs in the app within Jest, and searches the rendered elements
 * for styles that look wrong or crash on Android. `look` waits, then adds what `faultsBelow` finds
 * to one set, which must be empty at the end.
 */
import { type ColorValue, processColor, StyleSheet, type TextStyle } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { testing } from './app';
import { pause } from './nativeMocks/process';
import { phoneTest, press, see, startApp } from './phoneTest';

const PAGES = ['platform', 'game', 'other', 'identity', 'battles', 'offers', 'dialogs'];

const HANGING = /[gjpqy]/;
/** How much of its own size a line needs as height, or such letters lose their feet. */
const LOWEST_LINE = 1.24;

/**
 * `processColor` returns a number with alpha in its top 8 bits, and the shift leaves just these:
 * half transparent black gives 128. A missing colour becomes 0 and counts as see-through too.
 */
const isSeeThrough = (color?: ColorValue): boolean => Number(processColor(color)) >>> 24 < 255;

const textOf = ({ children }: ReactTestInstance): string =>
  children.map((child) => (typeof child === 'string' ? child : textOf(child))).join('');

/** What Android draws otherwise than a browser, or ends the app for. */
function faultOf(thing: ReactTestInstance): string | undefined {
  const style: TextStyle = StyleSheet.flatten(thing.props.style) ?? {};
  const { fontSize = 14, lineHeight, borderStyle, borderRadius, borderColor } = style;
  // `Number.isNaN` is true for NaN alone, so strings such as '50%' pass.
  if (Object.values(style).some(Number.isNaN)) {
    return 'a size that is no number';
  }
  if (borderStyle === 'dashed' && !borderRadius && isSeeThrough(borderColor)) {
    return 'dashes that become a line, since they are see-through';
  }
  if (String(thing.type) !== 'Text') {
    return thing.children.some((child) => typeof child === 'string') ? 'a loose text' : undefined;
  }
  // At the default size of 14 the limit is 17.36, so a line height of 17 is too low and 18 is
  // enough.
  const isLow = lineHeight !== undefined && lineHeight < LOWEST_LINE * fontSize;
  return isLow && HANGING.test(textOf(thing)) ? 'letters without their feet' : undefined;
}

function faultsBelow(root: ReactTestInstance): string[] {
  // Keeps only native elements, whose type is a string. Components that wrap them would report the
  // same style again.
  const things = root.findAll(({ type }) => typeof type === 'string' && !/^RNSVG/.test(type));
  return things.flatMap((thing) => {
    const fault = faultOf(thing);
    return fault ? [`${fault}: "${textOf(thing)}" ${JSON.stringify(thing.props.style)}`] : [];
  });
}

phoneTest('Android draws all parts of the app as browsers do', async () => {
  const gallery = { requestedPage: () => PAGES[0], requestedOption: () => null };
  // `doMock` is not hoisted, so it has to run before `startApp` loads the app's modules.
  jest.doMock('../../app/shell/gallery/requestedPage', () => gallery);
  startApp();
  await see('Texts');
  const root = testing().screen.UNSAFE_root;
  const faults = new Set<string>();
  const look = async (wait: number) => {
    await pause(wait);
    for (const fault of faultsBelow(root)) {
      faults.add(fault);
    }
  };
  for (const page of PAGES) {
    await press(page);
    await look(500);
  }
  // Searched while the last page, "dialogs", is still open.
  const openers = root.findAll(({ type }) => typeof type === 'function' && type.name === 'Opener');
  // Each takes the place of the one before. The identity check's needs a player.
  for (const { name, onPress } of openers.map(({ props }) => props)) {
    if (/^[A-Z_]+$/.test(name) && name !== 'OSTRA_KYC_MODAL') {
      onPress();
      await look(200);
    }
  }
  expect([...faults]).toEqual([]);
});
