import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_TYPE, MATCH_STATUS, MessageType } from '@app/protocol/lobby/vocabulary';
import type { Draft } from '@device/network/protobuf';
import { avatarOf } from './avatars';
import { type Connection, openConnections, send } from './connections';
import { contestDetails } from './contestMessages';
import { partingWords } from './contests';
import { gameOf, missedGameOf, onStatus, type Search, searchesFor, searchOf } from './matchmaking';
import { needsEverybody, rewardType, type Template, totalPrize } from './templates';

const CANCELLATION_DELAY = 3;

function describe(template: Template): Draft<BattleMatchStatus['battleTemplate']> {
  return {
    // Leagues go by an id of their own.
    templateId: template.league ? '' : String(template.id),
    gameId: template.gameId,
    gameName: template.gameName,
    entryFee: template.fee,
    winningAmount: totalPrize(template),
    battleRewardType: rewardType(template),
    bonusAllowed: template.bonusAllowed,
    numberOfPlayers: template.players,
    cancellationDelay: CANCELLATION_DELAY,
    emojisEnabled: true,
    allUsersRequiredToStart: needsEverybody(template),
  };
}

/** What a contest adds to the status of those who are in it. */
const contestOf = (template: Template, userId: number): Draft<BattleMatchStatus> =>
  template.contest
    ? { battleType: BATTLE_TYPE.CONTEST, contestDetails: contestDetails(template, userId) }
    : {};

/** What is searched or played. */
function subjectOf(template: Template, userId: number): Draft<BattleMatchStatus> {
  const battleTemplate = describe(template);
  return template.league
    ? {
        battleTemplate,
        battleType: BATTLE_TYPE.LEADERBOARD,
        leaderboardInfo: template.league.info(),
      }
    : { battleTemplate, ...contestOf(template, userId) };
}

/** The player and, at a table of four, those who wait for it with him. */
function otherSearchersFor(search: Search): Search[] {
  const { template } = search;
  const others = searchesFor(template).filter((other) => other !== search);
  return needsEverybody(template) ? [search, ...others].slice(0, template.players) : [search];
}

/** How the player's search stands, for the app behind this connection. */
function statusFor(connection: Connection): Draft<BattleMatchStatus> {
  const { userId, host } = connection;
  const base = { selfUserId: userId, battleType: BATTLE_TYPE.BATTLE };
  const search = searchOf(userId);
  if (search) {
    const { template, endsAt } = search;
    return {
      ...base,
      status: MATCH_STATUS.SEARCHING,
      players: otherSearchersFor(search).map(({ account }) => ({
        userId: account.userId,
        displayName: account.displayName,
        profileUrl: avatarOf(account),
        ...(account.userId === userId && template.league?.matchesOf(userId)),
      })),
      ...subjectOf(template, userId),
      endTs: String(endsAt),
    };
  }
  const game = gameOf(userId) ?? missedGameOf(userId);
  if (game) {
    return {
      ...base,
      status: MATCH_STATUS.MATCH_FOUND,
      isRunning: ['running', 'over'].includes(game.table.match.phase),
      players: game.seats.map((seat) => ({
        userId: seat.userId,
        displayName: seat.name,
        profileUrl: seat.avatar,
        ...(seat.userId === userId && game.template.league?.matchesOf(userId)),
      })),
      ...subjectOf(game.template, userId),
      battleURL: game.table.address(userId, host),
    };
  }
  return { ...base, status: MATCH_STATUS.IDLE };
}

/** How players' last searches ended without a game, until an app of theirs has heard it. */
const partings = new Map<number, { template: Template; message: string }>();

export function sendStatus(connection: Connection): void {
  const { userId } = connection;
  const parting = partings.get(userId);
  send(connection, MessageType.BATTLE_MATCH_STATUS, 'schema.BattleMatchStatus', {
    ...statusFor(connection),
    ...(parting && {
      ...subjectOf(parting.template, userId),
      message: { message: parting.message },
    }),
  });
  if (parting) {
    connection.onceArrived(() => {
      if (partings.get(userId) === parting) {
        partings.delete(userId);
      }
    });
  }
}

onStatus((userId, parting) => {
  if (parting) {
    const { template, wasMatched } = parting;
    partings.set(userId, { template, message: partingWords(template, wasMatched) });
  } else {
    partings.delete(userId);
  }
  for (const connection of openConnections(userId)) {
    sendStatus(connection);
  }
});
