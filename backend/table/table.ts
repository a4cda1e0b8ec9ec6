import { CLIENT_ACTION_TYPE, UNIQUE_ACTION_ID } from '@app/protocol/table/messageTypes';
import type { ChatSend, InvokeAction } from '@app/protocol/table/tableSchema';
import { ChatMessageType } from '@app/protocol/table/vocabulary';
import { Announcer } from './announcer';
import { Chat } from './chat';
import { ComputerEmojis } from './computerEmojis';
import type { Connection } from './connections';
import { readFrame } from './frames';
import type { Clock } from './gameClock';
import type { Match } from './match';
import { playing } from './rules';
import type { Battle, OnResult, Seat } from './types';

/**
 * Connects players to a match. Messages that the rules don't allow at this moment have no effect.
 */
export class Table {
  readonly match: Match;
  private readonly announcer: Announcer;
  private readonly chat = new Chat();
  private readonly smallTalk: ComputerEmojis;

  constructor(
    battle: Battle,
    seats: Seat[],
    private readonly clock: Clock,
    onResult: OnResult,
  ) {
    this.announcer = new Announcer(battle, seats, clock, onResult);
    this.match = this.announcer.match;
    this.smallTalk = new ComputerEmojis(this.match, clock, (event) =>
      this.tellOthers(event.fromPlayerId, JSON.stringify(event)),
    );
    this.announcer.onMove = (mover, move) => this.smallTalk.onMove(mover, move);
  }

  connect(userId: number, connection: Connection): void {
    this.announcer.connections.add(userId, connection);
    this.announcer.sendState(userId);
  }

  disconnect(userId: number, connection: Connection): void {
    this.announcer.connections.drop(userId, connection);
  }

  isInTouch(userId: number): boolean {
    return this.announcer.connections.has(userId);
  }

  receive(userId: number, connection: Connection, frame: Uint8Array): void {
    const message = readFrame(frame);
    if (!message || !this.announcer.connections.activate(userId, connection)) {
      return;
    }
    switch (message.name) {
      case 'PingRequest':
        this.answerPing(userId, message.body.currentEpochTime);
        break;
      case 'ClientReady':
        this.welcome(userId);
        break;
      case 'InvokeAction':
        this.act(userId, message.body);
        break;
      case 'ForfeitGame':
        this.match.leave(userId);
        break;
      case 'ChatSend':
        this.passOn(userId, message.body);
        break;
      case 'ForfeitTimerAction':
        this.match.answerOffer(userId, message.body.actionId);
        break;
    }
  }

  private answerPing(userId: number, requestMessageEpochTime: number): void {
    this.announcer.sendTo(userId, {
      name: 'PingResponse',
      body: { requestMessageEpochTime, serverEpochTime: this.clock.now() },
    });
  }

  /** Called when the player's app has loaded the table. */
  private welcome(userId: number): void {
    const isLate = this.match.phase !== 'waiting';
    this.match.join(userId);
    if (isLate) {
      this.announcer.catchUp(userId);
    }
  }

  private act(userId: number, action: InvokeAction): void {
    const { actionName, uniqueActionId, actionSpecificData, turnId } = action;
    if (
      actionName === CLIENT_ACTION_TYPE.DICE_ROLLED &&
      uniqueActionId === UNIQUE_ACTION_ID.DICE_ROLLED
    ) {
      this.match.turns.roll(userId, turnId);
    } else if (
      actionName === CLIENT_ACTION_TYPE.PAWN_SELECTED &&
      uniqueActionId === UNIQUE_ACTION_ID.PAWN_SELECTED
    ) {
      this.match.turns.pick(userId, turnId, actionSpecificData);
    }
  }

  /** Sends a player's emoji to the others. The sender's app has already shown it. */
  private passOn(userId: number, { msg }: ChatSend): void {
    const isPlaying = playing(this.match.players).some((player) => player.userId === userId);
    const event = isPlaying ? this.chat.allowed(userId, msg, this.clock.now()) : undefined;
    if (event) {
      this.tellOthers(userId, msg);
      this.smallTalk.onEmoji(event);
    }
  }

  private tellOthers(userId: number, msg: string): void {
    const body = { type: ChatMessageType.EMOJI, msg, fromPlayerId: userId };
    for (const { userId: other } of playing(this.match.players)) {
      if (other !== userId) {
        this.announcer.sendTo(other, { name: 'ChatReceive', body });
      }
    }
  }
}
