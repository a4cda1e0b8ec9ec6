import type { Context } from 'hono';
import { after } from './clock';
import { adjust, onControl } from './control';
import { sendLeagueOffers, tellOfOwnLeagues } from './leagues/leagueMessages';
import { promoteContest } from './lobby/contestMessages';
import { gamesOf, onGamePlayed } from './lobby/history';
import { templateOf } from './lobby/matchmaking';
import type { Template } from './lobby/templates';
import { sessionOf } from './sessions';

const settings = { isTold: true, delay: 3000 };
onControl(
  'announcements',
  `{isTold, delay}: whether players hear of leagues and contests by themselves: nothing before their first
game is over, then one thing at each return from a game, so many milliseconds after it. Of games that
they have paid for and may still play they hear at each look at the lobby. "leagueTile",
"contestTile" and "contests" {intros} bring them at once.`,
  (changes) => adjust(settings, changes),
);

/** Tells the player's phones; false when there is nothing of the kind at this moment. */
type News = (userId: number, templates: readonly Template[]) => boolean;

const tellOfContest =
  (kind: Template['contest']): News =>
  (userId, templates) => {
    const template = templates.find(({ contest }) => contest === kind);
    return template !== undefined && promoteContest(template, userId);
  };

const NEWS: readonly News[] = [
  sendLeagueOffers,
  tellOfContest('pooling'),
  tellOfContest('instant'),
];

/** At this return since the app's start it introduces contests by itself, and nothing else comes. */
const INTRODUCTION = 2;

/** What else comes alone, by the start of the app since the player's first game. */
export const AT_START = { newCode: 1, instantIntroduction: 2, newPackage: 3, advertising: 4 };

interface AnnouncementState {
  /** Of the app, since his first game. */
  starts: number;
  /** From a game to the lobby, since the app's start. */
  returns: number;
  /** A game that he has not come back from yet. */
  hasPlayed: boolean;
  /** Of the news, the one whose turn it is. */
  next: number;
}

const announcementStates = new Map<number, AnnouncementState>();
const announcementStateOf = (userId: number): AnnouncementState =>
  announcementStates.get(userId) ?? { starts: 0, returns: 0, hasPlayed: false, next: 0 };

function note(userId: number, changes: Partial<AnnouncementState>): void {
  announcementStates.set(userId, { ...announcementStateOf(userId), ...changes });
}

onGamePlayed(({ userId, standings }) => {
  const own = standings.find((standing) => standing.userId === userId);
  if (own?.outcome !== 'cancelled') {
    note(userId, { hasPlayed: true });
  }
});

export function noteStart(userId: number): void {
  if (gamesOf(userId).length > 0) {
    note(userId, { starts: announcementStateOf(userId).starts + 1, returns: 0, hasPlayed: false });
  }
}

/** Of the app whose call this is, since its player's first game. */
export const startsOf = (context: Context): number =>
  announcementStateOf(sessionOf(context)?.account.userId ?? 0).starts;

/** The player looks at the lobby. */
export function onLobbyOpened(userId: number, templates: readonly Template[]): void {
  const { hasPlayed, returns } = announcementStateOf(userId);
  if (hasPlayed) {
    note(userId, { hasPlayed: false, returns: returns + 1 });
  }
  const isNewsDue = hasPlayed && returns + 1 !== INTRODUCTION;
  announceLater(userId, () => {
    if (!tellOfOwnLeagues(userId) && isNewsDue) {
      announceNext(userId, templates);
    }
  });
}

/** The player's app is in touch; it may have looked at the lobby before anything could reach it. */
export function announceOwnLeaguesLater(userId: number): void {
  announceLater(userId, () => tellOfOwnLeagues(userId));
}

function announceLater(userId: number, tell: () => void): void {
  if (settings.isTold) {
    after(settings.delay, () => {
      // Who plays again already hears of it another time.
      if (!templateOf(userId)) {
        tell();
      }
    });
  }
}

function announceNext(userId: number, templates: readonly Template[]): void {
  const { next } = announcementStateOf(userId);
  const turns = NEWS.map((_, index) => (next + index) % NEWS.length);
  const told = turns.find((turn) => NEWS[turn]?.(userId, templates)) ?? next;
  note(userId, { next: (told + 1) % NEWS.length });
}

/** Whether the list of battles asks the player's app to introduce such contests. */
export function isIntroductionDue(userId: number, kind: Template['contest']): boolean {
  const { starts, returns } = announcementStateOf(userId);
  // After a game the app draws its cards by the list that it had before.
  const isDue =
    kind === 'pooling'
      ? returns === INTRODUCTION - 1
      : returns === 0 && starts === AT_START.instantIntroduction;
  return settings.isTold && isDue;
}
