import { type ComponentType, useEffect, useState } from 'react';
import { pauseAfter } from './utils/pauses';

/** A component whose code is fetched when it is first needed. */
export type LazyComponent<Props = object> = () => Promise<{ default: ComponentType<Props> }>;

/** The same, whatever the component wants to know. */
export type ModuleLoader = () => Promise<{ default: unknown }>;

/**
 * Milliseconds until code that didn't come is asked for again: in a browser the line may be down. A
 * player waits for it, so the pauses grow only so far.
 */
const nextTry = (failures: number) => pauseAfter(failures, 1000, 8000);

/** By their loading functions. */
const loaded = new Map<unknown, unknown>();

/**
 * In the place of code that fails while it loads: a phone has reported that and gives an empty module. A
 * dialog closes again, a screen leaves the way of every failed drawing, the rest is missed by nobody.
 */
function Broken({ onClose, navigation }: { onClose?: () => void; navigation?: unknown }): null {
  useEffect(() => onClose?.(), [onClose]);
  if (navigation) {
    throw new Error('The code of this screen is broken');
  }
  return null;
}

/** Fetches a part's code, so that it opens at once. */
export async function preloadComponent(part: ModuleLoader): Promise<void> {
  const { default: component } = await part();
  loaded.set(part, component ?? Broken);
}

/** Asks until all parts are there; false when nobody waits for them any more. */
export async function preloadWithRetry(
  parts: readonly ModuleLoader[],
  shouldContinue: () => boolean,
): Promise<boolean> {
  for (let tries = 1; shouldContinue(); tries += 1) {
    try {
      await Promise.all(parts.map(preloadComponent));
      return shouldContinue();
    } catch {
      await new Promise((done) => setTimeout(done, nextTry(tries)));
    }
  }
  return false;
}

/**
 * The part's component once its code is there. Not by `lazy` and `Suspense`, which keep a screen
 * back for 300 ms once its place was seen empty.
 */
export function useLazyComponent<Props>(
  part?: LazyComponent<Props>,
): ComponentType<Props> | undefined {
  const [, redraw] = useState(0);
  const component = part && (loaded.get(part) as ComponentType<Props> | undefined);
  useEffect(() => {
    // Even if the code has come since this draw, from somebody else's call: it must be drawn.
    if (!part || component) {
      return;
    }
    let isAwaited = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const load = (tries: number) => {
      preloadComponent(part).then(
        () => isAwaited && redraw((count) => count + 1),
        () => {
          timer = isAwaited ? setTimeout(load, nextTry(tries), tries + 1) : undefined;
        },
      );
    };
    load(1);
    return () => {
      isAwaited = false;
      clearTimeout(timer);
    };
  }, [part, component]);
  return component;
}
