import { findAccountByMobile } from '../backend/accounts';
import { openAccountWithHistory } from '../backend/pastGames';
import { type Player, type TestEnvironment, TIMEOUT_MS } from './testEnvironment';

/** The main screens, each with the buttons that open it from the lobby. */
const SCREENS = {
  Home: ['Home'],
  'My Games': ['My Games'],
  Tournaments: ['My Games', 'Tournaments'],
  Referral: ['Referral'],
  'Earn Cash': ['Earn Cash'],
  Menu: ['Open menu'],
  'My Profile': ['Open menu', /^My Profile, /],
  Missions: ['Open menu', 'My Missions and Rewards'],
} satisfies Record<string, (string | RegExp)[]>;
export type ScreenName = keyof typeof SCREENS;
export const ALL_SCREENS = Object.keys(SCREENS) as ScreenName[];

/** Limit for checks that walk through many screens, also on a busy machine. */
export const WALK_TIMEOUT_MS = 1_200_000;

/**
 * Opens a phone on which the app has not started yet. Its player has past games. Nothing on the
 * screens depends on chance: there are no announcements, and no simulated players join contests.
 */
export async function openPhone(environment: TestEnvironment, mobile: string): Promise<Player> {
  if (!findAccountByMobile(mobile)) {
    openAccountWithHistory(mobile, 'rara_paid');
  }
  const { control, phone } = environment;
  await control('contests', { open: 3_600_000, crowd: 0, quiet: 3_600_000, intros: false });
  // The first start of the app has no offers above the battles, the second has.
  await control('config', { name: 'app_upgrade_config', value: { showOfferBanners: false } });
  return phone({ signedIn: mobile, knowsRules: true, path: '/icon.svg' });
}

/** Starts the app, or reloads it, and waits for the lobby. */
export async function startApp(player: Player): Promise<void> {
  // On a busy machine the page's load event may come long after the lobby.
  await player.page.goto(new URL('/', player.page.url()).href, { waitUntil: 'commit' });
  await awaitLobby(player);
}

const buttonsNamed = ({ page }: Player, name: string | RegExp) =>
  page
    .getByLabel(name, { exact: true })
    .or(page.getByText(name, { exact: true }))
    .filter({ visible: true });

/** Waits for the lobby. Presses Retry if the start has failed, as a player would. */
async function awaitLobby(player: Player): Promise<void> {
  const lobby = buttonsNamed(player, 'All Battles').first();
  const retry = buttonsNamed(player, 'Retry').first();
  await lobby.or(retry).first().waitFor();
  while (!(await lobby.isVisible())) {
    // The lobby may replace the button before the press.
    await retry.click({ timeout: 1000 }).catch(() => {});
  }
}

/**
 * Presses a button of the topmost screen. Others may have the same label, and the browser takes them
 * for visible.
 */
export async function pressTopmost(player: Player, name: string | RegExp): Promise<void> {
  const buttons = buttonsNamed(player, name);
  await buttons.first().waitFor();
  const index = await buttons.evaluateAll((elements) =>
    elements.findLastIndex((element) => {
      const { left, top, width, height } = element.getBoundingClientRect();
      const topmost = document.elementFromPoint(left + width / 2, top + height / 2);
      return element.contains(topmost);
    }),
  );
  await (index < 0 ? buttons.last() : buttons.nth(index)).click();
}

/** Opens a screen from the lobby. */
export async function openScreen(player: Player, name: ScreenName): Promise<void> {
  for (const button of SCREENS[name]) {
    await pressTopmost(player, button);
  }
}

/** Toast that disappears by itself after a few seconds. */
const BACK_ONLINE = 'Internet connection is back';

/** Texts that change without the server. */
const VARIABLE = [
  // Countdowns consist of single characters.
  [/(^|\n)(\d\n)+[dhms](\n(\d\n)+[dhms])*(?=\n|$)/g, '$1<countdown>'],
  [/\b\d+[dhms]( \d+[dhms])*\b|\b\d+(:\d\d)+\b/g, '<countdown>'],
  [/[\d,]+(?= Online)/g, '<count>'],
] as const;

/**
 * Runs in the page, and returns the texts and labels of all elements on the topmost screen or
 * dialog. Functions in here must not have names, because the compiler would add code that pages
 * don't have.
 */
