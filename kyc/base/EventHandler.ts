import { createEventChannel } from '@device/tools/eventChannel';
import { ErrorType } from './constants';
import { LogRing } from './LogRing';
import { isLogRequest, logError, sendLogs } from './logApi';
import type { PlainError } from './parseError';
import type { MetricsRecord } from './steps';

export interface EventHandlerConfig {
  /** So many records start an upload. */
  minLogCount: number;
  /** Longer info messages are cut; 0 for never. */
  infoEventMsgLimit: number;
  /** For other log collectors: this one takes error messages whole. */
  errorEventMsgLimit?: number;
  /** Start of the log's keys in the device's storage. */
  logKey: string;
  /** In milliseconds without a new record, after which those that wait are sent. */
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
 * Tells listeners what happens in the kit, and the log collector too, in batches. What couldn't be
 * sent waits on the device, over restarts.
 */
export class EventHandler {
  #config: EventHandlerConfig;
  #uploadHeaders: Record<string, string> = {};
  /** None until `initialize`: up to then only listeners learn of events. */
  #ring?: LogRing;
  #isSending = false;
  #idleTimer?: ReturnType<typeof setTimeout>;
  readonly #events = createEventChannel<{ user: UserEvent; info: InfoEvent; error: ErrorEvent }>();

  constructor(ownSettings: Partial<EventHandlerConfig> = {}) {
    this.#config = { ...DEFAULTS, ...ownSettings };
  }

  /** What is not given stays as it is, and so does the `logKey` that the log has begun with. */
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

  /** The data has been through `hideIdentity`. */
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

  /** For notes of developers, which the log never keeps. */
  emitDebugEvent(_record: object): void {}

  /** Sends what waits, unless that is happening already. */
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
      // It goes with a later batch.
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
