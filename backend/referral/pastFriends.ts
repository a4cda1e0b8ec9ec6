import { type Account, openAccount } from '../accounts';
import { now } from '../clock';
import { addFinishedGame } from '../lobby/history';
import { findTemplate } from '../lobby/templates';
import { acceptInvitation } from './invitations';

const DAY = 24 * 60 * 60_000;

interface PastFriend {
  name: [first: string, last: string];
  picture: string;
  /** How many days ago the friend joined. */
  joined: number;
  /** Entry fees of the friend's games, with the number of days between joining and the game. */
  games: readonly [day: number, rupees: number][];
}

const FRIENDS: readonly PastFriend[] = [
  { name: ['Kavya', 'Nair'], picture: '/avatars/5.webp', joined: 96, games: [] },
  {
    name: ['Rohan', 'Das'],
    picture: '/avatars/4.webp',
    joined: 58,
    games: [
      [1, 100],
      [2, 1000],
      [5, 10_000],
      [9, 100_000],
      [20, 400_000],
    ],
  },
  { name: ['Harpreet', 'Gill'], picture: '/avatars/3.webp', joined: 6, games: [] },
  {
    name: ['Meera', 'Iyer'],
    picture: '/avatars/2.webp',
    joined: 1,
    games: [
      [0.2, 25],
      [0.6, 100],
      [0.7, 295],
    ],
  },
];

let lastNumber = 5_000_000_000;

/**
 * Gives the sample account four invited friends: one whose time ran out without a game, one with
 * all rewards, one who has not played yet, and one with the first rewards.
 */
export function createPastFriends(inviter: Account): void {
  const template = findTemplate(5002);
  if (!template) {
    return;
  }
  for (const { name, picture, joined, games } of FRIENDS) {
    const [firstName, lastName] = name;
    lastNumber += 1;
    // Indian mobile numbers never begin with 5, so these numbers don't belong to real players.
    const friend = openAccount(String(lastNumber), {
      firstName,
      lastName,
      displayName: name.join(' '),
      picture,
    });
    const { userId } = friend;
    const joinedAt = now() - joined * DAY;
    acceptInvitation(friend, inviter.referralCode, joinedAt);
    for (const [day, fee] of games) {
      const endedAt = joinedAt + day * DAY;
      addFinishedGame({
        battleId: `past:${userId}:${day}`,
        userId,
        template: { ...template, fee },
        seats: [],
        standings: [{ userId, outcome: 'lost', rank: 2, score: 40, prize: 0 }],
        startedAt: endedAt,
        endedAt,
      });
    }
  }
}
