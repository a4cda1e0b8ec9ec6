import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import {
  type BrowserContext,
  chromium,
  type Locator,
  type Page,
  type Route,
} from 'playwright-core';
import type { Backend } from '../backend/server';
import { findBrowser } from '../scripts/prepare.mjs';
import { type NetworkProxy, openNetworkProxy } from './networkProxy';
import { type Control, openBackend } from './openBackend';
import { TIMEOUT_MS } from './timeouts';

export { PATIENT_LOBBY, TIMEOUT_MS } from './timeouts';

export const SMALL = { width: 360, height: 640 };
export const LARGE = { width: 412, height: 915 };
/** On a computer, where the app stands in a column. */
export const WIDE = { width: 1280, height: 720 };

/** Where pictures of a test go; see them after a failure. */
const SHOTS = process.env.SHOTS ?? 'dist/shots';
/** Has the browser write down what each phone did, for `npx playwright-core show-trace`. */
const IS_TRACED = Boolean(process.env.TRACE);

export const MUMBAI = { latitude: 19.07, longitude: 72.88 };

export interface Player {
  page: Page;
  context: BrowserContext;
  network: NetworkProxy;
  /** What carries this label or text. */
  find(name: string | RegExp): Locator;
  press(name: string | RegExp): Promise<void>;
  /** The last one of that label: in the screen in front, when those below it have the same. */
  pressLast(name: string): Promise<void>;
  see(text: string | RegExp): Promise<void>;
  /** Waits until the text is nowhere to be seen. */
  miss(text: string | RegExp): Promise<void>;
  /**
   * Each of the texts has been there, if only for a moment. To be called before whatever brings them:
   * it looks at every picture that the page draws, `see` only twice a second.
   */
  glimpse(...texts: string[]): Promise<void>;
  type(label: string, text: string): Promise<void>;
  /** Calls to this address reach the server, but so many answers, or all, never come back. */
  loseAnswers(address: RegExp, times?: number): Promise<void>;
  /** Sends the app to the background, where a phone lets nothing run; later it comes back. */
  leaveApp(): Promise<void>;
  returnToApp(): Promise<void>;
  /** To the app so many milliseconds have gone by since whatever it did last, and nobody has waited. */
  letPass(milliseconds: number): Promise<void>;
  shot(name: string): Promise<string>;
  /** The app once more, as the same player on the same phone. */
  openWindow(): Promise<Player>;
}

export interface TestEnvironment {
  backend: Backend;
  control: Control;
  /** Opens the app as one more phone. `signedIn` is a phone number: that player skips the code. */
  phone(options?: PhoneOptions): Promise<Player>;
  /** Of all phones as they stand, and of the way there if it is traced. */
  takePictures(name: string): Promise<void>;
  close(): Promise<void>;
}

export interface PhoneOptions {
  size?: { width: number; height: number };
  signedIn?: string;
  path?: string;
  /** Where the phone is, and lets the app know it; null for a player who hasn't been asked yet. */
  place?: { latitude: number; longitude: number } | null;
  /** Has read the rules of the game before. */
  knowsRules?: boolean;
}

const fileName = (name: string) => name.replace(/\W+/g, '-');

