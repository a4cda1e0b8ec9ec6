/**
 * The connection to the server of one game (the "table").
 *
 * The server starts each connection with the full state, so messages that got lost while the
 * connection was down are not repeated.
 *
 * A new connection is opened
 * - 1 s after a close, and instead of an attempt that hangs for 5 s (see `WebSocketManager`);
 * - when two pings in a row had no reply, the phone goes offline, or the app returns from the
 *   background.
 *
 * The manager gives up, and the player returns to the lobby, if
 * - the server closes with `NO_RECONN` (1030): the player has opened the game somewhere else;
 * - the server closes with `REFUSED_CODE` (1008): it doesn't know the game;
 * - more than 30 connections in a row have failed although the lobby server replies;
 * - the lobby server has reported no game while the connection was down, and the next attempt to
 *   connect fails, too.
 *
 * After the result there are no more pings and no new connections, and the player stays at the
 * table. Messages that still arrive are handled.
 */

import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { ConnectionMonitor, type PingSettings } from '@app/connection/ConnectionMonitor';
import { emitNetworkEvent } from '@app/connection/networkEvent';
import { CLOSE_TYPE, NETWORK, REFUSED_CODE, SOCKET_TYPE } from '@app/connection/vocabulary';
import { WebSocketManager } from '@app/connection/WebSocketManager';
import { decodeWSMessage, encodeWSMessage, type ServerFrame } from '@app/protocol/table/frames';
import { CLIENT_MSG_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import type { GameState, PingResponse } from '@app/protocol/table/tableSchema';
import { markResultReceived, markResultSeen } from '@app/server/forfeitedGame';
import { ignoreRunningGame, resumeGameHere } from '@app/server/matchStatus';
import { lobbyHolder } from '@app/store/lobbyConnection';
import type { TableConnection } from '@app/store/table/gameTableVariables';
import { showAlert } from '@device/dialogs/alert';
import { uuid } from '@device/tools/uuid';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { dataChanged } from '@platform/core/serverData';
import { showToastMessage } from '@platform/core/utils/messages';
import { MixpanelEvents } from '../events';
import { CloseConnectionAndNavigateToLobby } from '../leaveTable';
import { NETWORK_TOAST } from '../vocabulary';
import { processGameTableMessages } from './dispatch';

const SEAT_TAKEN = 'You are playing this game in another window or on another device.';
const GAME_OVER = 'This game is over';
const OUT_OF_REACH = 'Your game can’t be reached at the moment';
/** Consecutive failed connections, counted only while the lobby server replies. */
const MAX_FAILURES = 30;
const refreshBalance = () => dataChanged('money');

type Toast = UiEventPayloads['NETWORK_TOAST'];
const emitToast = (toast: Toast) =>
  uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.NETWORK_TOAST, toast);

export class GameTableWebSocketManager implements TableConnection {
  private readonly wsInstance: WebSocketManager;
  private readonly connectionMonitor: ConnectionMonitor;
  /** No more pings and no new connections, but messages are still handled. */
  private isGameEnded = false;
  /** The player has left the table, so messages that are still queued are dropped. */
  private isDisposed = false;
  private failures = 0;
  /** Set when the lobby server reports no game: the text to show if the next connection fails. */
  private goneReason: string | undefined;

