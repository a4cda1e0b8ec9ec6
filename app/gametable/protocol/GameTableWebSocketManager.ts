import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { ConnectionMonitor, type PingSettings } from '@app/connection/ConnectionMonitor';
import { emitNetworkEvent } from '@app/connection/networkEvent';
import { CLOSE_TYPE, NETWORK, REFUSED, SOCKET_TYPE } from '@app/connection/vocabulary';
import { WebSocketManager } from '@app/connection/WebSocketManager';
import { decodeWSMessage, encodeWSMessage, type ServerFrame } from '@app/protocol/table/frames';
import { CLIENT_MSG_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import type { GameState, PingResponse } from '@app/protocol/table/tableSchema';
import { ignoreRunningGame, resumeGameHere } from '@app/server/matchStatus';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import type { TableConnection } from '@app/store/table/gameTableVariables';
import { showAlert } from '@device/dialogs/alert';
import { uuid } from '@device/tools/uuid';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { dispatchAction } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { MixpanelEvents } from '../events';
import { CloseConnectionAndNavigateToLobby } from '../leaveTable';
import { NETWORK_TOAST } from '../vocabulary';
import { processGameTableMessages } from './dispatch';

const SEAT_TAKEN = 'You are playing this game in another window or on another device.';
const GAME_OVER = 'This game is over';
const OUT_OF_REACH = 'Your game can’t be reached at the moment';
/** In a row, while the lobby's server does answer; a second at least passes with each. */
const MAX_FAILURES = 30;
const refreshBalance = () => dispatchAction(fetchCurrentBalanceAction());

type Toast = UiEventPayloads['NETWORK_TOAST'];
const toast = (record: Toast) => uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.NETWORK_TOAST, record);

/** The socket of one battle, from the table's first draw until the result has been seen. */
export class GameTableWebSocketManager implements TableConnection {
  private readonly wsInstance: WebSocketManager;
  private readonly linkMonitor: ConnectionMonitor;
  /** No more pings and no new connection; what still comes is taken. */
  private isGameEnded = false;
  /** The player has left; what waits to be handled is no longer for the table. */
  private isDisposed = false;
  private failures = 0;
  /** Why there is nothing to come back to, should the next attempt fail too. */
  private goneReason: string | undefined;

  constructor(
    private readonly battleURL: string,
    private readonly settings: PingSettings & { socketAutoReconnInterval: number },
  ) {
    Logger.write('Constructing GameTableWebSocketManager');
    this.linkMonitor = new ConnectionMonitor(() => settings, {
      sendPing: (currentEpochTime) =>
        this.sendMessage({ currentEpochTime, timeElapsed: 1 }, CLIENT_MSG_TYPE.PingRequest),
      onLost: () => this.onPingsMissed(),
      onLatencyUpdate: (p99, isWeak) => this.onLatencyUpdate(p99, isWeak),
    });
    this.wsInstance = new WebSocketManager(
      SOCKET_TYPE.GAME_TABLE,
      battleURL,
      Logger,
      settings.socketAutoReconnInterval,
    );
    this.wsInstance.onOpen(() => this.onOpen());
    this.wsInstance.onMessage(({ data }) => this.onMessage(data));
    this.wsInstance.onClose((event) => this.onClose(event.code));
    this.wsInstance.onError((event) => this.onError(event.message));
    this.wsInstance.onServerEnd(() => this.onSeatTaken());
  }

  /** Dropped while the connection isn't open: the next full state makes up for it. */
  sendMessage(payload: object, type: number): void {
    Logger.write('Sending Message', type);
    this.wsInstance.send(encodeWSMessage(payload, type, uuid()));
    if (type === CLIENT_MSG_TYPE.ForfeitGame) {
      this.onGameEnd();
      this.disposeWS();
    }
  }

  close(code: number = CLOSE_TYPE.CUSTOM_CLOSE): void {
    switch (code) {
      case CLOSE_TYPE.NO_RECONN:
        this.wsInstance.close(code);
        this.disposeWS();
        break;
      case CLOSE_TYPE.APP_STATE_CHANGE:
      case CLOSE_TYPE.CONSECUTIVE_PING_MISS:
      case CLOSE_TYPE.INTERNET_UNREACHABLE:
        Logger.write('close GameTableWebSocketManager ', code);
        this.onClose(code);
        if (!this.isGameEnded) {
          this.wsInstance.closeAndStartNew();
        }
        break;
      default:
        this.wsInstance.close(code);
    }
  }

  getP99(): number | undefined {
    return this.linkMonitor.getP99();
  }

  /** Ends this connection for good, without a word to anyone. */
  disposeWS(): void {
    Logger.write('Disposing WS');
    this.isDisposed = true;
    this.clearPingPong();
    this.wsInstance.cleanup();
  }

  onGameGone(reason?: string): void {
    if (!this.isGameEnded && !this.wsInstance.isOpen) {
      this.goneReason = reason || GAME_OVER;
    }
  }

  private onGameEnd(): void {
    Logger.write('GAME ENDED');
    this.isGameEnded = true;
    this.clearPingPong();
    this.wsInstance.disableReconnection();
  }

