import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_TYPE, MATCH_STATUS, MessageType } from '@app/protocol/lobby/vocabulary';
import type { Draft } from '@device/network/protobuf';
import { avatarOf } from './avatars';
import { type Connection, openConnections, send } from './connections';
import { contestDetails } from './contestMessages';
import { unplayedEndText } from './contests';
import { gameOf, missedGameOf, onStatus, type Search, searchesFor, searchOf } from './matchmaking';
import { needsEverybody, rewardType, type Template, totalPrize } from './templates';

const CANCELLATION_DELAY = 3;

function templateFields(template: Template): Draft<BattleMatchStatus['battleTemplate']> {
  return {
    // The app identifies a league by `leaderboardInfo` instead.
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

/** Returns the status fields that only contests have. */
const contestFields = (template: Template, userId: number): Draft<BattleMatchStatus> =>
  template.contest
    ? { battleType: BATTLE_TYPE.CONTEST, contestDetails: contestDetails(template, userId) }
    : {};

/**
 * Returns the status fields about the battle, contest or league that the player searches or plays.
 */
function battleFields(template: Template, userId: number): Draft<BattleMatchStatus> {
  const battleTemplate = templateFields(template);
  return template.league
    ? {
        battleTemplate,
        battleType: BATTLE_TYPE.LEADERBOARD,
        leaderboardInfo: template.league.info(),
      }
    : { battleTemplate, ...contestFields(template, userId) };
}

/**
 * Returns the searches that the player's search screen shows: the player's own and, in a battle of
 * four that isn't a contest, those of the other players who wait for it.
 */
function searchesShownTo(search: Search): Search[] {
  const { template } = search;
  const others = searchesFor(template).filter((other) => other !== search);
  return needsEverybody(template) ? [search, ...others].slice(0, template.players) : [search];
}

/**
 * Returns whether the player is searching, playing or neither, with all details that the app needs.
 */
function statusFor(connection: Connection): Draft<BattleMatchStatus> {
  const { userId, host } = connection;
  const base = { selfUserId: userId, battleType: BATTLE_TYPE.BATTLE };
  const search = searchOf(userId);
  if (search) {
    const { template, endsAt } = search;
    return {
      ...base,
      status: MATCH_STATUS.SEARCHING,
      players: searchesShownTo(search).map(({ account }) => ({
        userId: account.userId,
        displayName: account.displayName,
        profileUrl: avatarOf(account),
        ...(account.userId === userId && template.league?.matchesOf(userId)),
      })),
      ...battleFields(template, userId),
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
      ...battleFields(game.template, userId),
      battleURL: game.table.urlOf(userId, host),
    };
  }
  return { ...base, status: MATCH_STATUS.IDLE };
}

/**
 * Battle and message of each player's last search or match that ended without a game. Kept until an
 * app of the player has received it, or until the status changes again.
 */
const unseenEnds = new Map<number, { template: Template; message: string }>();

export function sendStatus(connection: Connection): void {
  const { userId } = connection;
  const unseenEnd = unseenEnds.get(userId);
  send(connection, MessageType.BATTLE_MATCH_STATUS, 'schema.BattleMatchStatus', {
    ...statusFor(connection),
    ...(unseenEnd && {
      ...battleFields(unseenEnd.template, userId),
      message: { message: unseenEnd.message },
    }),
  });
  if (unseenEnd) {
    connection.onceArrived(() => {
      if (unseenEnds.get(userId) === unseenEnd) {
        unseenEnds.delete(userId);
      }
    });
  }
}

onStatus((userId, unseenEnd) => {
  if (unseenEnd) {
    const { template, wasMatched } = unseenEnd;
    unseenEnds.set(userId, { template, message: unplayedEndText(template, wasMatched) });
  } else {
    unseenEnds.delete(userId);
  }
  for (const connection of openConnections(userId)) {
    sendStatus(connection);
  }
});
