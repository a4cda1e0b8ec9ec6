import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { emitNetworkEvent } from '@app/connection/networkEvent';
import { PingPongMetrics } from '@app/connection/PingPongMetrics';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { CLOSE_TYPE, NETWORK, SOCKET_TYPE } from '@app/connection/vocabulary';
import { WebSocketManager } from '@app/connection/WebSocketManager';
import { isRoute } from '@app/navigation/actions';
import type { PingResponse } from '@app/protocol/lobby/lobbySchema';
import { GAME_ID, MessageType, SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import type { LobbyConnection } from '@app/store/gameLobbyVariables';
import { rootStore } from '@app/store/rootStore';
import { monotonicNow } from '@device/monotonic';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { dispatchAction, Logger } from '@platform/core/store';
import { fetchGameDetail } from './battles';
import { MixpanelEvents } from './events';
import { decode, encode } from './frames';
import { handlePush } from './pushes';

/** Round trips enter the link's figure this far apart at least, in milliseconds. */
const LATENCY_INTERVAL = 300;

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    NETWORK_MODAL: { popupVisible: boolean; from: string; pingThreshold?: number; p99?: number };
    ON_LOBBY_FIRST_CONNECTION: undefined;
  }
}

type LivenessCallback = Parameters<LobbyConnection['checkIfAlive']>[0];

/** Tells the search screen, while a search runs, whether its network notice should show. */
function emitNetworkModal(event: UiEventPayloads['NETWORK_MODAL']): void {
  if (rootStore.getState().gameSearch.status === SEARCH_STATUS.SEARCHING) {
    uiEventEmitter.emit(EM_UI_EVENTS.NETWORK_MODAL, event);
  }
}

export interface SessionSettings {
  /** Round trips above it, in milliseconds, mean a weak link. */
  pingThreshold: number;
  pingDuration: number;
  /** Unanswered pings after which the connection is replaced. */
  maxConsecutivePingMisses: number;
  /** From here on each ping is preceded by a request for the present state. */
  allowedConsecutivePingMisses: number;
  socketAutoReconnInterval: number;
}

/** The lobby's socket from sign-in to logout; only the connections under it come and go. */
export class LobbyWebsocketManager implements LobbyConnection {
  private readonly wsInstance: WebSocketManager;
  private readonly pingPongMetricsInstance = new PingPongMetrics((p99) =>
    this.pingPongMetricsCallback(p99),
  );
  private lastLatencyTime = Number.NEGATIVE_INFINITY;
  private consecutivePingMisses = 0;
  private wsPongCallback: LivenessCallback | undefined;
  private pingIntervalId: ReturnType<typeof setInterval> | undefined;

  constructor(
    wsUrl: string,
    private readonly settings: SessionSettings,
  ) {
    this.wsInstance = new WebSocketManager(
      SOCKET_TYPE.GAME_LOBBY,
      wsUrl,
      Logger,
      settings.socketAutoReconnInterval,
    );
    this.wsInstance.onOpen(() => this.onOpen());
    this.wsInstance.onMessage(({ data }) => this.onMessage(new Uint8Array(data)));
    this.wsInstance.onClose(() => this.onClose());
    this.wsInstance.onError(({ message }) =>
      mixpanelEvent(MixpanelEvents.LOBBY_SOCKET_ERROR, { message }),
    );
  }

  /** A later check takes the place of one that still waits. */
  checkIfAlive(callback: LivenessCallback): void {
    this.wsPongCallback = callback;
    this.sendPing();
  }

  sendMessage(type: number, payload?: object): void {
    this.wsInstance.send(encode(type, payload));
  }

  reconnectWS(): void {
    this.close(CLOSE_TYPE.CUSTOM_RECONN);
  }

  close(code: number = CLOSE_TYPE.CUSTOM_CLOSE): void {
    switch (code) {
      case CLOSE_TYPE.CUSTOM_RECONN:
      case CLOSE_TYPE.CONSECUTIVE_PING_MISS:
      case CLOSE_TYPE.INTERNET_UNREACHABLE:
      case CLOSE_TYPE.APP_STATE_CHANGE:
        this.onClose();
        this.wsInstance.closeAndStartNew();
        break;
      default:
        this.wsInstance.close(code);
    }
  }

  disposeWS(): void {
    this.clearPingPong();
    this.wsPongCallback = undefined;
    this.wsInstance.cleanup();
  }

  getP99(): number | undefined {
    return this.pingPongMetricsInstance.getP99();
  }

  private onOpen(): void {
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
    }
    this.setupPingPong();
  }

  private onMessage(bytes: Uint8Array): void {
    const message = decode(bytes);
    if (message?.type === MessageType.PING_RESPONSE) {
      this.onLatency(message.data);
    } else if (message) {
      handlePush(message);
    }
  }

  private onClose(): void {
    emitNetworkModal({ popupVisible: true, from: 'lobbyOnClose' });
    this.answerLivenessCheck(false, 0, String(Date.now()));
    mixpanelEvent(MixpanelEvents.LOBBY_SOCKET_DISCONNECTED);
    emitNetworkEvent(NETWORK.SOCKET_DISCONNECTION, 'on lobby socket close');
    this.clearPingPong();
    this.pingPongMetricsInstance.clearData();
  }

  private setupPingPong(): void {
    this.clearPingPong();
    this.consecutivePingMisses = 0;
    this.pingIntervalId = setInterval(() => {
      if (this.consecutivePingMisses >= this.settings.maxConsecutivePingMisses) {
        this.close(CLOSE_TYPE.CONSECUTIVE_PING_MISS);
        return;
      }
      if (this.consecutivePingMisses >= this.settings.allowedConsecutivePingMisses) {
        this.sendMessage(MessageType.RECONN);
      }
      this.sendPing();
      this.consecutivePingMisses += 1;
    }, this.settings.pingDuration);
  }

  private clearPingPong(): void {
    clearInterval(this.pingIntervalId);
  }

  private sendPing(): void {
    this.sendMessage(MessageType.PING_REQUEST, { currentEpochTime: Date.now() });
  }

  private onLatency({ requestMessageEpochTime, serverEpochTime }: PingResponse): void {
    this.consecutivePingMisses = 0;
    const roundTrip = Date.now() - requestMessageEpochTime;
    TimeSyncUtil.syncClientTime(roundTrip, requestMessageEpochTime, serverEpochTime);
    // Whoever waits for the link's figure is not kept until the next ping.
    if (this.wsPongCallback || monotonicNow() - this.lastLatencyTime > LATENCY_INTERVAL) {
      this.lastLatencyTime = monotonicNow();
      this.pingPongMetricsInstance.addRTT(roundTrip);
    }
  }

  private pingPongMetricsCallback(p99: number): void {
    this.answerLivenessCheck(true, Math.max(0, p99));
    const from = 'lobbyPingPongMetricsCallback';
    const { pingThreshold } = this.settings;
    emitNetworkModal(
      p99 > pingThreshold
        ? { popupVisible: true, from, pingThreshold, p99 }
        : { popupVisible: false, from },
    );
  }

  private answerLivenessCheck(...answer: Parameters<LivenessCallback>): void {
    const callback = this.wsPongCallback;
    this.wsPongCallback = undefined;
    callback?.(...answer);
  }
}
