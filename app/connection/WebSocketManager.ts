import { mixpanelEvent } from '@app/config/analytics';
import { type DeviceSocket, openSocket, type SocketHandlers } from '@device/network/socket';
import { MixpanelEvents } from './events';
import { CLOSE_TYPE, type SOCKET_TYPE } from './vocabulary';

type Timer = ReturnType<typeof setTimeout>;

/**
 * Keeps one connection to one address alive for its owner: a new one after every close, and in
 * place of an attempt that hangs. What travels over it is the owner's business.
 */
export class WebSocketManager {
  readonly reconnectInterval = 1000;
  shouldRetry = true;
  numberOfConnectionsTried = 0;
  numberOfConnectionsOpened = 0;
  private reconnTimeout: Timer | undefined;
  private socketAutoReconnTimeout: Timer | undefined;
  private socket: DeviceSocket | undefined;
  private isCleanedUp = false;
  private onOpenHandler: SocketHandlers['open'] | undefined;
  private onMessageHandler: SocketHandlers['message'] | undefined;
  private onCloseHandler: SocketHandlers['close'] | undefined;
  private onErrorHandler: SocketHandlers['error'] | undefined;
  private onServerEndHandler: (() => void) | undefined;

  /** Connects at once; the owner registers its handlers right afterwards. */
  constructor(
    private readonly socketType: keyof typeof SOCKET_TYPE,
    private readonly url: string,
    private readonly logger: { write(...parts: unknown[]): void },
    private readonly socketAutoReconnInterval: number,
  ) {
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

  /** Hears when the server has closed for good; the close handler is not called then. */
  onServerEnd(handler: () => void): void {
    this.onServerEndHandler = handler;
  }

  get isOpen(): boolean {
    return this.socket?.isOpen ?? false;
  }

  /** Drops the data while the connection is not open. */
  send(data: Uint8Array): void {
    if (this.socket?.isOpen) {
      this.socket.send(data);
    } else {
      this.logger.write('WebSocket connection is not open');
    }
  }

  /** The close event that follows leads to a new connection, or to the end for the final code. */
  close(code: number): void {
    this.socket?.close(code);
  }

  /** Replaces the connection at once; the old one's close reaches nobody. */
  closeAndStartNew(): void {
    this.connectWebSocket();
  }

  /** The next close is the last one. */
  disableReconnection(): void {
    this.logger.write('DISABLING RETRY');
    clearTimeout(this.reconnTimeout);
    this.shouldRetry = false;
  }

  /** The end: no further connection, no further word to the owner. */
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
        this.numberOfConnectionsOpened += 1;
        this.onOpenHandler?.();
      },
      message: (event) => this.onMessageHandler?.(event),
      close: (event) => {
        clearTimeout(this.socketAutoReconnTimeout);
        if (event.code === CLOSE_TYPE.NO_RECONN) {
          const tell = this.onServerEndHandler;
          this.cleanup();
          tell?.();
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
      // The owner may have ended or replaced the connection just now.
      if (this.socket === attempt) {
        this.connectWebSocket();
      }
    }, this.socketAutoReconnInterval);
  }
}
