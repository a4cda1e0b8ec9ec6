import { type Account, nameAtFirst } from '../accounts';
import { gamesOf, type PlayedGame } from '../lobby/history';
import { invitationsBy } from '../referral/invitations';
import { rupees, transactionsOf } from '../wallet';

const DAY = 24 * 60 * 60_000;

/** Time of a mission. Only what the player does in it counts. */
export interface Period {
  from: number;
  until: number;
}

const isIn = ({ from, until }: Period, time: number) => time >= from && time < until;

/** Something that every player can do for a reward, once in each period. */
export interface Task {
  id: string;
  /** The app replaces "#dc#" by the logo of discount credits. Non-breaking spaces keep the reward on one line. */
  name: string;
  text: string;
  category: string;
  /** Page that shows the mission besides the list of all missions. */
  page: 'lobby' | 'invite' | 'other';
  picture: string;
  /** In discount credits. */
  reward: number;
  goal: number;
  /** Returns the player's progress in this period, in the unit of `goal`. */
  progressIn: (player: Account, period: Period) => number;
  /** Text for what is counted, shown with the progress bar. Without it there is no bar. */
  unit?: string;
  /** Length of a period in milliseconds. */
  periodMs: number;
  button: string;
  /** Target of the button: a deep link (`dl`), or a page that the app knows by name (`redirect`). */
  buttonTarget: {
    dl?: string;
    redirect?: string;
    params?: { amtRequired?: number; link?: string };
  };
  /** Without them the app shows its own terms, which are about payments. */
  terms?: readonly string[];
  /** For the sample account: how long the current period has been running, in milliseconds. */
  headStart: number;
}

type Condition = (game: PlayedGame) => boolean;

const outcome = ({ standings, userId }: PlayedGame) =>
  standings.find((standing) => standing.userId === userId)?.outcome;
const isPlayed: Condition = (game) => outcome(game) !== 'cancelled' && !game.isLeague;
const isWon: Condition = (game) => isPlayed(game) && outcome(game) === 'won';
const isForFour: Condition = (game) => isPlayed(game) && game.template.players === 4;
const costs10: Condition = (game) => isPlayed(game) && game.template.fee >= 10;

const games =
  (counts: Condition) =>
  ({ userId }: Account, period: Period) =>
    gamesOf(userId).filter((game) => isIn(period, game.endedAt) && counts(game)).length;

/** When a player was last sent to an external page, by task id and user id. */
const visits = new Map<string, number>();

export function saveExternalVisit(task: Task, { userId }: Account, at: number): void {
  visits.set(`${task.id}:${userId}`, at);
}

const play = { page: 'lobby', button: 'Play Now', buttonTarget: { dl: 'gamelobby' } } as const;
const CANCELLED = 'Cancelled battles do not count.';
const IN_TIME = 'Claim the reward before the mission expires.';
const PAID_BY = '%brandName pays this reward in Discount Credits.';
const USUAL_TERMS = [IN_TIME, PAID_BY];

