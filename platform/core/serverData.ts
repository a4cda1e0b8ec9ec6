/**
 * Keeps data from the server current.
 *
 * Each piece of data that several screens share, such as the balance, is described once by
 * `keepCurrent`: how to request it, how to store the result, and after which events it may have
 * changed. `dataChanged` reports such an event. The screens read the data from the store.
 *
 * - A failed request is repeated until one succeeds, with growing pauses, and at once when the
 *   phone is online again.
 * - Two requests for the same data never run at the same time. If the data may have changed while a
 *   request was running, its reply may be older than the change, so another request follows.
 * - A request from before a new connection has probably been lost. A new one replaces it at once,
 *   and its reply is ignored.
 * - A request that has run for 15 s is also replaced, but only when the data is requested again. The server
 *   may just be slow, so its reply is still stored, unless a newer one has arrived.
 * - `load` and `reload` never return a result from before the change: their promises wait for the
 *   request that follows or replaces theirs.
 * - At sign-out all requests and repetitions for the player's data end. Until the next sign-in, events
 *   request none: the server would refuse, and each refusal signs out again.
 *
 * A screen with data of its own uses `useLoadedData` or `onDataEvent`, which follow the same events.
 */
import { createEventChannel } from '@device/tools/eventChannel';
import { Lifetime } from '@device/tools/lifetime';
import { monotonicNow } from '@device/tools/monotonic';
import { playerLifetime } from './lifetime';
import { getPlatformState } from './store';
import { backoffDelay } from './utils/backoffDelay';

interface DataEvents {
  /** The app has returned or was disconnected, so messages from the server may be lost. */
  connection: undefined;
  /** The phone can reach the internet again. */
  online: undefined;
  /** Money or credits have moved, or may have: a fee, a refund, a prize, a reward, a deposit. */
  money: undefined;
  /** A new day has begun in India, and there has been no new connection since. */
  newDay: undefined;
}
export type DataEvent = keyof DataEvents;

const EXPECTED_LISTENERS = 40;
const events = createEventChannel<DataEvents>(EXPECTED_LISTENERS);

/** Calls the listener after each of these events, until the returned function is called. */
export function onDataEvent(
  names: readonly DataEvent[],
  listener: (name: DataEvent) => void,
): () => void {
  const stops = names.map((name) => events.on(name, () => listener(name)));
  return () => {
    for (const stop of stops) {
      stop();
    }
  };
}

/** Reports that data on the server may have changed. Everything that depends on it loads again. */
export function dataChanged(event: DataEvent): void {
  events.emit(event);
}

const SHARED_MS = 1000;
/**
 * A request without a reply after this time has probably been lost. Shorter than the timeout of the session
 * check at the start, after which the player presses Retry: then the lobby must not wait for a lost request.
 */
const MAX_SHARED_MS = 15_000;

interface Description<Result> {
  /** Must not reject. */
  request: () => Promise<Result>;
  /**
   * Stores the result, and returns whether it contains the data. If `isReplaced` is true, a newer request is
   * running, so the player must not see a failure.
   */
  save: (result: Result, isReplaced: boolean) => boolean;
  /** Events after which the data may have changed. */
  changesAfter: readonly DataEvent[];
  /**
   * Returns whether a visible screen uses the data. If not, and no caller waits for a result, events only
   * make it outdated, and the screen requests it when it opens (`load`).
   */
  isNeeded?: () => boolean;
  /**
   * Screens that open within this time after the player's first request share its result, unless one of
   * the events has happened. By default 1 s, as after all later requests.
   */
  firstSharedMs?: number;
  /** True for data that doesn't depend on the player. */
  isForEverybody?: boolean;
}

export interface ServerData<Result> {
  /**
   * Requests the data because it may have changed. If a request is already running, another one
   * follows. Returns the result of the last one.
   */
  reload(): Promise<Result>;
  /** Requests the data for a screen that opens, unless a request is running or has just succeeded. */
  load(): Promise<Result>;
}

interface Progress<Result> {
  /** The newest request. */
  latest?: Promise<Result>;
  /** Settles `latest` with the result of the request that replaces it. */
  replaceWith?: (next: Promise<Result>) => void;
  isRunning: boolean;
  /** A caller waits for the result of `load` or `reload`. */
  isAwaited: boolean;
  /** How long screens that open share the latest request. */
  sharedMs: number;
  /** The data may have changed since the latest request began. */
  isOutdated: boolean;
  /** When the latest request began, on the monotonic clock. */
  startedAt: number;
  /**
   * The reply to a replaced request is ignored if the request began at this time or earlier: a newer reply has
   * arrived, or the data may have changed since.
   */
  ignoredUntil: number;
  /** Consecutive failures. */
  failures: number;
  retryTimer?: ReturnType<typeof setTimeout>;
}

