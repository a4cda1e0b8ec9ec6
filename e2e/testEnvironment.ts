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
/** Window on a computer, where the app fills only a column in the middle. */
export const WIDE = { width: 1280, height: 720 };

/** Folder for the screenshots and traces of failed tests. */
const SHOTS = process.env.SHOTS ?? 'dist/shots';
/** Whether to record all steps of a test, for `npx playwright-core show-trace`. */
const IS_TRACED = Boolean(process.env.TRACE);

export const MUMBAI = { latitude: 19.07, longitude: 72.88 };

/** One window of the app, with the actions of its player. */
export interface Player {
  page: Page;
  context: BrowserContext;
  network: NetworkProxy;
  /** Returns the first element with exactly this label or text, even if it is hidden. */
  find(name: string | RegExp): Locator;
  /** Waits for the first visible element with this label or text, and clicks it. */
  press(name: string | RegExp): Promise<void>;
  /**
   * Clicks the last element with this label. It is on the topmost screen, if others have the same
   * label.
   */
  pressLast(name: string | RegExp): Promise<void>;
  see(text: string | RegExp): Promise<void>;
  waitUntilGone(text: string | RegExp): Promise<void>;
  /**
   * Waits until each of the texts has appeared, even if only for a moment. Call this before the
   * action that shows them. It checks every frame, while `see` checks only about twice a second.
   */
  seeBriefly(...texts: string[]): Promise<void>;
  type(label: string, text: string): Promise<void>;
  /**
   * Lets requests to this URL reach the server, but drops the replies: the next `times`, or all.
   */
  dropReplies(url: RegExp, times?: number): Promise<void>;
  /** Sends the app to the background, and stops its code as a phone does. */
  leaveApp(): Promise<void>;
  returnToApp(): Promise<void>;
  /**
   * Moves the app's clock (`performance.now`) forward, for example past the time in which a button
   * ignores a second press.
   */
  skipTime(milliseconds: number): Promise<void>;
  /** Takes a screenshot, and returns the path of its file. */
  shot(name: string): Promise<string>;
  /** Opens the app in a second window of the same browser, so the same player is signed in. */
  openWindow(): Promise<Player>;
}

export interface TestEnvironment {
  backend: Backend;
  control: Control;
  /** Opens the app on a new phone. */
  phone(options?: PhoneOptions): Promise<Player>;
  /** Saves screenshots of all windows, and the traces if the test is traced. */
  takePictures(name: string): Promise<void>;
  close(): Promise<void>;
}

export interface PhoneOptions {
  size?: { width: number; height: number };
  /** Phone number of a player who is already signed in. */
  signedIn?: string;
  path?: string;
  /** The phone's location, which the app may read. null: the player has not allowed that yet. */
  location?: { latitude: number; longitude: number } | null;
  /** Whether the player has read the rules, so that the app doesn't show them before a game. */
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
    async phone({ size = SMALL, signedIn, path = '/', knowsRules, location = MUMBAI } = {}) {
      const network = await openNetworkProxy(Number(port));
      const url = `http://localhost:${network.port}`;
      const context = await browser.newContext({
        viewport: size,
        deviceScaleFactor: 2,
        hasTouch: true,
        locale: 'en-IN',
        timezoneId: 'Asia/Kolkata',
        ...(location && { permissions: ['geolocation'], geolocation: location }),
      });
      context.setDefaultTimeout(TIMEOUT_MS);
      if (IS_TRACED) {
        await context.tracing.start({ screenshots: true, snapshots: true });
      }
      const storedValues: Record<string, string> = {};
      if (signedIn) {
        const data = { mobile: signedIn };
        const reply = await context.request.post(`${url}/control/signIn`, { data });
        const { userId } = await reply.json();
        storedValues['preference:USER_ID'] = String(userId);
      }
      if (knowsRules) {
        storedValues['value:DONT_SHOW_HOW_TO_PLAY'] = 'true';
      }
      await context.addInitScript((values) => {
        for (const [key, value] of Object.entries(values)) {
          localStorage.setItem(key, value);
        }
      }, storedValues);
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
        if (player.page.isClosed()) {
          continue;
        }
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
  const setLifecycle = async (state: 'active' | 'frozen') => {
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
    waitUntilGone: (text) => visible(page.getByText(text)).waitFor({ state: 'detached' }),
    async seeBriefly(...texts) {
      const wait = (text: string) =>
        page.waitForFunction((wanted) => document.body.textContent?.includes(wanted), text);
      await Promise.all(texts.map(wait));
    },
    type: (label, text) => page.getByLabel(label, { exact: true }).first().fill(text),
    async dropReplies(url, times) {
      const dropReply = async (route: Route) => {
        await route.fetch();
        await route.abort();
      };
      await context.route(url, dropReply, { times });
    },
    async leaveApp() {
      await setVisible('hidden');
      await setLifecycle('frozen');
    },
    async returnToApp() {
      await setLifecycle('active');
      await setVisible('visible');
    },
    skipTime: (milliseconds) =>
      page.evaluate((skippedMs) => {
        const now = performance.now.bind(performance);
        performance.now = () => now() + skippedMs;
      }, milliseconds),
    async shot(name) {
      mkdirSync(SHOTS, { recursive: true });
      const path = join(SHOTS, `${fileName(name)}.png`);
      await page.screenshot({ path });
      return path;
    },
  };
}