  private onOpen(): void {
    Logger.write('Websocket ON OPEN callback');
    this.failures = 0;
    this.goneReason = undefined;
    if (this.wsInstance.numberOfConnectionsTried > 1) {
      toast({ networkToastType: NETWORK_TOAST.INTERNET_IS_BACK, from: 'onOpen' });
    }
    emitNetworkEvent(NETWORK.STABLE, 'onConnectedGameTable');
    mixpanelEvent(MixpanelEvents.GAME_TABLE_SOCKET_CONNECTED);
    this.setupPingPong();
  }

  private onMessage(data: ArrayBuffer): void {
    let frame: ServerFrame;
    try {
      frame = decodeWSMessage(new Uint8Array(data));
    } catch (error) {
      // Dropped; the frames after it count.
      Logger.write('UNREADABLE MESSAGE', String(error));
      mixpanelEvent(MixpanelEvents.REAL_ENGINE_ERROR_DEV, {
        messageType: null,
        messageData: String(error),
      });
      return;
    }
    const { type, message } = frame;
    if (type === SERVER_MSG_TYPE.PingResponse) {
      this.onLatency(message as PingResponse);
      return;
    }
    if (hasResult(type, message)) {
      this.onGameEnd();
    }
    processGameTableMessages(type, message, () => !this.isDisposed);
  }

  private onClose(code: number): void {
    Logger.write('!!!!!!!!!! ON CLOSE', { code });
    const reason = this.countFailureAndGetReason(code);
    if (reason) {
      this.leaveDeadTable(reason);
      return;
    }
    if (code === CLOSE_TYPE.APP_STATE_CHANGE) {
      toast({ networkToastType: NETWORK_TOAST.APP_STATE_CHANGE, from: 'onClose' });
    } else if (!this.isGameEnded) {
      toast({ networkToastType: NETWORK_TOAST.NO_INTERNET, from: 'onClose' });
    }
    mixpanelEvent(MixpanelEvents.GAME_TABLE_SOCKET_DISCONNECTED, { closeCode: code });
    this.clearPingPong();
    void Logger.publishLogs();
    this.linkMonitor.clearLatency();
  }

  /** The player goes on in another window or on another phone; here the table would stand still. */
  private onSeatTaken(): void {
    Logger.write('SEAT TAKEN');
    if (this.isGameEnded) {
      // The result may still wait to be handled, and he looks on for it.
      return;
    }
    this.leaveTable();
    // It waits for him, who looks at the other one now; by then the game may have been paid out.
    showAlert({
      title: SEAT_TAKEN,
      buttons: [
        { text: 'OK', onPress: refreshBalance },
        {
          text: 'Play here',
          onPress() {
            refreshBalance();
            resumeGameHere();
          },
        },
      ],
    });
  }

  /** Nothing while the table may still come back. */
  private countFailureAndGetReason(code: number): string | undefined {
    if (code === REFUSED) {
      // Whoever was away for very long comes back to a game that the server has forgotten.
      return GAME_OVER;
    }
    const isLobbyInTouch = gameLobbyVariables.lobbyConnection?.getP99() !== undefined;
    this.failures = isLobbyInTouch ? this.failures + 1 : 0;
    return this.failures > MAX_FAILURES ? OUT_OF_REACH : this.goneReason;
  }

  private leaveDeadTable(reason: string): void {
    Logger.write('TABLE GONE', reason);
    this.leaveTable();
    refreshBalance();
    showToastMessage(reason);
  }

  private leaveTable(): void {
    this.disposeWS();
    CloseConnectionAndNavigateToLobby();
    ignoreRunningGame(this.battleURL);
  }

  private onError(message: string): void {
    Logger.write('!!!!!!!!!! ON ERROR', message);
    mixpanelEvent(MixpanelEvents.GAME_TABLE_SOCKET_ERROR, { message });
  }

  private setupPingPong(): void {
    this.clearPingPong();
    Logger.write('STARTING PING PONG');
    this.linkMonitor.start();
  }

  private clearPingPong(): void {
    Logger.write('CLEARING PING PONG');
    this.linkMonitor.stop();
  }

  private onPingsMissed(): void {
    Logger.write('Consecutive ping misses. Reconnecting...');
    this.close(CLOSE_TYPE.CONSECUTIVE_PING_MISS);
  }

  private onLatency({ requestMessageEpochTime }: PingResponse): void {
    const roundTrip = this.linkMonitor.handlePong(requestMessageEpochTime);
    if (roundTrip !== undefined) {
      this.linkMonitor.addRoundTrip(roundTrip);
    }
  }

  private onLatencyUpdate(p99: number, isWeak: boolean): void {
    const from = 'pingPongMetricsCallback';
    const { pingThreshold } = this.settings;
    if (isWeak) {
      const networkToastType = NETWORK_TOAST.WEAK_INTERNET;
      toast({ networkToastType, from, p99, pingThreshold });
    } else {
      const targetNetworkToast = NETWORK_TOAST.WEAK_INTERNET;
      toast({ networkToastType: NETWORK_TOAST.NONE, targetNetworkToast, from });
    }
  }
}

/** A game may be over before its result is there; until then a lost line has to come back. */
function hasResult(type: number, message: object | undefined): boolean {
  const { GameResult, GameState } = SERVER_MSG_TYPE;
  const isState = type === GameState;
  return type === GameResult || (isState && (message as GameState).gameResult !== null);
}
