/**
 * Opens dialogs that the player hasn't asked for, such as offers and announcements, one after the
 * other and never above another dialog. Floating tiles have a queue of their own.
 *
 * - Every dialog that covers the screen registers with `useOpenDialog`. The system's alerts and
 *   modal windows count, too.
 * - Components wait for their turn with `useQueuedDialog`, other code with `queueDialog`.
 * - After a dialog has closed, the next one in the queue opens half a second later. In this time
 *   the player's own action can open a further dialog, which comes first.
 * - The hooks don't check whether a game is running. `queueDialog` and `queueDialogAfterGame` do.
 */
import { openWindowCount } from '@device/dialogs/openWindowCount';
import { createStateHolder, useStateHolder } from '@device/tools/stateHolder';
import { useEffect, useState } from 'react';
import { playerLifetime } from './lifetime';
import { isPlaying, runAfterGame } from './runningGame';

/** Opens the waiting items one at a time, with a pause after each. Items are dialogs or tiles. */
class DisplayQueue {
  /** Keys of all visible items, including those that didn't wait in this queue. */
  private readonly open = new Set<object>();
  /** Functions that open the waiting items, by key. The first one is next. */
  private readonly waiting = new Map<object, () => void>();
  private pause: ReturnType<typeof setTimeout> | undefined;
  /** Number of times that an item has opened or closed, or that the app has replaced the screen. */
  readonly changes = createStateHolder({ count: 0 });

  constructor(private readonly pauseMs: number) {}

  isAnyOpen(): boolean {
    return this.open.size > 0;
  }

  addOpen(key: object): void {
    this.open.add(key);
    this.countChange();
  }

  remove(key: object): void {
    this.waiting.delete(key);
    if (this.open.delete(key)) {
      this.countChange();
      this.startPause();
    }
  }

  enqueue(key: object, openItem: () => void): void {
    this.waiting.set(key, openItem);
    this.openNext();
  }

  startPause(): void {
    clearTimeout(this.pause);
    this.pause = setTimeout(() => {
      this.pause = undefined;
      this.openNext();
    }, this.pauseMs);
  }

  countChange(): void {
    this.changes.update({ count: this.changes.get().count + 1 });
  }

  private openNext(): void {
    const [next] = this.waiting;
    if (next && !this.isAnyOpen() && this.pause === undefined) {
      const [key, openItem] = next;
      this.waiting.delete(key);
      openItem();
    }
  }
}

const dialogs = new DisplayQueue(500);

/** Key for the system's alerts and all modal windows, which together count as one dialog. */
const systemWindows = {};
function syncSystemWindows(): void {
  if (openWindowCount.get().count > 0) {
    dialogs.addOpen(systemWindows);
  } else {
    dialogs.remove(systemWindows);
  }
}
syncSystemWindows();
openWindowCount.subscribe(syncSystemWindows);

/**
 * The pause between two tiles is long, because a player who closes a tile probably wants to press
 * what was below it.
 */
const tiles = new DisplayQueue(5000);

/**
 * Returns a number that grows each time a dialog opens or closes, or the app replaces the screen.
 * The second tap of a double tap has to be ignored then.
 */
export const useChanges = (): number => useStateHolder(dialogs.changes).count;

/**
 * Call this when the app replaces the screen or a dialog. `useChanges` then returns a higher
 * number.
 */
export const countNewScreen = () => dialogs.countChange();

export const isDialogOpen = () => dialogs.isAnyOpen();

/**
 * Registers a dialog as open while the component is mounted, so that no queued dialog opens above
 * it.
 */
export function useOpenDialog(isOpen = true): void {
  useEffect(() => {
    if (isOpen) {
      const key = {};
      dialogs.addOpen(key);
      return () => dialogs.remove(key);
    }
  }, [isOpen]);
}

/**
 * Returns whether `subject` may be shown now. A changed `subject` goes back to the end of the
 * queue.
 */
function useQueued(queue: DisplayQueue, subject: unknown): boolean {
  const [shownSubject, setShownSubject] = useState<unknown>();
  useEffect(() => {
    if (subject !== undefined) {
      const key = {};
      queue.enqueue(key, () => {
        queue.addOpen(key);
        setShownSubject(subject);
      });
      return () => {
        queue.remove(key);
        setShownSubject(undefined);
      };
    }
  }, [queue, subject]);
  return subject !== undefined && shownSubject === subject;
}

/**
 * Returns whether a dialog that the player hasn't asked for may be shown now. The dialog keeps its
 * turn until `isWanted` is false.
 */
export const useQueuedDialog = (isWanted: boolean): boolean =>
  useQueued(dialogs, isWanted ? true : undefined);

/**
 * Like `useQueuedDialog`, for a tile that floats above the screens. `subject` identifies the
 * content of the tile, and is undefined if there is none.
 */
export const useQueuedTile = (subject: unknown): boolean => useQueued(tiles, subject);

/**
 * Calls `openDialog` for a dialog that the player hasn't asked for, once no other dialog is open.
 * If the player is searching or playing by then, `onGame` is called instead. After a sign-out
 * neither is called.
 */
export function queueDialog(openDialog: () => void, onGame?: () => void): void {
  const isSamePlayer = playerLifetime.createCurrentCheck();
  dialogs.enqueue({}, () => {
    if (isSamePlayer()) {
      (isPlaying() ? onGame : openDialog)?.();
    }
    dialogs.startPause();
  });
}

/**
 * Like `queueDialog`, for a dialog that must not get lost. If a game is running, waits until its
 * end.
 */
export function queueDialogAfterGame(openDialog: () => void): void {
  const isSamePlayer = playerLifetime.createCurrentCheck();
  runAfterGame(() => {
    if (isSamePlayer()) {
      queueDialog(openDialog, () => queueDialogAfterGame(openDialog));
    }
  });
}
