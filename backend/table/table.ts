/*
 * Turns the frames of connected players into calls on the match, and sends chat and ping answers
 * back. A frame is decoded, its connection is made the active one, and the message is then handed
 * to the match, its turns or the emoji handling. The match and the connections belong to the
 * broadcaster, which this code shares with the computer players' emojis. The user id comes from
 * the caller and not from the frame, so a message acts only for the player whose connection it
 * came over.
 */
import { CLIENT_ACTION_TYPE, UNIQUE_ACTION_ID } from '@app/protocol/table/messageTypes';
import type { ChatSend, InvokeAction } from '@app/protocol/table/tableSchema';
import { ChatMessageType } from '@app/protocol/table/vocabulary';
import { ComputerEmojis } from './computerEmojis';
import type { Connection } from './connections';
import { EmojiFilter } from './emojiFilter';
import { readFrame } from './frames';
import type { Clock } from './gameClock';
import type { Match } from './match';
import { MatchBroadcaster } from './matchBroadcaster';
import { playersInGame } from './rules';
import type { Battle, OnResult, Seat } from './types';

/**
 * Connects players to a match. Messages that the rules don't allow at this moment have no effect.
 */
export class Table {
  readonly match: Match;
  private readonly broadcaster: MatchBroadcaster;
  private readonly emojiFilter = new EmojiFilter();
  private readonly computerEmojis: ComputerEmojis;

  constructor(
    battle: Battle,
    seats: Seat[],
    private readonly clock: Clock,
    onResult: OnResult,
  ) {
    // The broadcaster creates the match, so it has to exist before anything that uses
    // `this.match`.
    this.broadcaster = new MatchBroadcaster(battle, seats, clock, onResult);
    this.match = this.broadcaster.match;
    // Emojis of computer players go straight to the others. They pass neither the filter nor
    // onEmoji, so computer players don't set each other off.
    this.computerEmojis = new ComputerEmojis(this.match, clock, (event) =>
      this.sendToOthers(event.fromPlayerId, JSON.stringify(event)),
    );
    this.broadcaster.onMove = (mover, move) => this.computerEmojis.onMove(mover, move);
  }

  connect(userId: number, connection: Connection): void {
    // The connection is added before the state is sent, so that the state can reach it. An older
    // connection stays in use until the new one sends its first message.
    this.broadcaster.connections.add(userId, connection);
    this.broadcaster.sendState(userId);
  }

  disconnect(userId: number, connection: Connection): void {
    this.broadcaster.connections.drop(userId, connection);
  }

  isInTouch(userId: number): boolean {
    return this.broadcaster.connections.has(userId);
  }

  receive(userId: number, connection: Connection, frame: Uint8Array): void {
    const message = readFrame(frame);
    // The frame is decoded first, so an unreadable one can't make its connection replace another.
    // Messages over a connection that has been replaced end here too, even pings.
    if (!message || !this.broadcaster.connections.activate(userId, connection)) {
      return;
    }
    switch (message.name) {
      case 'PingRequest':
        this.answerPing(userId, message.body.currentEpochTime);
        break;
      case 'ClientReady':
        this.handleReady(userId);
        break;
      case 'InvokeAction':
        this.act(userId, message.body);
        break;
      case 'ForfeitGame':
        this.match.leave(userId);
        break;
      case 'ChatSend':
        this.forwardEmoji(userId, message.body);
        break;
      case 'ForfeitTimerAction':
        this.match.answerOffer(userId, message.body.actionId);
        break;
    }
  }

  private answerPing(userId: number, requestMessageEpochTime: number): void {
    this.broadcaster.sendTo(userId, {
      name: 'PingResponse',
      body: { requestMessageEpochTime, serverEpochTime: this.clock.now() },
    });
  }

  /** Called when the player's app has loaded the table. */
  private handleReady(userId: number): void {
    // Has to be read before `join`, which may end the waiting phase. The last player to arrive
    // would otherwise be taken for a late one and be sent the catch-up.
    const isLate = this.match.phase !== 'waiting';
    this.match.join(userId);
    if (isLate) {
      this.broadcaster.catchUp(userId);
    }
  }

  /**
   * Name and number of the action must agree, otherwise nothing happens. Only a pick uses
   * actionSpecificData, which holds the id of the pawn.
   */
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
  private forwardEmoji(userId: number, { msg }: ChatSend): void {
    const isPlaying = playersInGame(this.match.players).some((player) => player.userId === userId);
    // A player who is out never reaches the filter. It returns the decoded event, or undefined if
    // the emoji is refused.
    const event = isPlaying ? this.emojiFilter.accept(userId, msg, this.clock.now()) : undefined;
    if (event) {
      // Forwards the original text, not a new encoding of the event. Computer players react
      // afterwards, so their answer can't overtake the emoji.
      this.sendToOthers(userId, msg);
      this.computerEmojis.onEmoji(event);
    }
  }

  /**
   * Players who are out get no more emojis. The sender is set from `userId`, whatever the text
   * itself says.
   */
  private sendToOthers(userId: number, msg: string): void {
    const body = { type: ChatMessageType.EMOJI, msg, fromPlayerId: userId };
    for (const { userId: other } of playersInGame(this.match.players)) {
      if (other !== userId) {
        this.broadcaster.sendTo(other, { name: 'ChatReceive', body });
      }
    }
  }
}
