import { useEffect, useState } from 'react';

/** Milliseconds after a dialog: it may lead to the next one, which nothing overtakes. */
const PAUSE = 500;

/** All that lie over the app, by a key of their own. */
const open = new Set<object>();
/** Dialogs that nobody has asked for, in the order in which they came. */
const line = new Map<object, () => void>();
let pause: ReturnType<typeof setTimeout> | undefined;

function callNext(): void {
  const [next] = line;
  if (next && open.size === 0 && pause === undefined) {
    const [key, come] = next;
    line.delete(key);
    come();
  }
}

function rest(): void {
  clearTimeout(pause);
  pause = setTimeout(() => {
    pause = undefined;
    callNext();
  }, PAUSE);
}

function enter(key: object): void {
  open.add(key);
}

function leave(key: object): void {
  line.delete(key);
  if (open.delete(key)) {
    rest();
  }
}

export const isDialogOpen = () => open.size > 0;

/** Holds back what would open by itself, for as long as this dialog is there. */
export function useOpenDialog(isOpen = true): void {
  useEffect(() => {
    if (isOpen) {
      const key = {};
      enter(key);
      return () => leave(key);
    }
  }, [isOpen]);
}

/** For a dialog that nobody has asked for: true once no other is open, until it isn't wanted any more. */
export function useTurn(isWanted: boolean): boolean {
  const [hasTurn, setTurn] = useState(false);
  useEffect(() => {
    if (isWanted) {
      const key = {};
      line.set(key, () => {
        enter(key);
        setTurn(true);
      });
      callNext();
      return () => {
        leave(key);
        setTurn(false);
      };
    }
  }, [isWanted]);
  return isWanted && hasTurn;
}

/** The same where a dialog is opened by an action; whoever opens it looks then whether it still fits. */
export function inTurn(openDialog: () => void): void {
  line.set({}, () => {
    openDialog();
    rest();
  });
  callNext();
}
