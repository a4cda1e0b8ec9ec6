import { readFile } from 'node:fs/promises';
import type { Hono } from 'hono';
import type { Account } from '../accounts';
import type { Seat } from '../table';
import type { RandomInteger } from '../table/dice';

const PICTURES = 'app/assets/pictures/avatars';

/** Names of the computer players. Each fits the avatar image with the same number. */
const COMPUTER_PLAYERS = [
  'Rohan',
  'Anaya',
  'Harpreet',
  'Kabir',
  'Meera',
  'Suresh',
  'Tara',
  'Vikram',
];
/** Higher than the id of any account. */
const FIRST_COMPUTER_ID = 900_000_001;

const avatarNumberOf = (userId: number) => userId % COMPUTER_PLAYERS.length;

const pathOf = (avatarNumber: number) => `/avatars/${avatarNumber + 1}.webp`;

export function avatarOf({ picture, userId }: Pick<Account, 'picture' | 'userId'>): string {
  return picture || pathOf(avatarNumberOf(userId));
}

/** Returns computer players for the empty seats. None has the avatar of a player at the table. */
export function computerSeats(
  count: number,
  players: readonly Seat[],
  chance: RandomInteger,
): Seat[] {
  const taken = players.map(({ userId }) => avatarNumberOf(userId));
  const freeNumbers = COMPUTER_PLAYERS.map((_, avatarNumber) => avatarNumber).filter(
    (avatarNumber) => !taken.includes(avatarNumber),
  );
  const first = chance(freeNumbers.length);
  return Array.from({ length: count }, (_, index) => {
    const avatarNumber = freeNumbers[(first + index) % freeNumbers.length] ?? 0;
    return {
      userId: FIRST_COMPUTER_ID + index,
      name: COMPUTER_PLAYERS[avatarNumber] ?? '',
      avatar: pathOf(avatarNumber),
      computer: true,
    };
  });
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
