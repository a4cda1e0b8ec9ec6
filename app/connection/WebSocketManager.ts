/**
 * Keeps a WebSocket connection to one URL open. The owner handles the messages.
 *
 * - After a close, a new connection is opened 1 s later.
 * - A connection that isn't open after `socketAutoReconnInterval` is replaced. The close handler
 *   gets the code `AUTO_RECONN` for it. If the interval isn't positive, the default applies, because
 *   no connection can open in no time.
 * - After a close with `NO_RECONN`, by the server or with `close`, there is no new connection. Then
 *   only the handler of `onServerEnd` is called, not the close handler.
 * - After `disableReconnection`, the next close ends everything, and no handler is called for it.
 * - A connection that was replaced calls no handlers any more.
 */

import { mixpanelEvent } from '@app/config/analytics';
import { APP_CONFIG } from '@app/config/appConfig';
import { type DeviceSocket, openSocket, type SocketHandlers } from '@device/network/socket';
import { MixpanelEvents } from './events';
import { CLOSE_TYPE, type SOCKET_TYPE } from './vocabulary';

type Timer = ReturnType<typeof setTimeout>;

export class WebSocketManager {
  readonly reconnectInterval = 1000;
  shouldRetry = true;
  numberOfConnectionsTried = 0;
  private readonly socketAutoReconnInterval: number;
  private reconnTimeout: Timer | undefined;
  private socketAutoReconnTimeout: Timer | undefined;
  private socket: DeviceSocket | undefined;
  private isCleanedUp = false;
  private onOpenHandler: SocketHandlers['open'] | undefined;
  private onMessageHandler: SocketHandlers['message'] | undefined;
  private onCloseHandler: SocketHandlers['close'] | undefined;
  private onErrorHandler: SocketHandlers['error'] | undefined;
  private onServerEndHandler: (() => void) | undefined;

  /** Starts to connect. Handlers that are registered right after this miss no event. */
  constructor(
    private readonly socketType: keyof typeof SOCKET_TYPE,
    private readonly url: string,
    private readonly logger: { write(...parts: unknown[]): void },
    socketAutoReconnInterval: number,
  ) {
    this.socketAutoReconnInterval =
      socketAutoReconnInterval > 0
        ? socketAutoReconnInterval
        : APP_CONFIG.common.gameLobby.socketAutoReconnInterval;
    this.connectWebSocket();
  }

  onOpen(handler: SocketHandlers['open']): void {
    this.onOpenHandler = handler;
  }

  onMessage(handler: SocketHandlers['message']): void {
    this.onMessageHandler = handler;
  }

  onClose(handler: SocketHandlers['close']): void {
    this.onCloseHandler = handler;
  }

  onError(handler: SocketHandlers['error']): void {
    this.onErrorHandler = handler;
  }

  /** The handler is called after a close with `NO_RECONN`, because no new connection follows. */
  onServerEnd(handler: () => void): void {
    this.onServerEndHandler = handler;
  }

  get isOpen(): boolean {
    return this.socket?.isOpen ?? false;
  }

  /** Drops the data if the connection isn't open. */
  send(data: Uint8Array): void {
    if (this.socket?.isOpen) {
      this.socket.send(data);
    } else {
      this.logger.write('WebSocket connection is not open');
    }
  }

  /** Closes the current connection. A new one follows, unless the code is `NO_RECONN`. */
  close(code: number): void {
    this.socket?.close(code);
  }

  /** Replaces the connection at once, without a call of the close handler. */
  closeAndStartNew(): void {
    this.connectWebSocket();
  }

  /** Keeps the current connection, but opens no new one after it. */
  disableReconnection(): void {
    this.logger.write('DISABLING RETRY');
    clearTimeout(this.reconnTimeout);
    this.shouldRetry = false;
  }

  /** Closes the connection for good. No handler is called any more. */
  cleanup(): void {
    this.logger.write('CLEANUP STARTED');
    this.isCleanedUp = true;
    clearTimeout(this.socketAutoReconnTimeout);
    this.disableReconnection();
    this.socket?.abandon();
    this.socket = undefined;
    this.onOpenHandler = undefined;
    this.onMessageHandler = undefined;
    this.onCloseHandler = undefined;
    this.onErrorHandler = undefined;
    this.onServerEndHandler = undefined;
  }

  private connectWebSocket(): void {
    if (this.isCleanedUp) {
      return;
    }
    clearTimeout(this.reconnTimeout);
    this.logger.write('CLEARING PREVIOUS HANDLERS');
    this.socket?.abandon();
    this.logger.write('trying new connection');
    this.numberOfConnectionsTried += 1;
    this.socket = openSocket(this.url, {
      open: () => {
        clearTimeout(this.socketAutoReconnTimeout);
        this.onOpenHandler?.();
      },
      message: (event) => this.onMessageHandler?.(event),
      close: (event) => {
        clearTimeout(this.socketAutoReconnTimeout);
        if (event.code === CLOSE_TYPE.NO_RECONN) {
          const notifyOwner = this.onServerEndHandler;
          this.cleanup();
          notifyOwner?.();
        } else {
          this.reconnect();
        }
        this.onCloseHandler?.(event);
      },
      error: (event) => this.onErrorHandler?.(event),
    });
    this.setSocketAutoReconn();
  }

  private reconnect(): void {
    if (!this.shouldRetry) {
      this.cleanup();
      return;
    }
    clearTimeout(this.reconnTimeout);
    this.reconnTimeout = setTimeout(() => {
      this.logger.write('RECONNECTING');
      this.connectWebSocket();
    }, this.reconnectInterval);
  }

  private setSocketAutoReconn(): void {
    clearTimeout(this.socketAutoReconnTimeout);
    const attempt = this.socket;
    this.socketAutoReconnTimeout = setTimeout(() => {
      this.logger.write('SOCKET STUCK TRYING NEW CONNECTION');
      mixpanelEvent(MixpanelEvents.SOCKET_AUTO_RECONN, { socketType: this.socketType });
      this.onCloseHandler?.({ code: CLOSE_TYPE.AUTO_RECONN });
      // The close handler may have ended or replaced the connection.
      if (this.socket === attempt) {
        this.connectWebSocket();
      }
    }, this.socketAutoReconnInterval);
  }
}
