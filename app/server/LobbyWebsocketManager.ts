import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { ConnectionMonitor, type PingSettings } from '@app/connection/ConnectionMonitor';
import { emitNetworkEvent } from '@app/connection/networkEvent';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { CLOSE_TYPE, NETWORK, SOCKET_TYPE } from '@app/connection/vocabulary';
import { WebSocketManager } from '@app/connection/WebSocketManager';
import { isRoute } from '@app/navigation/actions';
import type { PingResponse } from '@app/protocol/lobby/lobbySchema';
import { GAME_ID, MessageType, SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import type { LobbyConnection } from '@app/store/gameLobbyVariables';
import { rootStore } from '@app/store/rootStore';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { PlatformRoutes } from '@platform/core/routes';
import { dispatchAction, Logger } from '@platform/core/store';
import { fetchGameDetail } from './battles';
import { MixpanelEvents } from './events';
import { decode, encode } from './frames';
import { handleLobbyMessage } from './lobbyMessages';

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    NETWORK_MODAL: { popupVisible: boolean; from: string; pingThreshold?: number; p99?: number };
    ON_LOBBY_FIRST_CONNECTION: undefined;
    /** What the server has sent meanwhile is lost. */
    ON_LOBBY_RECONNECTION: undefined;
    /** Nothing gets through: whoever waits for an answer of the server may not get one for long. */
    ON_LOBBY_CONNECTION_LOST: undefined;
  }
}

type LivenessCallback = Parameters<LobbyConnection['checkIfAlive']>[0];

/** Tells the search screen, and whoever searches, whether the network notice should show. */
function emitNetworkModal(event: UiEventPayloads['NETWORK_MODAL']): void {
  const { status } = rootStore.getState().gameSearch;
  if (status === SEARCH_STATUS.SEARCHING || isRoute(ROUTE_NAMES.GameSearch)) {
    uiEventEmitter.emit(EM_UI_EVENTS.NETWORK_MODAL, event);
  }
}

interface SessionSettings extends PingSettings {
  /** From here on each ping is preceded by a request for the present state. */
  allowedConsecutivePingMisses: number;
  socketAutoReconnInterval: number;
}

/** The lobby's socket from sign-in to logout; only the connections under it come and go. */
export class LobbyWebsocketManager implements LobbyConnection {
  private wsInstance: WebSocketManager;
  private readonly linkMonitor: ConnectionMonitor;
  private wsPongCallback: LivenessCallback | undefined;
  /** From the loss of a connection until the next one opens. */
  private isDisconnected = false;
  /** The server has closed for good: nothing is opened until the player wants to play. */
  private isEndedByServer = false;

  constructor(
    private readonly wsUrl: string,
    private readonly settings: () => SessionSettings,
  ) {
    this.linkMonitor = new ConnectionMonitor(settings, {
      sendPing: (currentEpochTime, misses) => this.sendPing(currentEpochTime, misses),
      onLost: () => this.close(CLOSE_TYPE.CONSECUTIVE_PING_MISS),
      onLatencyUpdate: (p99, isWeak) => this.onLatencyUpdate(p99, isWeak),
    });
    this.wsInstance = this.connect();
  }

  private connect(): WebSocketManager {
    const socket = new WebSocketManager(
      SOCKET_TYPE.GAME_LOBBY,
      this.wsUrl,
      Logger,
      this.settings().socketAutoReconnInterval,
    );
    socket.onOpen(() => this.onOpen());
    socket.onMessage(({ data }) => this.onMessage(new Uint8Array(data)));
    socket.onClose(({ code }) => {
      this.isDisconnected = true;
      this.onClose();
      if (code === CLOSE_TYPE.AUTO_RECONN) {
        uiEventEmitter.emit(EM_UI_EVENTS.ON_LOBBY_CONNECTION_LOST);
      }
    });
    socket.onError(({ message }) => mixpanelEvent(MixpanelEvents.LOBBY_SOCKET_ERROR, { message }));
    socket.onServerEnd(() => {
      this.isEndedByServer = true;
      this.onClose();
      // Where the session has ended too, elsewhere, this call says so. Who has just deleted his account
      // still has to read that it is done.
      if (!isRoute(PlatformRoutes.DELETE_ACCOUNT)) {
        dispatchAction(fetchCurrentBalanceAction());
      }
    });
    return socket;
  }

  /** A later check takes the place of one that still waits. */
  checkIfAlive(callback: LivenessCallback): void {
    this.wsPongCallback = callback;
    if (this.isEndedByServer) {
      // Answered by the first ping of the new connection, or by its end.
      this.isEndedByServer = false;
      this.isDisconnected = false;
      this.wsInstance = this.connect();
    } else if (this.isDisconnected) {
      this.answerLivenessCheck(false, 0, String(Date.now()));
    } else {
      this.linkMonitor.ping();
    }
  }

