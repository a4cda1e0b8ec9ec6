/**
 * Offers that the backend shows to players without being asked, one at a time:
 *
 * - Nothing before the player's first game is over, and nothing during a search or a game.
 * - Each return from a game to the lobby brings one announcement, 3 s later: a league, then a
 *   pooling contest, then an instant contest, and so on. If there is nothing to offer, the next
 *   kind is used.
 * - The second return after each launch of the app brings none. The paid app introduces pooling
 *   contests then, if it has not done so before.
 * - The first four launches after the first game bring one more thing each: new code, the
 *   introduction to instant contests, a new app package, advertising.
 * - League games that the player has paid for and can still play come first. They are announced
 *   whenever the app opens the lobby or reconnects.
 */

import type { Context } from 'hono';
import { after } from './clock';
import { adjust, onControl } from './control';
import { sendLeagueOffers, sendOwnLeagues } from './leagues/leagueMessages';
import { promoteContest } from './lobby/contestMessages';
import { gamesOf, onGamePlayed } from './lobby/history';
import { templateOf } from './lobby/matchmaking';
import type { Template } from './lobby/templates';
import { sessionOf } from './sessions';

const settings = { isTold: true, delay: 3000 };
onControl(
  'announcements',
  `{isTold, delay}: whether the backend announces leagues and contests, and how many milliseconds after the
player has opened the lobby. After the first game there is one announcement for each return from a game.
League games that are paid for and not yet played are announced at each visit of the lobby.
"leagueTile" and "contestTile" show an announcement at once. "contests" {intros: true} makes the app introduce
contests when it has fetched the list of battles again.`,
  (changes) => adjust(settings, changes),
);

/**
 * Sends an announcement to the player's phones. Returns false if there is nothing of this kind to
 * offer.
 */
type Announcement = (userId: number, templates: readonly Template[]) => boolean;

const announceContest =
  (kind: Template['contest']): Announcement =>
  (userId, templates) => {
    const template = templates.find(({ contest }) => contest === kind);
    return template !== undefined && promoteContest(template, userId);
  };

const ANNOUNCEMENTS: readonly Announcement[] = [
  sendLeagueOffers,
  announceContest('pooling'),
  announceContest('instant'),
];

/**
 * On this return from a game, counted since the app's launch, the app introduces pooling contests,
 * so there is no announcement.
 */
const INTRODUCTION_RETURN = 2;

/** Number of the app launch, counted from the first game, at which each of these appears. */
export const AT_START = { newCode: 1, instantIntroduction: 2, newPackage: 3, advertising: 4 };

interface AnnouncementState {
  /** App launches since the player's first game. */
  starts: number;
  /** Returns from a game to the lobby since the last app launch. */
  returns: number;
  /** A game is over, and the player has not opened the lobby or restarted the app since. */
  hasPlayed: boolean;
  /** Index of the next announcement in ANNOUNCEMENTS. */
  next: number;
}

const announcementStates = new Map<number, AnnouncementState>();
const announcementStateOf = (userId: number): AnnouncementState =>
  announcementStates.get(userId) ?? { starts: 0, returns: 0, hasPlayed: false, next: 0 };

function updateState(userId: number, changes: Partial<AnnouncementState>): void {
  announcementStates.set(userId, { ...announcementStateOf(userId), ...changes });
}

onGamePlayed(({ userId, standings }) => {
  const own = standings.find((standing) => standing.userId === userId);
  updateState(userId, { hasPlayed: own?.outcome !== 'cancelled' });
});

export function countAppStart(userId: number): void {
  if (gamesOf(userId).length > 0) {
    updateState(userId, {
      starts: announcementStateOf(userId).starts + 1,
      returns: 0,
      hasPlayed: false,
    });
  }
}

/** Returns how often the player who sent this request has launched the app since the first game. */
export const appStartsOf = (context: Context): number =>
  announcementStateOf(sessionOf(context)?.account.userId ?? 0).starts;

/** Called when the app fetches the list of battles for the lobby. */
export function onLobbyOpened(userId: number, templates: readonly Template[]): void {
  const { hasPlayed, returns } = announcementStateOf(userId);
  if (hasPlayed) {
    updateState(userId, { hasPlayed: false, returns: returns + 1 });
  }
  const isAnnouncementDue = hasPlayed && returns + 1 !== INTRODUCTION_RETURN;
  announceLater(userId, () => {
    if (!sendOwnLeagues(userId) && isAnnouncementDue) {
      announceNext(userId, templates);
    }
  });
}

/**
 * Called when the app's lobby socket has connected, because earlier announcements could not reach
 * the app.
 */
export function announceOwnLeaguesLater(userId: number): void {
  announceLater(userId, () => sendOwnLeagues(userId));
}

function announceLater(userId: number, announce: () => void): void {
  if (settings.isTold) {
    after(settings.delay, () => {
      // Players who search or play again get the announcement after their next game.
      if (!templateOf(userId)) {
        announce();
      }
    });
  }
}

function announceNext(userId: number, templates: readonly Template[]): void {
  const { next } = announcementStateOf(userId);
  const order = ANNOUNCEMENTS.map((_, index) => (next + index) % ANNOUNCEMENTS.length);
  const shown = order.find((index) => ANNOUNCEMENTS[index]?.(userId, templates)) ?? next;
  updateState(userId, { next: (shown + 1) % ANNOUNCEMENTS.length });
}

/** Returns whether the list of battles tells the app to introduce contests of this kind. */
export function isIntroductionDue(userId: number, kind: Template['contest']): boolean {
  const { starts, returns } = announcementStateOf(userId);
  // After a game the app first shows the list that it already has. So the second return shows what
  // the first one fetched.
  const isDue =
    kind === 'pooling'
      ? returns === INTRODUCTION_RETURN - 1
      : returns === 0 && starts === AT_START.instantIntroduction;
  return settings.isTold && isDue;
}
