import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { type Backend, startBackend } from '../backend/server';
import { findBrowser } from '../scripts/prepare.mjs';

export const SMALL = { width: 360, height: 640 };
export const LARGE = { width: 412, height: 915 };

/** Where pictures of a walk go; see them after a failure. */
const SHOTS = process.env.SHOTS ?? 'dist/shots';

export interface Player {
  page: Page;
  context: BrowserContext;
  /** Presses what carries this label or text. */
  press(name: string): Promise<void>;
  see(text: string | RegExp, timeout?: number): Promise<void>;
  type(label: string, text: string): Promise<void>;
  shot(name: string): Promise<string>;
}

export interface House {
  backend: Backend;
  control<T = unknown>(name: string, options?: object): Promise<T>;
  /** Opens the app as one more phone. `signedIn` is a phone number: that player skips the code. */
  phone(options?: PhoneOptions): Promise<Player>;
  close(): Promise<void>;
}

export interface PhoneOptions {
  size?: { width: number; height: number };
  signedIn?: string;
  path?: string;
}

export async function openHouse(web: string): Promise<House> {
  const backend = await startBackend({ port: Number(process.env.PORT ?? 0), web });
  const browser: Browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--no-sandbox', '--autoplay-policy=no-user-gesture-required'],
  });
  const post = async (path: string, body: object) => {
    const reply = await fetch(`${backend.url}${path}`, {
      method: 'POST',
      body: JSON.stringify(body),
    });
    return reply.json();
  };

  return {
    backend,
    control: (name, options = {}) => post(`/control/${name}`, options),
    async phone({ size = SMALL, signedIn, path = '/' } = {}) {
      const context = await browser.newContext({
        viewport: size,
        deviceScaleFactor: 2,
        hasTouch: true,
        locale: 'en-IN',
        timezoneId: 'Asia/Kolkata',
      });
      if (signedIn) {
        const reply = await context.request.post(`${backend.url}/control-sign-in`, {
          data: { mobile: signedIn },
        });
        const { userId } = await reply.json();
        // What the app remembers of an earlier sign-in.
        await context.addInitScript((id) => {
          localStorage.setItem('preference:USER_ID', id);
        }, String(userId));
      }
      const page = await context.newPage();
      const player = playerOn(page, context);
      await page.goto(backend.url + path);
      return player;
    },
    async close() {
      await browser.close();
      await backend.close();
    },
  };
}

function playerOn(page: Page, context: BrowserContext): Player {
  const named = (name: string) =>
    page
      .getByLabel(name, { exact: true })
      .or(page.getByText(name, { exact: true }))
      .first();
  page.on('pageerror', (error) => console.error(`page: ${error.stack ?? error}`));
  return {
    page,
    context,
    press: (name) => named(name).click(),
    see: (text, timeout = 10_000) => page.getByText(text).first().waitFor({ timeout }),
    type: (label, text) => page.getByLabel(label, { exact: true }).first().fill(text),
    async shot(name) {
      mkdirSync(SHOTS, { recursive: true });
      const path = join(SHOTS, `${name}.png`);
      await page.screenshot({ path });
      return path;
    },
  };
}
