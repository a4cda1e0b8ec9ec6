import { createEventChannel } from '@device/tools/eventChannel';
import { ErrorType } from './constants';
import type { MetricsRecord } from './interceptors';
import { LogRing } from './LogRing';
import { isLogRequest, logError, sendLogs } from './logApi';
import type { PlainError } from './parseError';

export interface EventHandlerConfig {
  /** Number of pending records that starts an upload. */
  minLogCount: number;
  /** Maximum length of an info message; longer ones are cut. 0 means no limit. */
  infoEventMsgLimit: number;
  /** Ignored: error messages are never cut. */
  errorEventMsgLimit?: number;
  /** Name of the log. Part of all its keys in the device storage. */
  logKey: string;
  /** Milliseconds without a new record after which the pending records are uploaded. */
  maxIdleTime: number;
  excludeLogTypes?: readonly string[];
}

export interface UserEvent {
  eventName: string;
  data: Record<string, unknown>;
  timestamp: number;
}

export interface InfoEvent {
  message: string;
  timestamp: number;
}

export interface ErrorEvent {
  errorMsg: string;
  errorType: ErrorType;
  errorInfo: PlainError;
  timestamp: number;
}

type Listener<Event> = (event: Event) => void;

const DEFAULTS: EventHandlerConfig = {
  minLogCount: 10,
  infoEventMsgLimit: 40,
  errorEventMsgLimit: 40,
  logKey: 'OSTRA_SDK_LOG',
  maxIdleTime: 10_000,
};

/**
 * Passes the SDK's events to listeners, and uploads them in batches to the log server. Records that
 * couldn't be uploaded stay on the device, even if the app is closed, and go with a later batch.
 */
export class EventHandler {
  #config: EventHandlerConfig;
  #uploadHeaders: Record<string, string> = {};
  /** Undefined until `initialize` has run. Earlier events reach the listeners, but not the log. */
  #ring?: LogRing;
  #isSending = false;
  #idleTimer?: ReturnType<typeof setTimeout>;
  readonly #events = createEventChannel<{ user: UserEvent; info: InfoEvent; error: ErrorEvent }>();

  constructor(ownSettings: Partial<EventHandlerConfig> = {}) {
    this.#config = { ...DEFAULTS, ...ownSettings };
  }

  /**
   * Arguments that are left out keep their value. A new `logKey` has no effect once the log is
   * open.
   */
  async initialize(config = this.#config, uploadHeaders = this.#uploadHeaders): Promise<void> {
    this.#config = config;
    this.#uploadHeaders = uploadHeaders;
    if (!this.#ring) {
      const ring = new LogRing(config.logKey);
      await ring.open();
      this.#ring = ring;
      this.#waitForMore();
    }
  }

  registerUserEventListner(listener: Listener<UserEvent>): void {
    this.#events.on('user', listener);
  }

  registerInfoEventListner(listener: Listener<InfoEvent>): void {
    this.#events.on('info', listener);
  }

  registerErrorEventListner(listener: Listener<ErrorEvent>): void {
    this.#events.on('error', listener);
  }

  removeUserEventListner(listener: Listener<UserEvent>): void {
    this.#events.removeListener('user', listener);
  }

  removeInfoEventListner(listener: Listener<InfoEvent>): void {
    this.#events.removeListener('info', listener);
  }

  removeErrorEventListner(listener: Listener<ErrorEvent>): void {
    this.#events.removeListener('error', listener);
  }

  /** `data` must have been through `hideIdentity`, because it is uploaded. */
  emitUserEvent(eventName: string, data: Record<string, unknown>): void {
    const event = { eventName, data, timestamp: Date.now() };
    this.#store({ ...event, logType: 'LOG' }, 'LOG');
    this.#events.emit('user', event);
  }

  emitInfoEvent(text: string): void {
    const { infoEventMsgLimit } = this.#config;
    const message = infoEventMsgLimit ? text.slice(0, infoEventMsgLimit) : text;
    const event = { message, timestamp: Date.now() };
    this.#store({ ...event, logType: 'LOG' }, 'LOG');
    this.#events.emit('info', event);
  }

  emitErrorEvent(errorMsg: string, errorInfo: PlainError, errorType: ErrorType): void {
    const event = { errorMsg, errorType, errorInfo, timestamp: Date.now() };
    if (errorType === ErrorType.FATAL || errorType === ErrorType.CRITICAL) {
      const info = JSON.stringify({ ...errorInfo, timstamp: event.timestamp });
      logError(errorMsg, info, errorType).catch(() => {});
    }
    this.#store(event, errorType);
    this.#events.emit('error', event);
  }

  emitAppMetricsEvent(record: MetricsRecord): void {
    if (!isLogRequest('reqUrl' in record ? record.reqUrl : record.resUrl)) {
      this.#store({ ...record, logType: 'INFO' }, 'INFO');
    }
  }

  /** Does nothing: debug events are not logged. */
  emitDebugEvent(_record: object): void {}

  /** Uploads the pending records. Does nothing if an upload is already running. */
  async pushLogs(): Promise<void> {
    const ring = this.#ring;
    if (!ring?.pending || this.#isSending) {
      return;
    }
    this.#isSending = true;
    try {
      const batch = await ring.read();
      await sendLogs(batch.records, this.#uploadHeaders);
      ring.release(batch);
    } catch {
      // The records stay on the device and are sent again with the next batch.
    } finally {
      this.#isSending = false;
    }
  }

  #store(record: object, type: string): void {
    if (!this.#ring || this.#config.excludeLogTypes?.includes(type)) {
      return;
    }
    this.#waitForMore();
    this.#ring.add(record);
    if (this.#ring.pending >= this.#config.minLogCount) {
      void this.pushLogs();
    }
  }

  #waitForMore(): void {
    clearTimeout(this.#idleTimer);
    this.#idleTimer = setTimeout(() => this.pushLogs(), this.#config.maxIdleTime);
  }
}
