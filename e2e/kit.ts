import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { type BrowserContext, chromium, type Locator, type Page } from 'playwright-core';
import { type Backend, startBackend } from '../backend/server';
import { findBrowser } from '../scripts/prepare.mjs';
import { type Cable, layCable } from './cable';

export const SMALL = { width: 360, height: 640 };
export const LARGE = { width: 412, height: 915 };
/** On a computer, where the app stands in a column. */
export const WIDE = { width: 1280, height: 720 };

/** Where pictures of a walk go; see them after a failure. */
const SHOTS = process.env.SHOTS ?? 'dist/shots';

/** To the app a busy machine looks like a weak link, over which it joins nothing. */
const PATIENT = {
  common: { gameLobby: { joinApiPingThreshold: 30_000, pingThreshold: 30_000 } },
};

export const MUMBAI = { latitude: 19.07, longitude: 72.88 };

export interface Player {
  page: Page;
  context: BrowserContext;
  cable: Cable;
  /** What carries this label or text. */
  find(name: string | RegExp): Locator;
  press(name: string | RegExp): Promise<void>;
  see(text: string | RegExp, timeout?: number): Promise<void>;
  type(label: string, text: string): Promise<void>;
  /** Sends the app to the background, where a phone lets nothing run; later it comes back. */
  leaveApp(): Promise<void>;
  returnToApp(): Promise<void>;
  shot(name: string): Promise<string>;
  /** The app once more, as the same player on the same phone. */
  openWindow(): Promise<Player>;
}

export interface House {
  backend: Backend;
  control<T = unknown>(name: string, options?: object): Promise<T>;
  /** Opens the app as one more phone. `signedIn` is a phone number: that player skips the code. */
  phone(options?: PhoneOptions): Promise<Player>;
  /** Of all phones as they stand. */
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

export async function openHouse(web: string): Promise<House> {
  const backend = await startBackend({ port: Number(process.env.PORT ?? 0), web });
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--no-sandbox', '--autoplay-policy=no-user-gesture-required'],
  });
  const players: Player[] = [];
  const control: House['control'] = async (name, options = {}) => {
    const reply = await fetch(`${backend.url}/control/${name}`, {
      method: 'POST',
      body: JSON.stringify(options),
    });
    return reply.json();
  };
  await control('file', { path: 'app/appConfig.json', value: PATIENT });
  // Nothing comes over what a walk is about to press, unless the walk is about contests.
  await control('contestNews', { tileEvery: null });
  await control('contests', { intros: false });
  // No tile slides over what a walk is about to press, unless the walk is about tiles.
  await control('leagueNews', { tileAfter: null });

  return {
    backend,
    control,
    async phone({ size = SMALL, signedIn, path = '/', knowsRules, place = MUMBAI } = {}) {
      const cable = await layCable(Number(new URL(backend.url).port));
      const url = `http://localhost:${cable.port}`;
      const context = await browser.newContext({
        viewport: size,
        deviceScaleFactor: 2,
        hasTouch: true,
        locale: 'en-IN',
        timezoneId: 'Asia/Kolkata',
        ...(place && { permissions: ['geolocation'], geolocation: place }),
      });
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
        const player = playerOn(await context.newPage(), cable, openPlayer);
        players.push(player);
        await player.page.goto(url + path);
        return player;
      };
      return openPlayer();
    },
    async takePictures(name) {
      for (const [index, player] of players.entries()) {
        console.error(await player.shot(`${name}-${index + 1}`));
      }
    },
    async close() {
      await browser.close();
      for (const { cable } of players) {
        cable.close();
      }
      await backend.close();
    },
  };
}

function playerOn(page: Page, cable: Cable, openWindow: () => Promise<Player>): Player {
  const context = page.context();
  page.on('pageerror', (error) => console.error(`page: ${error.stack ?? error}`));
  const find = (name: string | RegExp) =>
    page
      .getByLabel(name, { exact: true })
      .or(page.getByText(name, { exact: true }))
      .first();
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
    cable,
    openWindow,
    find,
    press: (name) => find(name).click({ timeout: 10_000 }),
    see: (text, timeout = 10_000) => page.getByText(text).first().waitFor({ timeout }),
    type: (label, text) => page.getByLabel(label, { exact: true }).first().fill(text),
    async leaveApp() {
      await setVisible('hidden');
      await setRunning('frozen');
    },
    async returnToApp() {
      await setRunning('active');
      await setVisible('visible');
    },
    async shot(name) {
      mkdirSync(SHOTS, { recursive: true });
      const path = join(SHOTS, `${name.replace(/\W+/g, '-')}.png`);
      await page.screenshot({ path });
      return path;
    },
  };
}
