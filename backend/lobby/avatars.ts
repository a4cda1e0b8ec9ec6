import { readFile } from 'node:fs/promises';
import type { Hono } from 'hono';
import type { Account } from '../accounts';
import type { Seat } from '../table';
import type { Chance } from '../table/dice';

const PICTURES = 'app/assets/pictures/avatars';

/** Computer opponents, each with the name that fits the picture of this place. */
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
/** Above all accounts. */
const FIRST_COMPUTER_ID = 900_000_001;

const avatarNumberOf = (userId: number) => userId % COMPUTER_PLAYERS.length;

const pathOf = (face: number) => `/avatars/${face + 1}.webp`;

export function avatarOf({ picture, userId }: Pick<Account, 'picture' | 'userId'>): string {
  return picture || pathOf(avatarNumberOf(userId));
}

/** Opponents for the seats that stay empty, none of them with the face of a player. */
export function computerSeats(count: number, players: readonly Seat[], chance: Chance): Seat[] {
  const taken = players.map(({ userId }) => avatarNumberOf(userId));
  const faces = COMPUTER_PLAYERS.map((_, face) => face).filter((face) => !taken.includes(face));
  const first = chance(faces.length);
  return Array.from({ length: count }, (_, index) => {
    const face = faces[(first + index) % faces.length] ?? 0;
    return {
      userId: FIRST_COMPUTER_ID + index,
      name: COMPUTER_PLAYERS[face] ?? '',
      avatar: pathOf(face),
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
