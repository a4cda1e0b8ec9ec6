import { openWindows } from '@device/dialogs/openWindows';
import { createStateHolder, useHeld } from '@device/tools/stateHolder';
import { useEffect, useState } from 'react';
import { playerLifetime } from './lifetime';
import { afterGame, isPlaying } from './runningGame';

/** Lets what nobody has asked for come one after the other, with a pause in between. */
class DisplayQueue {
  /** All that are there, by a key of their own. */
  private readonly open = new Set<object>();
  /** In the order in which they came. */
  private readonly line = new Map<object, () => void>();
  private pause: ReturnType<typeof setTimeout> | undefined;
  /** How often one has come or gone, or the app has led elsewhere. */
  readonly changes = createStateHolder({ count: 0 });

  constructor(private readonly pauseMs: number) {}

  isTaken(): boolean {
    return this.open.size > 0;
  }

  enter(key: object): void {
    this.open.add(key);
    this.countChange();
  }

  leave(key: object): void {
    this.line.delete(key);
    if (this.open.delete(key)) {
      this.countChange();
      this.rest();
    }
  }

  wait(key: object, come: () => void): void {
    this.line.set(key, come);
    this.callNext();
  }

  rest(): void {
    clearTimeout(this.pause);
    this.pause = setTimeout(() => {
      this.pause = undefined;
      this.callNext();
    }, this.pauseMs);
  }

  countChange(): void {
    this.changes.update({ count: this.changes.get().count + 1 });
  }

  private callNext(): void {
    const [next] = this.line;
    if (next && !this.isTaken() && this.pause === undefined) {
      const [key, come] = next;
      this.line.delete(key);
      come();
    }
  }
}

/** A dialog may lead to the next one, which nothing overtakes. */
const dialogs = new DisplayQueue(500);

/** The phone's alerts and windows, together, are one more dialog. */
const windows = {};
function syncSystemWindows(): void {
  if (openWindows.get().count > 0) {
    dialogs.enter(windows);
  } else {
    dialogs.leave(windows);
  }
}
syncSystemWindows();
openWindows.subscribe(syncSystemWindows);

/** Who closes a tile is about to press what was below it. */
const tiles = new DisplayQueue(5000);

/** Rises each time something else lies under the finger, which may tap once more. */
export const useChanges = (): number => useHeld(dialogs.changes).count;

/** The app leads elsewhere, as from a button above all that is there by now. */
export const countNewScreen = () => dialogs.countChange();

export const isDialogOpen = () => dialogs.isTaken();

/** Holds back what would open by itself, for as long as this dialog is there. */
export function useOpenDialog(isOpen = true): void {
  useEffect(() => {
    if (isOpen) {
      const key = {};
      dialogs.enter(key);
      return () => dialogs.leave(key);
    }
  }, [isOpen]);
}

/** Whether it is the turn of what is wanted; another one waits anew. */
function useQueued(order: DisplayQueue, wanted: unknown): boolean {
  const [present, setPresent] = useState<unknown>();
  useEffect(() => {
    if (wanted !== undefined) {
      const key = {};
      order.wait(key, () => {
        order.enter(key);
        setPresent(wanted);
      });
      return () => {
        order.leave(key);
        setPresent(undefined);
      };
    }
  }, [order, wanted]);
  return wanted !== undefined && present === wanted;
}

/** For a dialog that nobody has asked for: true once no other is open, until it isn't wanted any more. */
export const useQueuedDialog = (isWanted: boolean): boolean =>
  useQueued(dialogs, isWanted ? true : undefined);

/** The same for a tile that floats above the screens, by what it shows; undefined for nothing. */
export const useQueuedTile = (subject: unknown): boolean => useQueued(tiles, subject);

/**
 * Calls `openDialog` for a dialog that the player hasn't asked for, once no other dialog is open. If a game
 * is running by then, `onGame` is called instead. After a sign-out neither is called.
 */
export function queueDialog(openDialog: () => void, onGame?: () => void): void {
  const isSamePlayer = playerLifetime.createCurrentCheck();
  dialogs.wait({}, () => {
    if (isSamePlayer()) {
      (isPlaying() ? onGame : openDialog)?.();
    }
    dialogs.rest();
  });
}

/** The same for a dialog that must not get lost: it waits until no game is running. */
export function queueDialogAfterGame(openDialog: () => void): void {
  const isSamePlayer = playerLifetime.createCurrentCheck();
  afterGame(() => {
    if (isSamePlayer()) {
      queueDialog(openDialog, () => queueDialogAfterGame(openDialog));
    }
  });
}
