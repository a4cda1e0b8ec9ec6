/*
 * Simulates a table player at the level of WebSocket frames. Incoming frames update a small
 * picture of the game: the turn, the movable pawns and two flags. When a frame may call for a
 * move, a delayed action is scheduled from that picture. A regular ping also replaces a dead
 * connection, until the game is over. The choices that shape the play come from the generator
 * passed in, so adding, removing or reordering a draw changes how a seed plays out.
 */
import {
  CLIENT_ACTION_TYPE,
  CLIENT_MSG_TYPE,
  GAME_STATES_ENUM,
  SERVER_MSG_TYPE,
  UNIQUE_ACTION_ID,
} from '@app/protocol/table/messageTypes';
import {
  type GameState,
  gameTableCodec,
  type InvokeAction,
  type TurnInfo,
} from '@app/protocol/table/tableSchema';
import type { Draft } from '@device/network/protobuf';
import { uuid } from '@device/tools/uuid';
import type { RandomInteger } from '../../backend/table/dice';

const PING_INTERVAL_MS = 1500;

/**
 * Plays over the table's protocol, without the app's code. Sometimes needs extra time for a turn,
 * or forfeits. With `isCheat` the player also sends messages that the server must refuse.
 */
export class PlainPlayer {
  private socket: WebSocket | undefined;
  private turn: Partial<TurnInfo> = {};
  private isRevealed = false;
  private isProcessed = false;
  private movable = new Set<string>();
  private isOver = false;
  private lastMessageAt = 0;

  constructor(
    private readonly userId: number,
    private readonly url: string,
    private readonly chance: RandomInteger,
    private readonly isCheat: boolean,
  ) {
    this.connect();
    this.pingRegularly();
  }

  private connect(): void {
    const socket = new WebSocket(this.url);
    this.socket = socket;
    this.lastMessageAt = Date.now();
    socket.onmessage = ({ data }) => {
      this.lastMessageAt = Date.now();
      this.handleMessage(new Uint8Array(data));
    };
  }

  /**
   * Pings every 1.5 s, and opens a new connection if the socket is closed or has been silent for
   * more than 4.5 s. `connect` resets `lastMessageAt`, so a new socket gets the full time to
   * deliver its first message. Once `isOver` is set, the loop ends, and reconnecting ends with it.
   */
  private pingRegularly(): void {
    if (this.isOver) {
      return;
    }
    if (Date.now() - this.lastMessageAt > 3 * PING_INTERVAL_MS || this.socket?.readyState === 3) {
      this.socket?.close();
      this.connect();
    }
    const ping = { currentEpochTime: Date.now(), timeElapsed: 1 };
    this.sendMessage(CLIENT_MSG_TYPE.PingRequest, gameTableCodec.encode('c2s.PingRequest', ping));
    setTimeout(() => this.pingRegularly(), PING_INTERVAL_MS);
  }

  stop(): void {
    this.isOver = true;
  }

  private handleMessage(frame: Uint8Array): void {
    const { type, message } = gameTableCodec.decode('baseMessage.WSMessage', frame);
    if (type === SERVER_MSG_TYPE.GameState) {
      this.applyState(gameTableCodec.decode('s2c.GameState', message));
    } else if (type === SERVER_MSG_TYPE.TurnInfo) {
      this.turn = gameTableCodec.decode('s2c.TurnInfo', message);
      this.play();
    } else if (type === SERVER_MSG_TYPE.GameObjectServVarUpdate) {
      const { gameObjects } = gameTableCodec.decode('s2c.GameObjectServVarUpdate', message);
      this.movable = movableOf(gameObjects);
    } else if (type === SERVER_MSG_TYPE.GameStateServVarUpdate) {
      const { servVars } = gameTableCodec.decode('s2c.GameStateServerVarUpdate', message);
      // Only the change from hidden to revealed starts a move. Otherwise a later update that still
      // says "revealed" would schedule a second pawn choice for the same turn.
      const wasRevealed = this.isRevealed;
      this.applyFlags(servVars);
      if (this.isRevealed && !wasRevealed) {
        this.play();
      }
    } else if (type === SERVER_MSG_TYPE.GameResult) {
      this.isOver = true;
    }
  }

  private applyState(state: GameState): void {
    if (state.endGameInfo) {
      this.isOver = true;
      return;
    }
    if (state.gameState === GAME_STATES_ENUM.INIT) {
      this.sendMessage(CLIENT_MSG_TYPE.ClientReady);
    }
    // `play` reads the turn, the movable pawns and both flags, so all of them must be replaced
    // before it is called. Without `turnInfo` the turn is empty, no player id matches, and no move
    // is scheduled.
    this.turn = state.turnInfo ?? {};
    this.movable = movableOf(state.gameObject);
    this.applyFlags(state.servVars);
    this.play();
  }

