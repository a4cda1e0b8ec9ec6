/**
 * The connection to the lobby server, from sign-in to sign-out. `lobbyMessages.ts` handles the
 * messages that arrive over it.
 *
 * - Messages that get lost while the connection is down are not repeated. So each new connection
 *   requests the current status of the player's search or game (`RECONN`).
 * - The connection is replaced when it closes, when several pings in a row had no reply, when the
 *   phone goes offline, when the app returns from the background, and when other code needs the
 *   current status (`reconnectWS`).
 * - If the server closes with `NO_RECONN`, there is no new connection until the player presses Play
 *   (`checkIfAlive`).
 */

import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { ConnectionMonitor, type PingSettings } from '@app/connection/ConnectionMonitor';
import { emitNetworkEvent } from '@app/connection/networkEvent';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { CLOSE_TYPE, NETWORK, SOCKET_TYPE } from '@app/connection/vocabulary';
import { WebSocketManager } from '@app/connection/WebSocketManager';
import { isRoute } from '@app/navigation/actions';
import type { PingResponse } from '@app/protocol/lobby/lobbySchema';
import { MessageType, SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import type { LobbyConnection } from '@app/store/lobbyConnection';
import { rootStore } from '@app/store/rootStore';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { PlatformRoutes } from '@platform/core/routes';
import { dataChanged } from '@platform/core/serverData';
import { dispatchAction, Logger } from '@platform/core/store';
import { reloadBattles } from './battles';
import { MixpanelEvents } from './events';
import { decode, encode } from './frames';
import { handleLobbyMessage } from './lobbyMessages';

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    NETWORK_MODAL: { popupVisible: boolean; from: string; pingThreshold?: number; p99?: number };
    ON_LOBBY_FIRST_CONNECTION: undefined;
    /** The server can't be reached, so replies to API calls may take long, too. */
    ON_LOBBY_CONNECTION_LOST: undefined;
  }
}

type LivenessCallback = Parameters<LobbyConnection['checkIfAlive']>[0];

/** Opens or closes the search screen's dialog about a bad connection. */
function emitNetworkModal(event: UiEventPayloads['NETWORK_MODAL']): void {
  const { status } = rootStore.getState().gameSearch;
  if (status === SEARCH_STATUS.SEARCHING || isRoute(ROUTE_NAMES.GameSearch)) {
    uiEventEmitter.emit(EM_UI_EVENTS.NETWORK_MODAL, event);
  }
}

interface SessionSettings extends PingSettings {
  /** After this many consecutive pings without a reply, each further ping also sends `RECONN`. */
  allowedConsecutivePingMisses: number;
  /** Milliseconds after which an attempt to connect is replaced by a new one. */
  socketAutoReconnInterval: number;
}

export class LobbyWebsocketManager implements LobbyConnection {
  private wsInstance: WebSocketManager;
  private readonly connectionMonitor: ConnectionMonitor;
  /** Callback of `checkIfAlive`, until it is called. */
  private wsPongCallback: LivenessCallback | undefined;
  /** True from the loss of a connection until the next one opens. */
  private isDisconnected = false;
  /** A connection has been open since the sign-in. */
  private hasOpened = false;
  /** The server has closed with `NO_RECONN`. */
  private isEndedByServer = false;

  constructor(
    private readonly wsUrl: string,
    private readonly settings: () => SessionSettings,
  ) {
    this.connectionMonitor = new ConnectionMonitor(settings, {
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
      // If the session has ended, too, the reply to this call signs the player out. After an account
      // was deleted, the player first has to see the confirmation.
      if (!isRoute(PlatformRoutes.DELETE_ACCOUNT)) {
        dispatchAction(fetchCurrentBalanceAction());
      }
    });
    return socket;
  }

  /** Replaces a check that is still waiting for its reply: the earlier callback is never called. */
  checkIfAlive(callback: LivenessCallback): void {
    this.wsPongCallback = callback;
    if (this.isEndedByServer) {
      // `callback` is called after the first ping of the new connection, or when that closes.
      this.isEndedByServer = false;
      this.isDisconnected = false;
      this.wsInstance = this.connect();
    } else if (this.isDisconnected) {
      this.answerLivenessCheck(false, 0, String(Date.now()));
    } else {
      this.connectionMonitor.ping();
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
          // The system often closes connections in the background: that isn't a bad connection.
          this.isDisconnected = false;
          this.renew();
        } else if (!isRoute(PlatformRoutes.DELETE_ACCOUNT)) {
          // There is no new connection whose opening would load the data again. A deleted account has
          // no data, and the player has to see the confirmation first.
          dataChanged('connection');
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
    this.connectionMonitor.stop();
    this.wsPongCallback = undefined;
    this.wsInstance.cleanup();
  }

  getP99(): number | undefined {
    return this.connectionMonitor.getP99();
  }

  private onOpen(): void {
    this.isDisconnected = false;
    if (isRoute(ROUTE_NAMES.Lobby)) {
      this.sendMessage(MessageType.ONLINE_COUNT_REQUEST);
    }
    emitNetworkModal({ popupVisible: false, from: 'lobbyOnOpen' });
    this.sendMessage(MessageType.RECONN);
    mixpanelEvent(MixpanelEvents.LOBBY_SOCKET_CONNECTED);
    emitNetworkEvent(NETWORK.STABLE, 'on lobby socket open ');
    if (!this.hasOpened) {
      this.hasOpened = true;
      uiEventEmitter.emit(EM_UI_EVENTS.ON_LOBBY_FIRST_CONNECTION);
      // Messages about contests from before this connection are lost.
      void reloadBattles();
    } else {
      dataChanged('connection');
    }
    this.connectionMonitor.start();
    if (this.wsPongCallback) {
      // A check is waiting: its ping was not sent, or its reply was lost with the old connection.
      this.connectionMonitor.ping();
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
    // Both are false if the app itself replaces a working connection, to get the current status. Then
    // the next connection answers a check that is still waiting.
    if (this.isDisconnected || this.isEndedByServer) {
      emitNetworkModal({ popupVisible: true, from: 'lobbyOnClose' });
      this.answerLivenessCheck(false, 0, String(Date.now()));
    }
    mixpanelEvent(MixpanelEvents.LOBBY_SOCKET_DISCONNECTED);
    emitNetworkEvent(NETWORK.SOCKET_DISCONNECTION, 'on lobby socket close');
    this.connectionMonitor.stop();
    this.connectionMonitor.clearLatency();
  }

  private sendPing(currentEpochTime: number, misses: number): void {
    if (misses >= this.settings().allowedConsecutivePingMisses) {
      this.sendMessage(MessageType.RECONN);
    }
    this.sendMessage(MessageType.PING_REQUEST, { currentEpochTime });
  }

  private onLatency({ requestMessageEpochTime, serverEpochTime }: PingResponse): void {
    const roundTrip = this.connectionMonitor.handlePong(requestMessageEpochTime);
    if (roundTrip !== undefined) {
      TimeSyncUtil.syncClientTime(roundTrip, requestMessageEpochTime, serverEpochTime);
      this.connectionMonitor.addRoundTrip(roundTrip, Boolean(this.wsPongCallback));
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