  constructor(
    private readonly battleURL: string,
    private readonly settings: PingSettings & { socketAutoReconnInterval: number },
  ) {
    Logger.write('Constructing GameTableWebSocketManager');
    this.connectionMonitor = new ConnectionMonitor(() => settings, {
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

  /**
   * Drops the message if the connection isn't open. The next full state corrects the table. After a
   * forfeit the connection closes for good.
   */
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
        // The code tells the server that the player has seen the result. It doesn't arrive if the
        // connection is already lost. After a forfeit, `forfeitedGame.ts` knows more about the game.
        if (this.isGameEnded && !this.isDisposed) {
          markResultSeen(this.battleURL);
        }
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
    return this.connectionMonitor.getP99();
  }

  /** Closes the connection for good. No more callbacks follow. */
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
    emitNetworkEvent(NETWORK.STABLE, 'onConnectedGameTable');
    mixpanelEvent(MixpanelEvents.GAME_TABLE_SOCKET_CONNECTED);
    this.setupPingPong();
  }

  private onMessage(data: ArrayBuffer): void {
    let frame: ServerFrame;
    try {
      frame = decodeWSMessage(new Uint8Array(data));
    } catch (error) {
      // Only this frame is dropped.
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
      // The server reports the game until the connection closes. In the meantime the player may press
      // Play or open other screens, and must not be taken back. Don't read the URL from the store: the
      // next game may already be there.
      markResultReceived(this.battleURL);
    }
    if (type === SERVER_MSG_TYPE.GameState && this.wsInstance.numberOfConnectionsTried > 1) {
      // "Continue playing now" would be wrong if the game has ended while the connection was down.
      const isOver = this.isGameEnded || (message as GameState).endGameInfo !== '';
      const { INTERNET_IS_BACK, NONE } = NETWORK_TOAST;
      emitToast({ networkToastType: isOver ? NONE : INTERNET_IS_BACK, from: 'onMessage' });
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
      emitToast({ networkToastType: NETWORK_TOAST.APP_STATE_CHANGE, from: 'onClose' });
    } else if (!this.isGameEnded) {
      emitToast({ networkToastType: NETWORK_TOAST.NO_INTERNET, from: 'onClose' });
    }
    mixpanelEvent(MixpanelEvents.GAME_TABLE_SOCKET_DISCONNECTED, { closeCode: code });
    this.clearPingPong();
    void Logger.publishLogs();
    this.connectionMonitor.clearLatency();
  }

  /** The player has opened the game in another window or on another phone. */
  private onSeatTaken(): void {
    Logger.write('SEAT TAKEN');
    if (this.isGameEnded) {
      // The result may still be in the message queue, so the player stays at the table.
      return;
    }
    this.leaveTable();
    // The player may answer this alert after the game has paid its prizes: fetch the balance then.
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

  /**
   * Counts a failed connection. Returns the reason to leave the table, or nothing to keep trying.
   */
  private countFailureAndGetReason(code: number): string | undefined {
    if (code === REFUSED_CODE) {
      // The player was away for so long that the server has deleted the game.
      return GAME_OVER;
    }
    const isLobbyReachable = lobbyHolder.lobbyConnection?.getP99() !== undefined;
    this.failures = isLobbyReachable ? this.failures + 1 : 0;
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
    this.connectionMonitor.start();
  }

  private clearPingPong(): void {
    Logger.write('CLEARING PING PONG');
    this.connectionMonitor.stop();
  }

  private onPingsMissed(): void {
    Logger.write('Consecutive ping misses. Reconnecting...');
    this.close(CLOSE_TYPE.CONSECUTIVE_PING_MISS);
  }

  private onLatency({ requestMessageEpochTime }: PingResponse): void {
    const roundTrip = this.connectionMonitor.handlePong(requestMessageEpochTime);
    if (roundTrip !== undefined) {
      this.connectionMonitor.addRoundTrip(roundTrip);
    }
  }

  private onLatencyUpdate(p99: number, isWeak: boolean): void {
    const from = 'pingPongMetricsCallback';
    const { pingThreshold } = this.settings;
    if (isWeak) {
      const networkToastType = NETWORK_TOAST.WEAK_INTERNET;
      emitToast({ networkToastType, from, p99, pingThreshold });
    } else {
      const targetNetworkToast = NETWORK_TOAST.WEAK_INTERNET;
      emitToast({ networkToastType: NETWORK_TOAST.NONE, targetNetworkToast, from });
    }
  }
}

/**
 * Whether the message contains the result. The end of a game isn't enough: its result may arrive
 * later, and until then a lost connection has to be replaced.
 */
function hasResult(type: number, message: object | undefined): boolean {
  const { GameResult, GameState } = SERVER_MSG_TYPE;
  const isState = type === GameState;
  return type === GameResult || (isState && (message as GameState).gameResult !== null);
}
