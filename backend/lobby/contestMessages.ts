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
  roundOf,
  simulatedPlayersIn,
  simulateWaitingPlayer,
} from './contests';
import { onStatus, searchesFor, searchOf } from './matchmaking';
import { findTemplate, type Template } from './templates';

/** Returns the state of a contest as one player sees it. */
export function contestDetails(template: Template, userId: number): Draft<ContestDetail> {
  const own = searchOf(userId);
  const isUserJoined = own?.template === template;
  const since = isUserJoined ? own.startedAt : now();
  return {
    ...contestFields(template),
    isUserJoined,
    playerCount: simulatedPlayersIn(template, since) + searchesFor(template).length,
  };
}

/**
 * Returns the text on the card of an instant contest, and for how many seconds the app shows it: as
 * long as at least one player waits for an opponent.
 */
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
 * Shows a contest in a floating tile on the phones of one player, or of all. Players who already
 * wait in this contest don't get the tile, because they might think that they have to pay again.
 */
function sendFloatingTile(template: Template, userId?: number): void {
  const tile = { templateId: String(template.id) };
  for (const connection of openConnections(userId)) {
    if (searchOf(connection.userId)?.template !== template) {
      send(connection, MessageType.CONTEST_FLOATING_TILE, 'schema.ContestFloatingTile', tile);
    }
  }
}

/** A pooling contest that closes sooner is not promoted. */
const MIN_TIME_LEFT_MS = 30_000;

/** Promotes a contest to one player, or to all. Returns false if it closes too soon. */
export function promoteContest(template: Template, userId?: number): boolean {
  if (template.contest === 'instant') {
    if (waitingText(template).displayTime === 0) {
      simulateWaitingPlayer(template);
    }
  } else if (roundOf(template).endTime - now() < MIN_TIME_LEFT_MS) {
    return false;
  }
  sendFloatingTile(template, userId);
  return true;
}

onControl(
  'contestTile',
  '{id}: shows this contest on all phones in a floating tile. Returns false if it closes too soon.',
  ({ id }) => {
    const template = findTemplate(id);
    if (!template?.contest) {
      throw new Error(`Unknown contest: ${id}`);
    }
    return promoteContest(template);
  },
);

onContestChange((template) => {
  for (const connection of openConnections()) {
    sendContestUpdate(connection, template);
  }
});

const PLAYER_COUNT_INTERVAL_MS = 3000;

/** Sends a player who waits in a contest the number of players in it, every 3 s. */
function sendPlayerCounts(userId: number, template: Template): void {
  if (searchOf(userId)?.template !== template) {
    return;
  }
  const { playerCount } = contestDetails(template, userId);
  for (const connection of openConnections(userId)) {
    send(connection, MessageType.CONTEST_MATCHMAKING_UPDATE, 'schema.ContestMatchmakingUpdate', {
      playerCount,
    });
  }
  after(PLAYER_COUNT_INTERVAL_MS, () => sendPlayerCounts(userId, template));
}

/** The contest in which each player is waiting for a game, by user id. */
const joinedContests = new Map<number, Template>();

function updateJoinedContest(userId: number, template: Template | undefined): void {
  if (template?.contest) {
    joinedContests.set(userId, template);
  } else {
    joinedContests.delete(userId);
  }
}

onStatus((userId) => {
  const before = joinedContests.get(userId);
  updateJoinedContest(userId, searchOf(userId)?.template);
  const present = joinedContests.get(userId);
  if (before === present) {
    return;
  }
  for (const template of [before, present]) {
    if (template) {
      // All players see on the card that somebody waits for an instant match.
      const receivers = openConnections(template.contest === 'instant' ? undefined : userId);
      for (const connection of receivers) {
        sendContestUpdate(connection, template);
      }
    }
  }
  if (present) {
    sendPlayerCounts(userId, present);
  }
});

const wantsUpdates = new Map<number, boolean>();
onMessage(
  MessageType.CONTEST_COMMS_STATUS,
  'schema.ContestCommsStatus',
  ({ userId }, { commsActive }) => wantsUpdates.set(userId, commsActive),
);
onControl(
  'contestUpdates',
  '{mobile}: returns whether this player’s app wants updates about contests, or null if it has not said so.',
  ({ mobile }) => wantsUpdates.get(accountOf(mobile).userId),
);