const wins: Task = {
  id: 'wins',
  name: 'Win 3 battles, get\u00a030\u00a0#dc#',
  text: 'In battles of any size',
  category: 'Wins',
  picture: 'wins',
  reward: 30,
  goal: 3,
  progressIn: games(isWon),
  unit: 'battles won',
  periodMs: 30 * DAY,
  terms: ['Only battles that you win count.', CANCELLED, IN_TIME, PAID_BY],
  headStart: 23.2 * DAY,
  ...play,
};
const battles: Task = {
  id: 'battles',
  name: 'Play 10 battles, win\u00a050\u00a0#dc#',
  text: 'In battles of ₹10 or more',
  category: 'Battles',
  picture: 'battles',
  reward: 50,
  goal: 10,
  progressIn: games(costs10),
  unit: 'battles played',
  periodMs: 30 * DAY,
  terms: ['Only battles with a fee of ₹10 or more count.', CANCELLED, IN_TIME, PAID_BY],
  headStart: 24.3 * DAY,
  ...play,
};
const daily: Task = {
  id: 'daily',
  name: 'Play a battle, win\u00a05\u00a0#dc#',
  text: 'There is a new one every day',
  category: 'Every day',
  picture: 'battles',
  reward: 5,
  goal: 1,
  progressIn: games(isPlayed),
  periodMs: DAY,
  terms: USUAL_TERMS,
  headStart: 0.1 * DAY,
  ...play,
};
const fours: Task = {
  id: 'fours',
  name: 'Play a 4-player battle, win\u00a010\u00a0#dc#',
  text: 'Four players, one board',
  category: 'Battles',
  picture: 'fours',
  reward: 10,
  goal: 1,
  progressIn: games(isForFour),
  periodMs: 7 * DAY,
  terms: USUAL_TERMS,
  headStart: 0.5 * DAY,
  ...play,
};
const friends: Task = {
  id: 'friends',
  name: 'Refer 3 friends, win\u00a0150\u00a0#dc#',
  text: 'Friends who register with your code',
  category: 'Friends',
  page: 'invite',
  picture: 'friends',
  reward: 150,
  goal: 3,
  progressIn: (player, period) =>
    invitationsBy(player).filter(({ joinedAt }) => isIn(period, joinedAt)).length,
  unit: 'friends joined',
  periodMs: 30 * DAY,
  button: 'Invite',
  buttonTarget: { redirect: 'InviteFriends' },
  terms: USUAL_TERMS,
  headStart: 28.5 * DAY,
};
const deposit: Task = {
  id: 'deposit',
  name: 'Add ₹100 cash, get\u00a010\u00a0#dc#',
  text: 'In one or more payments',
  category: 'Add cash',
  page: 'other',
  picture: 'deposit',
  reward: 10,
  goal: 100,
  progressIn: ({ userId }, period) =>
    rupees(
      transactionsOf(userId)
        .filter(({ reason, at }) => reason === 'deposit' && isIn(period, at))
        .reduce((sum, { amounts }) => sum + (amounts.deposit ?? 0), 0),
    ),
  unit: 'rupees added',
  periodMs: 14 * DAY,
  button: 'Add Cash',
  buttonTarget: { redirect: 'AddCash', params: { amtRequired: 100 } },
  headStart: 9 * DAY,
};
const profile: Task = {
  id: 'profile',
  name: 'Tell us your name, get\u00a05\u00a0#dc#',
  text: 'Friends find you by it',
  category: 'Profile',
  page: 'other',
  picture: 'profile',
  reward: 5,
  goal: 1,
  progressIn: ({ displayName, mobile }) => (displayName === nameAtFirst(mobile) ? 0 : 1),
  periodMs: 365 * DAY,
  button: 'Update',
  buttonTarget: { redirect: 'UpdateProfile' },
  terms: USUAL_TERMS,
  headStart: 0,
};
const FAIR_PLAY = 'fairPlay';
const fairPlay: Task = {
  id: FAIR_PLAY,
  name: 'Read how fair play works, get\u00a05\u00a0#dc#',
  text: 'A page of our web site',
  category: 'Fair play',
  page: 'other',
  picture: 'fairPlay',
  reward: 5,
  goal: 1,
  progressIn: ({ userId }, period) =>
    isIn(period, visits.get(`${FAIR_PLAY}:${userId}`) ?? 0) ? 1 : 0,
  periodMs: 90 * DAY,
  button: 'Read',
  buttonTarget: { redirect: 'External', params: { link: '/fair-play-policy' } },
  terms: USUAL_TERMS,
  headStart: 3 * DAY,
};

const paidTasks = [wins, battles, daily, fours, friends, deposit, profile, fairPlay];
/** For the free build, whose players neither pay nor win cash. */
const freeTasks = [wins, daily, fours, friends, profile, fairPlay];

export const tasksFor = (isFree: boolean): readonly Task[] => (isFree ? freeTasks : paidTasks);
