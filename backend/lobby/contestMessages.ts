import type { ContestDetail } from '@app/protocol/lobby/lobbySchema';
import { MessageType } from '@app/protocol/lobby/vocabulary';
import type { Draft } from '@device/network/protobuf';
import { accountOf } from '../accounts';
import { after, now } from '../clock';
import { onControl } from '../control';
import { type Connection, onMessage, openConnections, send } from './connections';
import {
  contestFields,
  onContestChange,
  othersIn,
  roundOf,
  simulateWaitingPlayer,
} from './contests';
import { onStatus, searchesFor, searchOf } from './matchmaking';
import { findTemplate, type Template } from './templates';

/** How the contest stands, as this player sees it. */
export function contestDetails(template: Template, userId: number): Draft<ContestDetail> {
  const own = searchOf(userId);
  const isUserJoined = own?.template === template;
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
  const left = Math.max(roundOf(template).waitingUntil, ...ends) - now();
  return {
    field: 'status',
    value: 'Instant Match',
    displayTime: Math.max(0, Math.ceil(left / 1000)),
  };
}

function sendContestUpdate(connection: Connection, template: Template): void {
  const templateId = String(template.id);
  const update = { templateId, contestDetails: contestDetails(template, connection.userId) };
  send(connection, MessageType.CONTEST_UPDATE, 'schema.ContestUpdate', update);
  if (template.contest === 'instant') {
    const templateUpdate = [{ templateId, ...waitingText(template) }];
    send(connection, MessageType.TEMPLATE_UPDATE, 'schema.TemplateTilesUpdate', { templateUpdate });
  }
}

/**
 * Has the player's phones, or all, float the contest above their screens; but for whoever waits in it,
 * who would take the offer for a second payment.
 */
function sendFloatingTile(template: Template, userId?: number): void {
  const tile = { templateId: String(template.id) };
  for (const connection of openConnections(userId)) {
    if (searchOf(connection.userId)?.template !== template) {
      send(connection, MessageType.CONTEST_FLOATING_TILE, 'schema.ContestFloatingTile', tile);
    }
  }
}

/** Milliseconds; a contest that closes sooner is not worth pointing at. */
const WORTH_A_TILE = 30_000;

/** Points the player, or everybody, at a contest; false when it can't be joined for long. */
export function promoteContest(template: Template, userId?: number): boolean {
  if (template.contest === 'instant') {
    if (waitingText(template).displayTime === 0) {
      simulateWaitingPlayer(template);
    }
  } else if (roundOf(template).endTime - now() < WORTH_A_TILE) {
    return false;
  }
  sendFloatingTile(template, userId);
  return true;
}

onControl(
  'contestTile',
  '{id}: all phones float this contest while it can be joined.',
  ({ id }) => {
    const template = findTemplate(id);
    if (!template?.contest) {
      throw new Error(`No such contest: ${id}`);
    }
    return promoteContest(template);
  },
);

onContestChange((template) => {
  for (const connection of openConnections()) {
    sendContestUpdate(connection, template);
  }
});

const COUNT_EVERY = 3000;

/** Each player who waits in a contest sees the others come in. */
function countPlayers(userId: number, template: Template): void {
  if (searchOf(userId)?.template !== template) {
    return;
  }
  const { playerCount } = contestDetails(template, userId);
  for (const connection of openConnections(userId)) {
    send(connection, MessageType.CONTEST_MATCHMAKING_UPDATE, 'schema.ContestMatchmakingUpdate', {
      playerCount,
    });
  }
  after(COUNT_EVERY, () => countPlayers(userId, template));
}

/** The contest that each player waits in. */
const entered = new Map<number, Template>();

function noteEntry(userId: number, template: Template | undefined): void {
  if (template?.contest) {
    entered.set(userId, template);
  } else {
    entered.delete(userId);
  }
}

onStatus((userId) => {
  const before = entered.get(userId);
  noteEntry(userId, searchOf(userId)?.template);
  const present = entered.get(userId);
  if (before === present) {
    return;
  }
  for (const template of [before, present]) {
    if (template) {
      // That somebody waits for an instant match concerns everybody.
      const hearers = openConnections(template.contest === 'instant' ? undefined : userId);
      for (const connection of hearers) {
        sendContestUpdate(connection, template);
      }
    }
  }
  if (present) {
    countPlayers(userId, present);
  }
});

const wantNews = new Map<number, boolean>();
onMessage(
  MessageType.CONTEST_COMMS_STATUS,
  'schema.ContestCommsStatus',
  ({ userId }, { commsActive }) => wantNews.set(userId, commsActive),
);
onControl(
  'contestUpdates',
  '{mobile}: whether this player wants news of contests, nothing as long as he has not said.',
  ({ mobile }) => wantNews.get(accountOf(mobile).userId),
);
