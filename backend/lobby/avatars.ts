import { readFile } from 'node:fs/promises';
import type { Hono } from 'hono';
import type { Account } from '../accounts';
import type { Seat } from '../table';

const PICTURES = 'app/assets/pictures/avatars';
const COUNT = 8;

const NAMES = [
  'Meera',
  'Kabir',
  'Anaya',
  'Rohan',
  'Ishaan',
  'Diya',
  'Arjun',
  'Tara',
  'Vikram',
  'Zoya',
];
/** Above all accounts. */
const FIRST_COMPUTER_ID = 900_000_001;

function address(picture: number, host = 'localhost'): string {
  return `http://${host}/avatars/${(picture % COUNT) + 1}.webp`;
}

export function avatarOf({ picture, userId }: Account, host?: string): string {
  return picture || address(userId, host);
}

export function computerSeat(index: number, host?: string): Seat {
  const face = Math.floor(Math.random() * NAMES.length);
  return {
    userId: FIRST_COMPUTER_ID + index,
    name: NAMES[(face + index) % NAMES.length] ?? 'Asha',
    avatar: address(face + index, host),
    computer: true,
  };
}

export function avatarRoutes(app: Hono): void {
  app.get('/avatars/:name{[1-8]\\.webp}', async (context) => {
    const picture = await readFile(`${PICTURES}/profileIcon${context.req.param('name')}`);
    return context.body(new Uint8Array(picture), 200, {
      'Content-Type': 'image/webp',
      'Cache-Control': 'max-age=86400',
    });
  });
}
