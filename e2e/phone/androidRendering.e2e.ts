import { type ColorValue, processColor, StyleSheet, type TextStyle } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { testingLibrary } from './app';
import { pause } from './nativeMocks/process';
import { find, phoneTest, see, startApp } from './phoneTest';
import { nameFaults, screenReaderFaults } from './screenReader';

const PAGES = ['platform', 'game', 'other', 'identity', 'battles', 'offers', 'dialogs'];

/** Letters that extend below the baseline. */
const DESCENDERS = /[gjpqy]/;
/** Minimal ratio of line height to font size. In lower lines, Android cuts off descenders. */
const MIN_LINE_HEIGHT = 1.24;

const isTransparent = (color?: ColorValue): boolean => Number(processColor(color)) >>> 24 < 255;

const textOf = ({ children }: ReactTestInstance): string =>
  children.map((child) => (typeof child === 'string' ? child : textOf(child))).join('');

/**
 * Returns what is wrong with an element that works in browsers, but looks wrong on Android or
 * crashes there.
 */
function faultOf(element: ReactTestInstance): string | undefined {
  const style: TextStyle = StyleSheet.flatten(element.props.style) ?? {};
  const { fontSize = 14, lineHeight, borderStyle, borderRadius, borderColor } = style;
  if (Object.values(style).some(Number.isNaN)) {
    return 'NaN in the style';
  }
  if (borderStyle === 'dashed' && !borderRadius && isTransparent(borderColor)) {
    return 'a dashed border that is drawn solid, because its colour is transparent';
  }
  if (String(element.type) !== 'Text') {
    return element.children.some((child) => typeof child === 'string')
      ? 'text outside of a Text component'
      : undefined;
  }
  const isLow = lineHeight !== undefined && lineHeight < MIN_LINE_HEIGHT * fontSize;
  return isLow && DESCENDERS.test(textOf(element)) ? 'letters that are cut off below' : undefined;
}

function faultsBelow(root: ReactTestInstance): string[] {
  const elements = root.findAll(({ type }) => typeof type === 'string' && !/^RNSVG/.test(type));
  return elements.flatMap((element) => {
    const fault = faultOf(element);
    return fault ? [`${fault}: "${textOf(element)}" ${JSON.stringify(element.props.style)}`] : [];
  });
}

phoneTest('all components and dialogs are drawn and read correctly on Android', async () => {
  const gallery = { requestedPage: () => PAGES[0], requestedOption: () => null };
  jest.doMock('../../app/shell/gallery/requestedPage', () => gallery);
  startApp();
  await see('Texts');
  const root = testingLibrary().screen.UNSAFE_root;
  const faults = new Set<string>();
  const collectFaults = async (delay: number, readerFaults: () => string[]) => {
    await pause(delay);
    for (const fault of [...faultsBelow(root), ...readerFaults()]) {
      faults.add(fault);
    }
  };
  for (const page of PAGES) {
    await testingLibrary().userEvent.press(await find(page));
    // The samples on these pages have no actions.
    await collectFaults(500, nameFaults);
  }
  const openers = root.findAll(({ type }) => typeof type === 'function' && type.name === 'Opener');
  // Each dialog replaces the previous one. The KYC dialog is left out, because it needs a signed-in
  // player.
  for (const { name, onPress } of openers.map(({ props }) => props)) {
    if (/^[A-Z_]+$/.test(name) && name !== 'OSTRA_KYC_MODAL') {
      onPress();
      await collectFaults(200, screenReaderFaults);
    }
  }
  expect([...faults]).toEqual([]);
});
