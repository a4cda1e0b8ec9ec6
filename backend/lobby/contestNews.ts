/*
 * Keeps the contest cards in the app up to date and decides when a contest floats above the lobby.
 * Two events drive it: a change of a contest goes to all open connections, and a change in a
 * player's search updates the contests that the player left and entered. While a player waits in a
 * contest, a timer also sends the number of players. Maps by user id remember which contest each
 * player waits in, when the last tile was seen and whether the player wants news.
 */
import type { ContestDetail } from '@app/protocol/lobby/lobbySchema';
import { MessageType } from '@app/protocol/lobby/vocabulary';
import type { Draft } from '@device/protobuf';
import { findAccountByMobile } from '../accounts';
import { after, now } from '../clock';
import { adjust, onControl } from '../control';
import { type Connection, onMessage, openConnections, send } from './connections';
import { contestFields, onContestChange, othersIn, roundOf } from './contests';
import { onStatus, searchesFor, searchOf, templateOf } from './matchmaking';
import type { Template } from './templates';

/**
 * The interval starts at 180,000 ms, or 3 minutes. The cast widens the type, so that the control
 * can also set null.
 */
const settings = { tileEvery: (3 * 60_000) as number | null };
onControl(
  'contestNews',
  `{tileEvery}: milliseconds between two contests that the app is asked to float above the lobby, null
for never; the one that a player waits for floats in any case.`,
  (changes) => adjust(settings, changes),
);

/** How the contest stands, as this player sees it. */
export function contestDetails(template: Template, userId: number): Draft<ContestDetail> {
  const own = searchOf(userId);
  const isUserJoined = own?.template === template;
  // Players who wait in the contest get a count based on the start of their own search, all others
  // one based on the current time. Templates are compared by identity, so both sides must hold the
  // same object.
  const since = isUserJoined ? own.startedAt : now();
  return {
    ...contestFields(template),
    isUserJoined,
    playerCount: othersIn(template, since) + searchesFor(template).length,
  };
}

/** The text on an instant contest's card, for as long as somebody waits there. */
export function waitingText(template: Template) {
  const ends = searchesFor(template).map(({ endsAt }) => endsAt);
  // The latest end counts, whether it is that of the round or of a player's search. Without
  // searches, the round's time stands alone. With 12,400 ms left the app gets 13 seconds, and a
  // time in the past gives 0.
  const left = Math.max(roundOf(template).waitingUntil, ...ends) - now();
  return {
    field: 'status',
    value: 'Instant Match',
    displayTime: Math.max(0, Math.ceil(left / 1000)),
  };
}

function tellOfContest(connection: Connection, template: Template): void {
  const templateId = String(template.id);
  // Built anew for each connection, because isUserJoined and the player count depend on the
  // player.
  const update = { templateId, contestDetails: contestDetails(template, connection.userId) };
  send(connection, MessageType.CONTEST_UPDATE, 'schema.ContestUpdate', update);
  // The waiting text travels in a message of its own, and only instant contests have it.
  if (template.contest === 'instant') {
    const templateUpdate = [{ templateId, ...waitingText(template) }];
    send(connection, MessageType.TEMPLATE_UPDATE, 'schema.TemplateTilesUpdate', { templateUpdate });
  }
}

function float(connection: Connection, { id }: Template): void {
  const templateId = String(id);
  send(connection, MessageType.CONTEST_FLOATING_TILE, 'schema.ContestFloatingTile', { templateId });
}

/** When each player saw the last tile. */
const tileSeen = new Map<number, number>();
// The app sends it empty.
onMessage(MessageType.CONTEST_FLOATING_TILE_SEEN, 'schema.ContestFloatingTile', ({ userId }) => {
  // The interval runs from when the app reports the tile as seen, not from when it was sent. A
  // tile that nobody saw leaves the player due for another one at the next change.
  tileSeen.set(userId, now());
});

function isDueATile(userId: number): boolean {
  // A player who hasn't seen a tile yet is due at once, because the time since negative infinity
  // exceeds any interval.
  const last = tileSeen.get(userId) ?? Number.NEGATIVE_INFINITY;
  // The check for null is needed, because the comparison would treat null as 0 and make a tile due
  // at every change.
  return settings.tileEvery !== null && !templateOf(userId) && now() - last >= settings.tileEvery;
}

onContestChange((template) => {
  for (const connection of openConnections()) {
    tellOfContest(connection, template);
    // A pooling contest may float at any change, an instant one only while its card still has
    // seconds to show.
    if (
      isDueATile(connection.userId) &&
      (template.contest === 'pooling' || waitingText(template).displayTime > 0)
    ) {
      float(connection, template);
    }
  }
});

const COUNT_EVERY = 3000;

/** Each player who waits in a contest sees the others come in. */
function countPlayers(userId: number, template: Template): void {
  // Ends the chain of timers once the player has stopped searching or waits in another contest,
  // for which onStatus starts a new chain.
  if (searchOf(userId)?.template !== template) {
    return;
  }
  const { playerCount } = contestDetails(template, userId);
  for (const connection of openConnections(userId)) {
    send(connection, MessageType.CONTEST_MATCHMAKING_UPDATE, 'schema.ContestMatchmakingUpdate', {
      playerCount,
    });
  }
  // Continues even if the player has no open connection at the moment, so the counts resume when
  // the app reconnects during the search.
  after(COUNT_EVERY, () => countPlayers(userId, template));
}

/** The contest that each player waits in. */
const entered = new Map<number, Template>();

/**
 * Searches for templates that aren't contests count as no entry, so ordinary games cause no
 * contest messages.
 */
function noteEntry(userId: number, template: Template | undefined): void {
  if (template?.contest) {
    entered.set(userId, template);
  } else {
    entered.delete(userId);
  }
}

onStatus((userId) => {
  // Has to be read before noteEntry overwrites it, as the comparison below needs the old and the
  // new contest.
  const before = entered.get(userId);
  noteEntry(userId, searchOf(userId)?.template);
  const present = entered.get(userId);
  // Status changes within the same contest stop here. Otherwise each of them would start another
  // chain of counts.
  if (before === present) {
    return;
  }
  // A player who switches contests changes both cards. On entering or leaving, one of the two is
  // undefined and is skipped.
  for (const template of [before, present]) {
    if (template) {
      // That somebody waits for an instant match concerns everybody.
      const hearers = openConnections(template.contest === 'instant' ? undefined : userId);
      for (const connection of hearers) {
        tellOfContest(connection, template);
      }
    }
  }
  if (present) {
    countPlayers(userId, present);
  }
  // The player's own instant contest floats without a look at isDueATile, so neither the interval
  // nor null in tileEvery holds it back.
  if (present?.contest === 'instant') {
    for (const connection of openConnections(userId)) {
      float(connection, present);
    }
  }
});

/**
 * Holds the last choice that each player's app reported. Without a report there is no value, which
 * differs from a reported false.
 */
const wantNews = new Map<number, boolean>();
onMessage(
  MessageType.CONTEST_COMMS_STATUS,
  'schema.ContestCommsStatus',
  ({ userId }, { commsActive }) => wantNews.set(userId, commsActive),
);
onControl(
  'contestUpdates',
  '{mobile}: whether this player wants news of contests, nothing as long as he has not said.',
  ({ mobile }) => wantNews.get(findAccountByMobile(String(mobile))?.userId ?? 0),
);
