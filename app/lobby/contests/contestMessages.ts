import { MessageType } from '@app/protocol/lobby/vocabulary';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { playerLifetime } from '@platform/core/lifetime';
import { onDataEvent } from '@platform/core/serverData';

const choice = playerLifetime.createResettable(() => ({
  /** The player's last choice, until the next connection has opened. */
  isActive: undefined as boolean | undefined,
}));

function send(): void {
  lobbyHolder.lobbyConnection?.sendMessage(MessageType.CONTEST_COMMS_STATUS, {
    commsActive: choice.isActive,
  });
}

/**
 * Turns WhatsApp messages about contests on or off. The server doesn't confirm this, and a lost
 * connection is noticed late. So the choice is sent again when the next connection opens.
 */
export function setContestMessages(isActive: boolean): void {
  choice.isActive = isActive;
  send();
}

onDataEvent(['connection'], () => {
  if (choice.isActive !== undefined) {
    send();
    choice.isActive = undefined;
  }
});