export async function openTestEnvironment(web: string): Promise<TestEnvironment> {
  const { backend, control } = await openBackend({ port: Number(process.env.PORT ?? 0), web });
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--no-sandbox', '--autoplay-policy=no-user-gesture-required'],
  });
  const players: Player[] = [];
  const { port } = new URL(backend.url);

  return {
    backend,
    control,
    async phone({ size = SMALL, signedIn, path = '/', knowsRules, place = MUMBAI } = {}) {
      const network = await openNetworkProxy(Number(port));
      const url = `http://localhost:${network.port}`;
      const context = await browser.newContext({
        viewport: size,
        deviceScaleFactor: 2,
        hasTouch: true,
        locale: 'en-IN',
        timezoneId: 'Asia/Kolkata',
        ...(place && { permissions: ['geolocation'], geolocation: place }),
      });
      context.setDefaultTimeout(TIMEOUT_MS);
      if (IS_TRACED) {
        await context.tracing.start({ screenshots: true, snapshots: true });
      }
      const remembered: Record<string, string> = {};
      if (signedIn) {
        const data = { mobile: signedIn };
        const reply = await context.request.post(`${url}/control/signIn`, { data });
        const { userId } = await reply.json();
        remembered['preference:USER_ID'] = String(userId);
      }
      if (knowsRules) {
        remembered['value:DONT_SHOW_HOW_TO_PLAY'] = 'true';
      }
      await context.addInitScript((values) => {
        for (const [key, value] of Object.entries(values)) {
          localStorage.setItem(key, value);
        }
      }, remembered);
      const openPlayer = async (): Promise<Player> => {
        const player = playerOn(await context.newPage(), network, openPlayer);
        players.push(player);
        await player.page.goto(url + path);
        return player;
      };
      return openPlayer();
    },
    async takePictures(name) {
      for (const [index, context] of (IS_TRACED ? browser.contexts() : []).entries()) {
        const path = join(SHOTS, `${fileName(name)}-${index + 1}.zip`);
        await context.tracing.stop({ path });
        console.error(path);
      }
      for (const [index, player] of players.entries()) {
        console.error(await player.shot(`${name}-${index + 1}`));
      }
    },
    async close() {
      for (const context of browser.contexts()) {
        await context.unrouteAll({ behavior: 'ignoreErrors' });
      }
      await browser.close();
      for (const { network } of players) {
        network.close();
      }
      await backend.close();
    },
  };
}

function playerOn(page: Page, network: NetworkProxy, openWindow: () => Promise<Player>): Player {
  const context = page.context();
  page.on('pageerror', (error) => console.error(`page: ${error.stack ?? error}`));
  const named = (name: string | RegExp) =>
    page.getByLabel(name, { exact: true }).or(page.getByText(name, { exact: true }));
  const visible = (locator: Locator) => locator.filter({ visible: true }).first();
  const setVisible = (state: 'visible' | 'hidden') =>
    page.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', {
        value: visibilityState,
        configurable: true,
      });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  const setRunning = async (state: 'active' | 'frozen') => {
    const session = await context.newCDPSession(page);
    await session.send('Page.setWebLifecycleState', { state });
    await session.detach();
  };
  return {
    page,
    context,
    network,
    openWindow,
    find: (name) => named(name).first(),
    press: (name) => visible(named(name)).click(),
    pressLast: (name) => page.getByLabel(name, { exact: true }).last().click(),
    see: (text) => visible(page.getByText(text)).waitFor(),
    miss: (text) => visible(page.getByText(text)).waitFor({ state: 'detached' }),
    async glimpse(...texts) {
      const wait = (text: string) =>
        page.waitForFunction((wanted) => document.body.textContent?.includes(wanted), text);
      await Promise.all(texts.map(wait));
    },
    type: (label, text) => page.getByLabel(label, { exact: true }).first().fill(text),
    async loseAnswers(address, times) {
      const lose = async (route: Route) => {
        await route.fetch();
        await route.abort();
      };
      await context.route(address, lose, { times });
    },
    async leaveApp() {
      await setVisible('hidden');
      await setRunning('frozen');
    },
    async returnToApp() {
      await setRunning('active');
      await setVisible('visible');
    },
    letPass: (milliseconds) =>
      page.evaluate((more) => {
        const now = performance.now.bind(performance);
        performance.now = () => now() + more;
      }, milliseconds),
    async shot(name) {
      mkdirSync(SHOTS, { recursive: true });
      const path = join(SHOTS, `${fileName(name)}.png`);
      await page.screenshot({ path });
      return path;
    },
  };
}
