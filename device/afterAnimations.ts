import { nextTurn } from './nextTurn';

/** An animation that never reports its end must not hold the game back for ever. */
const LONGEST_WAIT = 3000;

const tasks: (() => void)[] = [];
const running = new Set<symbol>();
let isScheduled = false;

function schedule(): void {
  if (!isScheduled && tasks.length > 0 && running.size === 0) {
    isScheduled = true;
    nextTurn(runNext);
  }
}

function runNext(): void {
  isScheduled = false;
  if (running.size > 0) {
    return;
  }
  try {
    tasks.shift()?.();
  } finally {
    schedule();
  }
}

/**
 * Runs tasks in the order they are given, each in a turn of its own, so that the screen is drawn
 * between two of them, and only while no registered animation runs. Hidden windows run them too.
 */
export function afterAnimations(task: () => void): void {
  tasks.push(task);
  schedule();
}

/**
 * Holds the tasks back until the answered function is called. Only for animations that end by
 * themselves: one that loops would hold them for ever.
 */
export function animationStarted(): () => void {
  const animation = Symbol();
  running.add(animation);
  const end = () => {
    clearTimeout(limit);
    running.delete(animation);
    schedule();
  };
  const limit = setTimeout(end, LONGEST_WAIT);
  return end;
}
