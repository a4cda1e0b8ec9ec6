import { processGameTableMessages } from '@app/gametable/protocol/dispatch';
import { SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { rootStore } from '@app/store/rootStore';

/** Adds points to the player's score, with a message like those of the table server. */
export function updateHomePlayerScore(score: number, shouldContinue: () => boolean): void {
  const playerId = rootStore.getState().gameTable.userInfo.playerId ?? 0;
  const scoreMessage = JSON.stringify({ dieRoll: score, extra: 0 });
  const message = { playerId, score, scoreMessage };
  processGameTableMessages(SERVER_MSG_TYPE.scoreInfo, message, shouldContinue);
}
