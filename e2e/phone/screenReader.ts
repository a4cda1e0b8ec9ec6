/**
 * Checks what Android's screen reader gets from the app. It stops at each element that is
 * `accessible` or clickable, and reads the element's label or, without a label, all texts inside.
 * Elements inside that are stops themselves are read separately.
 */

import type { ReactTestInstance } from 'react-test-renderer';
import { testingLibrary } from './app';

type Node = ReactTestInstance | string;

const isHost = (node: Node): node is ReactTestInstance =>
  typeof node !== 'string' && typeof node.type === 'string';

/** Returns the native views and texts directly below an element. */
const contentOf = (element: ReactTestInstance): Node[] =>
  element.children.flatMap((child) =>
    typeof child === 'string' || isHost(child) ? [child] : contentOf(child),
  );

function isHidden({ props }: ReactTestInstance): boolean {
  // Reanimated stores animated properties separately.
  const { importantForAccessibility, style } = { ...props, ...props.jestAnimatedProps?.value };
  const styles = [style].flat(9);
  return (
    importantForAccessibility === 'no-hide-descendants' ||
    props['aria-hidden'] === true ||
    styles.findLast((part) => part?.display)?.display === 'none'
  );
}

const isClickable = ({ props }: ReactTestInstance): boolean =>
  Boolean(props.onClick) && props.focusable !== false;

const isStop = (element: ReactTestInstance): boolean =>
  element.props.accessible === true ||
  (isClickable(element) && element.props.accessible !== false) ||
  String(element.type) === 'TextInput';

const labelOf = ({ props }: ReactTestInstance): string | undefined =>
  props.accessibilityLabel ?? props['aria-label'];

/** Returns the texts that are read together with an element, without its own label. */
function textsIn(element: ReactTestInstance): string[] {
  if (String(element.type) === 'Text') {
    return [textOf(element)];
  }
  return contentOf(element).flatMap((child) => {
    if (!isHost(child) || isHidden(child) || isStop(child)) {
      return [];
    }
    const label = labelOf(child);
    return label === undefined ? textsIn(child) : [label];
  });
}

const textOf = (element: ReactTestInstance): string =>
  contentOf(element)
    .map((child) => (isHost(child) ? textOf(child) : child))
    .join('');

const words = (text: string): string => text.toLowerCase().replace(/\s+/g, ' ').trim();

const nameOf = (element: ReactTestInstance): string =>
  labelOf(element) ?? textsIn(element).filter(words).join(', ');

/** Names from the code, such as "login-button" or "otpButton". */
const TECHNICAL = /^[a-z]+([-_][a-z]+)+$|^[a-z]+[A-Z]\w*$/;

function nameFaultOf(element: ReactTestInstance): string | undefined {
  const name = nameOf(element);
  if (!words(name)) {
    return `no name: ${placeOf(element)}`;
  }
  if (TECHNICAL.test(name)) {
    return `a technical name: "${name}"`;
  }
  // Other elements have a label only if their texts are hard to understand when read one by one.
  const texts = isClickable(element) ? textsIn(element).map(shortened) : [];
  const isBusy = element.props['aria-busy'] ?? element.props.accessibilityState?.busy;
  const read = isBusy ? `${words(name)} loading` : words(name);
  const hidden = texts.filter((text) => /\w/.test(text) && !read.includes(text));
  return hidden.length > 0 ? `"${name}" replaces "${hidden.join('", "')}"` : undefined;
}

/** Returns a text without the dots at the end of one that was too long. */
const shortened = (text: string): string => words(text).replace(/\.\.\.$/, '');

function isWithoutAction(element: ReactTestInstance): boolean {
  const { accessibilityRole, role = accessibilityRole, accessibilityState } = element.props;
  const isDisabled = element.props['aria-disabled'] ?? accessibilityState?.disabled;
  return role === 'button' && !isDisabled && !isClickable(element);
}

/** Returns the names of the components around an element, to find it in the code. */
function placeOf(element: ReactTestInstance): string {
  const names: string[] = [];
  for (let above = element.parent; above && names.length < 6; above = above.parent) {
    const type = above.type as { displayName?: string; name?: string };
    const name = typeof above.type === 'string' ? '' : (type.displayName ?? type.name);
    if (name && !/^(View|Pressable|Touchable|Animated|Anonymous)/.test(name)) {
      names.push(name);
    }
  }
  return names.join(' < ');
}

const findHosts = (
  root: ReactTestInstance,
  isWanted: (element: ReactTestInstance) => boolean,
): ReactTestInstance[] =>
  contentOf(root).flatMap((child) =>
    !isHost(child) || isHidden(child)
      ? []
      : [...(isWanted(child) ? [child] : []), ...findHosts(child, isWanted)],
  );

const isReadable = (element: ReactTestInstance) =>
  isStop(element) || (String(element.type) === 'Text' && words(textOf(element)) !== '');

/** Returns the controls whose names are missing, technical, or hide a text. */
export const nameFaults = (): string[] =>
  findHosts(openWindow(), isStop).flatMap((element) => nameFaultOf(element) ?? []);

/**
 * Returns what a player with a screen reader can't use or understand on the current screen: also
 * buttons that react only to touches, and texts behind a dialog.
 */
export function screenReaderFaults(): string[] {
  const readable = findHosts(openWindow(), isReadable);
  const dialog = findHosts(openWindow(), ({ props }) => props.role === 'dialog').at(-1);
  const inDialog = new Set(dialog && findHosts(dialog, isReadable));
  const covered = dialog ? readable.filter((element) => !inDialog.has(element)) : [];
  return [
    ...nameFaults(),
    ...readable.filter(isWithoutAction).map((element) => `no click action: "${nameOf(element)}"`),
    ...covered.map((element) => `behind a dialog: "${nameOf(element)}"`),
  ];
}

/** Returns the topmost modal window, or else the app. The screen reader stays inside of it. */
function openWindow(): ReactTestInstance {
  const root = testingLibrary().screen.UNSAFE_root;
  return findHosts(root, ({ type }) => String(type) === 'Modal').at(-1) ?? root;
}