export function keepCurrent<Result>(description: Description<Result>): ServerData<Result> {
  const { request, save, changesAfter, firstSharedMs = SHARED_MS, isForEverybody } = description;
  const { isNeeded = () => true } = description;
  const lifetime = isForEverybody ? new Lifetime() : playerLifetime;
  const progress = lifetime.createResettable<Progress<Result>>(() => ({
    latest: undefined,
    replaceWith: undefined,
    isRunning: false,
    isAwaited: false,
    sharedMs: SHARED_MS,
    isOutdated: false,
    startedAt: 0,
    ignoredUntil: -1,
    failures: 0,
    retryTimer: undefined,
  }));
  lifetime.onEnd(() => clearTimeout(progress.retryTimer));

  function start(): Promise<Result> {
    clearTimeout(progress.retryTimer);
    const sharedMs = progress.latest ? SHARED_MS : firstSharedMs;
    const reply: Promise<Result> = lifetime.settleUnlessEnded(request()).then((result) => {
      if (progress.latest === latest) {
        finish(save(result, false));
      } else if (startedAt > progress.ignoredUntil) {
        progress.ignoredUntil = startedAt;
        save(result, true);
      }
      // Waits for the next request if one has replaced or followed this one.
      return progress.latest === latest ? result : (progress.latest ?? result);
    });
    let replaceWith = (_next: Promise<Result>) => {};
    const replacement = new Promise<Result>((resolve) => {
      replaceWith = resolve;
    });
    const latest: Promise<Result> = Promise.race([reply, replacement]);
    progress.replaceWith?.(latest);
    const startedAt = monotonicNow();
    Object.assign(progress, {
      latest,
      replaceWith,
      isRunning: true,
      sharedMs,
      isOutdated: false,
      startedAt,
    });
    return latest;
  }

  /** Returns whether a request is running whose reply is worth waiting for. */
  const isLoading = () => progress.isRunning && monotonicNow() - progress.startedAt < MAX_SHARED_MS;

  function finish(hasData: boolean): void {
    progress.isRunning = false;
    progress.ignoredUntil = progress.startedAt;
    if (!hasData || !progress.isOutdated) {
      progress.isAwaited = false;
    }
    progress.failures = hasData ? 0 : progress.failures + 1;
    if (!hasData) {
      progress.retryTimer = setTimeout(startIfNeeded, backoffDelay(progress.failures));
    } else if (progress.isOutdated) {
      startIfNeeded();
    }
  }

  function startIfNeeded(): void {
    progress.ignoredUntil = progress.startedAt;
    if (isNeeded() || progress.isAwaited) {
      void start();
    } else {
      // A request that is still running is from before a new connection, so don't wait for its reply.
      Object.assign(progress, { isOutdated: true, isRunning: false });
    }
  }

  function reload(): Promise<Result> {
    progress.isAwaited = true;
    if (!progress.latest || !isLoading()) {
      return start();
    }
    progress.isOutdated = true;
    return progress.latest;
  }

  function load(): Promise<Result> {
    const hasJustSucceeded =
      progress.failures === 0 && monotonicNow() - progress.startedAt < progress.sharedMs;
    const isShared = (isLoading() || hasJustSucceeded) && !progress.isOutdated;
    if (!progress.latest || !isShared) {
      return reload();
    }
    progress.isAwaited = progress.isRunning;
    return progress.latest;
  }

  onDataEvent(changesAfter, (event) => {
    if (!isForEverybody && !getPlatformState().authStore.isUserLoggedIn) {
      return;
    }
    if (isLoading() && event !== 'connection') {
      progress.isOutdated = true;
    } else {
      startIfNeeded();
    }
  });
  // Replaces a lost request for data that doesn't change with a new connection.
  events.on('connection', () => {
    if (progress.isRunning && !changesAfter.includes('connection')) {
      startIfNeeded();
    }
  });
  events.on('online', () => {
    if (progress.failures > 0 && !progress.isRunning) {
      startIfNeeded();
    }
  });
  return { reload, load };
}
