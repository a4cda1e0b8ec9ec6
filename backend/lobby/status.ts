import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_TYPE, MATCH_STATUS, MessageType } from '@app/protocol/lobby/vocabulary';
import type { Draft } from '@device/protobuf';
import { absolute, avatarOf } from './avatars';
import { type Connection, openConnections, send } from './connections';
import { contestDetails } from './contestNews';
import { partingWords } from './contests';
import { gameOf, missedGameOf, onStatus, type Search, searchOf } from './matchmaking';
import { needsEverybody, rewardType, type Template, totalPrize } from './templates';

const CANCELLATION_DELAY = 3;

function describe(template: Template): Draft<BattleMatchStatus['battleTemplate']> {
  return {
    templateId: String(template.id),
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

/** How the player's search stands, for the app behind this connection. */
function statusFor({ userId, host }: Connection): Draft<BattleMatchStatus> {
  const base = { selfUserId: userId, battleType: BATTLE_TYPE.BATTLE };
  const search = searchOf(userId);
  if (search) {
    const { account, template, endsAt } = search;
    return {
      ...base,
      status: MATCH_STATUS.SEARCHING,
      players: [
        { userId, displayName: account.displayName, profileUrl: absolute(avatarOf(account), host) },
      ],
      battleTemplate: describe(template),
      ...contestOf(template, userId),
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
        profileUrl: absolute(seat.avatar, host),
      })),
      battleTemplate: describe(game.template),
      ...contestOf(game.template, userId),
      battleURL: game.table.address(userId, host),
    };
  }
  return { ...base, status: MATCH_STATUS.IDLE };
}

export function sendStatus(connection: Connection, timedOut?: Search): void {
  const status = statusFor(connection);
  send(connection, MessageType.BATTLE_MATCH_STATUS, 'schema.BattleMatchStatus', {
    ...status,
    ...(timedOut && {
      battleTemplate: describe(timedOut.template),
      ...contestOf(timedOut.template, connection.userId),
      message: { message: partingWords(timedOut.template) },
    }),
  });
}

onStatus((userId, timedOut) => {
  for (const connection of openConnections(userId)) {
    sendStatus(connection, timedOut);
  }
});