  /**
   * The flags are strings. A flag that is missing from an update counts as false; it doesn't keep
   * its earlier value.
   */
  private applyFlags({ isDiceRevealed, isTurnProcessed }: Record<string, string>): void {
    this.isRevealed = isDiceRevealed === 'true';
    this.isProcessed = isTurnProcessed === 'true';
  }

  /**
   * Rolls the dice or picks a pawn after 0.2 to 3.2 s. One time in 60 this takes 9 s longer, so
   * that the time for the turn may run out. One time in 500 the player forfeits instead.
   */
  private play(): void {
    // Runs before the check of whose turn it is, so a cheat also interferes with the turns of
    // others.
    if (this.isCheat) {
      this.cheat();
    }
    const { playerId, turnId } = this.turn;
    if (playerId !== this.userId || this.isProcessed) {
      return;
    }
    if (this.chance(500) === 0) {
      this.sendMessage(CLIENT_MSG_TYPE.ForfeitGame, new Uint8Array(0));
      return;
    }
    const isTooSlow = this.chance(60) === 0;
    const thinkingMs = 200 + this.chance(3000) + (isTooSlow ? 9000 : 0);
    // The pawn is chosen now, not when the timer fires. If none is movable, index 0 yields
    // undefined, and `pick` turns that into an empty pawn id.
    const pawns = [...this.movable];
    const action = this.isRevealed
      ? pick(pawns[this.chance(pawns.length || 1)])
      : {
          uniqueActionId: UNIQUE_ACTION_ID.DICE_ROLLED,
          actionName: CLIENT_ACTION_TYPE.DICE_ROLLED,
        };
    // `turnId` was read before the delay, so an action that comes too late still names the turn it
    // was meant for. A cheat repeats the action under a new message id.
    setTimeout(() => {
      this.sendAction({ ...action, turnId });
      if (this.isCheat) {
        this.sendAction({ ...action, turnId });
      }
    }, thinkingMs);
  }

  private sendAction(action: Draft<InvokeAction>): void {
    this.sendMessage(
      CLIENT_MSG_TYPE.InvokeAction,
      gameTableCodec.encode('c2s.InvokeAction', action),
    );
  }

  /** Sends actions that aren't allowed now, and messages that the server can't decode. */
  private cheat(): void {
    const turnId = this.turn.turnId ?? 0;
    const isMine = this.turn.playerId === this.userId;
    const roll = {
      uniqueActionId: UNIQUE_ACTION_ID.DICE_ROLLED,
      actionName: CLIENT_ACTION_TYPE.DICE_ROLLED,
    };
    // On the player's own turn with hidden dice this roll would be a regular move, so it is left
    // out then.
    if (!isMine || this.isRevealed) {
      this.sendAction({ ...roll, turnId });
    }
    this.sendAction({ ...roll, turnId: turnId + 1 });
    // Skips only what would be a valid choice: on the player's own turn with `g1` movable, the
    // other five ids are sent.
    for (const pawn of ['g1', 'y1', 'b1', 'r1', 'x9', '']) {
      if (!isMine || !this.movable.has(pawn)) {
        this.sendAction({ ...pick(pawn), turnId });
      }
    }
    this.sendMessage(CLIENT_MSG_TYPE.ClientReady);
    this.sendMessage(CLIENT_MSG_TYPE.ForfeitTimerAction, new Uint8Array([8, 2]));
    this.sendMessage(SERVER_MSG_TYPE.GameResult, new Uint8Array([255, 255, 255]));
    this.sendMessage(4711, new Uint8Array([1, 2, 3]));
    this.sendMessage(CLIENT_MSG_TYPE.InvokeAction, new Uint8Array([10, 255, 255, 3]));
    // These two frames go out without the `WSMessage` envelope that `sendMessage` adds.
    this.send(new Uint8Array([0, 1, 2, 3, 4, 5]));
    this.send(new Uint8Array(0));
  }

  /**
   * An empty array is still truthy, so `ForfeitGame` carries an empty `message` field, while
   * `ClientReady` has none.
   */
  private sendMessage(type: number, message?: Uint8Array): void {
    const content = { uniqueMessageId: uuid(), type, ...(message && { message }) };
    this.send(gameTableCodec.encode('baseMessage.WSMessage', content));
  }

  /**
   * Frames are dropped, not queued, unless the socket is open (state 1).
   */
  private send(frame: Uint8Array): void {
    if (this.socket?.readyState === 1) {
      this.socket.send(new Uint8Array(frame));
    }
  }
}

function movableOf(pawns: { id: string; servVars: Record<string, string> }[]): Set<string> {
  return new Set(pawns.filter(({ servVars }) => servVars.canSelect === 'true').map(({ id }) => id));
}

function pick(pawnId = ''): Draft<InvokeAction> {
  return {
    uniqueActionId: UNIQUE_ACTION_ID.PAWN_SELECTED,
    actionName: CLIENT_ACTION_TYPE.PAWN_SELECTED,
    actionSpecificData: pawnId,
  };
}