  sendMessage(type: number, payload?: object): void {
    this.wsInstance.send(encode(type, payload));
  }

  reconnectWS(): void {
    this.close(CLOSE_TYPE.CUSTOM_RECONN);
  }

  close(code: number = CLOSE_TYPE.CUSTOM_CLOSE): void {
    switch (code) {
      case CLOSE_TYPE.CONSECUTIVE_PING_MISS:
      case CLOSE_TYPE.INTERNET_UNREACHABLE:
        this.isDisconnected = true;
        this.renew();
        uiEventEmitter.emit(EM_UI_EVENTS.ON_LOBBY_CONNECTION_LOST);
        break;
      case CLOSE_TYPE.APP_STATE_CHANGE:
        if (!this.isEndedByServer) {
          // Whatever became of it in the background says nothing of the next one.
          this.isDisconnected = false;
          this.renew();
        }
        break;
      case CLOSE_TYPE.CUSTOM_RECONN:
        this.renew();
        break;
      default:
        this.wsInstance.close(code);
    }
  }

  private renew(): void {
    this.onClose();
    this.wsInstance.closeAndStartNew();
  }

  disposeWS(): void {
    this.linkMonitor.stop();
    this.wsPongCallback = undefined;
    this.wsInstance.cleanup();
  }

  getP99(): number | undefined {
    return this.linkMonitor.getP99();
  }

  private onOpen(): void {
    this.isDisconnected = false;
    if (isRoute(ROUTE_NAMES.Lobby)) {
      this.sendMessage(MessageType.ONLINE_COUNT_REQUEST);
      void fetchGameDetail(GAME_ID.RARA);
      if (this.wsInstance.numberOfConnectionsTried > 1) {
        // The line was down: the balance could not be asked for, or a game has ended and paid.
        dispatchAction(fetchCurrentBalanceAction());
      }
    }
    emitNetworkModal({ popupVisible: false, from: 'lobbyOnOpen' });
    this.sendMessage(MessageType.RECONN);
    mixpanelEvent(MixpanelEvents.LOBBY_SOCKET_CONNECTED);
    emitNetworkEvent(NETWORK.STABLE, 'on lobby socket open ');
    if (this.wsInstance.numberOfConnectionsOpened === 1) {
      uiEventEmitter.emit(EM_UI_EVENTS.ON_LOBBY_FIRST_CONNECTION);
    } else {
      uiEventEmitter.emit(EM_UI_EVENTS.ON_LOBBY_RECONNECTION);
    }
    this.linkMonitor.start();
    if (this.wsPongCallback) {
      // Asked for while there was no connection: whoever wants to play has waited for this one.
      this.linkMonitor.ping();
    }
  }

  private onMessage(bytes: Uint8Array): void {
    const message = decode(bytes);
    if (message?.type === MessageType.PING_RESPONSE) {
      this.onLatency(message.data);
    } else if (message) {
      handleLobbyMessage(message);
    }
  }

  private onClose(): void {
    // Nothing is wrong with a line that the app renews only to hear how things stand: the next one
    // answers whoever waits.
    if (this.isDisconnected || this.isEndedByServer) {
      emitNetworkModal({ popupVisible: true, from: 'lobbyOnClose' });
      this.answerLivenessCheck(false, 0, String(Date.now()));
    }
    mixpanelEvent(MixpanelEvents.LOBBY_SOCKET_DISCONNECTED);
    emitNetworkEvent(NETWORK.SOCKET_DISCONNECTION, 'on lobby socket close');
    this.linkMonitor.stop();
    this.linkMonitor.clearLatency();
  }

  private sendPing(currentEpochTime: number, misses: number): void {
    if (misses >= this.settings().allowedConsecutivePingMisses) {
      this.sendMessage(MessageType.RECONN);
    }
    this.sendMessage(MessageType.PING_REQUEST, { currentEpochTime });
  }

  private onLatency({ requestMessageEpochTime, serverEpochTime }: PingResponse): void {
    const roundTrip = this.linkMonitor.handlePong(requestMessageEpochTime);
    if (roundTrip !== undefined) {
      TimeSyncUtil.syncClientTime(roundTrip, requestMessageEpochTime, serverEpochTime);
      this.linkMonitor.addRoundTrip(roundTrip, Boolean(this.wsPongCallback));
    }
  }

  private onLatencyUpdate(p99: number, isWeak: boolean): void {
    this.answerLivenessCheck(true, p99);
    const from = 'lobbyPingPongMetricsCallback';
    const { pingThreshold } = this.settings();
    emitNetworkModal(
      isWeak ? { popupVisible: true, from, pingThreshold, p99 } : { popupVisible: false, from },
    );
  }

  private answerLivenessCheck(...answer: Parameters<LivenessCallback>): void {
    const callback = this.wsPongCallback;
    this.wsPongCallback = undefined;
    callback?.(...answer);
  }
}