function collectTexts(): string[] {
  const [x, y] = [innerWidth / 2, innerHeight / 2];
  const middle = document.elementFromPoint(x, y);
  return [...document.querySelectorAll('body *')].flatMap((element) => {
    const text = [...element.childNodes]
      .map((node) => (node.nodeType === Node.TEXT_NODE ? node.nodeValue : ''))
      .join('')
      .trim();
    const label = element.getAttribute('aria-label');
    const isDisabled = element.getAttribute('aria-disabled') === 'true';
    const found = [text, label ? `${label}${isDisabled ? ' (disabled)' : ''}` : ''].filter(Boolean);
    if (
      found.length === 0 ||
      !element.checkVisibility({ opacityProperty: true, visibilityProperty: true })
    ) {
      return [];
    }
    const box = element.getBoundingClientRect();
    const topmost = document.elementFromPoint(
      (box.left + box.right) / 2,
      (box.top + box.bottom) / 2,
    );
    if (topmost && (element.contains(topmost) || topmost.contains(element))) {
      return found;
    }
    // The element may be outside the window, or below the bar with the tabs. Then the smallest
    // ancestor in the middle of the window shows whether its screen is covered.
    for (let area: Element | null = element; area; area = area.parentElement) {
      const { left, right, top, bottom } = area.getBoundingClientRect();
      const isTall = top <= y && y <= bottom;
      if (isTall && left <= x && x <= right) {
        return area.contains(middle) || middle?.contains(area) ? found : [];
      }
      if (isTall && (right <= 0 || left >= innerWidth)) {
        // A screen or menu beside the window.
        return [];
      }
    }
    return [];
  });
}

/**
 * Returns the different texts on the screen, and the labels of buttons and images. Labels of
 * disabled buttons end in "(disabled)".
 */
export async function readTexts({ page }: Player): Promise<string[]> {
  const texts = (await page.evaluate(collectTexts)).join('\n');
  const stable = VARIABLE.reduce((result, [pattern, name]) => result.replace(pattern, name), texts);
  return [...new Set(stable.split('\n'))].filter((text) => text !== BACK_ONLINE);
}

/** A screen is complete once its texts have not changed for this time. */
const SETTLED_MS = 3000;

/** Waits until the screen is complete, and returns its texts. */
export async function readSettledTexts(player: Player): Promise<string[]> {
  const end = Date.now() + TIMEOUT_MS;
  let texts = await readTexts(player);
  for (let since = Date.now(); Date.now() < since + SETTLED_MS; ) {
    await player.page.waitForTimeout(250);
    const next = await readTexts(player);
    const change = compareTexts(texts, next);
    if (change) {
      since = Date.now();
    }
    if (change && since > end) {
      throw new Error(`The screen keeps changing: ${change}`);
    }
    texts = next;
  }
  return texts;
}

/** Lists the first texts in a line that begins with the sign. */
const listTexts = (sign: string, texts: string[]) =>
  texts.length === 0
    ? ''
    : `\n  ${sign} ${texts.slice(0, 8).join(' | ')}${texts.length > 8 ? ` | … (${texts.length})` : ''}`;

/** Returns the differences as lines that begin with "-" or "+", or '' if the texts are the same. */
const compareTexts = (expected: string[], shown: string[]): string =>
  listTexts(
    '-',
    expected.filter((text) => !shown.includes(text)),
  ) +
  listTexts(
    '+',
    shown.filter((text) => !expected.includes(text)),
  );

/**
 * Waits until the screen shows these texts. Returns '' then, or the differences when the time is
 * over.
 */
export async function awaitTexts(player: Player, expected: string[], ms: number): Promise<string> {
  const end = Date.now() + ms;
  while (true) {
    const difference = compareTexts(expected, await readTexts(player));
    if (!difference || Date.now() > end) {
      return difference;
    }
    await player.page.waitForTimeout(250);
  }
}

/** Throws one error with all descriptions that are not empty. */
export function failWith(problems: string[]): void {
  const found = problems.filter(Boolean);
  if (found.length > 0) {
    throw new Error(`${found.length} problems:\n${found.join('\n')}`);
  }
}
