/**
 * Loads the code of screens, dialogs and other components when it is first needed. In a browser
 * this takes a request, which may fail, so it is retried.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { backoffDelay } from './utils/backoffDelay';

/** Loads the module of a component, such as `() => import('./HelpDialog')`. */
export type LazyComponent<Props = object> = () => Promise<{ default: ComponentType<Props> }>;

/** Like `LazyComponent`, for components with any props. */
export type ModuleLoader = () => Promise<{ default: unknown }>;

/** Milliseconds until the next attempt. At most 8 s, because a player is waiting. */
const retryDelay = (failures: number) => backoffDelay(failures, 1000, 8000);

/** Loaded components by their loaders. */
const loadedComponents = new Map<unknown, unknown>();

/**
 * Replaces a component whose code fails while it loads. On a phone, that error has already been
 * reported, and the module is empty. A dialog closes, and a screen throws like any screen that
 * can't be rendered. Other components just stay invisible.
 */
function BrokenComponent({
  onClose,
  navigation,
}: {
  onClose?: () => void;
  navigation?: unknown;
}): null {
  useEffect(() => onClose?.(), [onClose]);
  if (navigation) {
    throw new Error('The code of this screen failed while it was loading');
  }
  return null;
}

/** Loads a component in advance, so that it opens without delay. */
export async function preloadComponent(loader: ModuleLoader): Promise<void> {
  const { default: component } = await loader();
  loadedComponents.set(loader, component ?? BrokenComponent);
}

/** Retries until all components are loaded. Returns false if `shouldContinue` does so before. */
export async function preloadWithRetry(
  loaders: readonly ModuleLoader[],
  shouldContinue: () => boolean,
): Promise<boolean> {
  for (let attempt = 1; shouldContinue(); attempt += 1) {
    try {
      await Promise.all(loaders.map(preloadComponent));
      return shouldContinue();
    } catch {
      await new Promise((done) => setTimeout(done, retryDelay(attempt)));
    }
  }
  return false;
}

/**
 * Returns the component, or undefined until it is loaded. Doesn't use React's `lazy` and
 * `Suspense`, because `Suspense` shows its fallback for at least 300 ms.
 */
export function useLazyComponent<Props>(
  loader?: LazyComponent<Props>,
): ComponentType<Props> | undefined {
  const [, rerender] = useState(0);
  const component = loader && (loadedComponents.get(loader) as ComponentType<Props> | undefined);
  useEffect(() => {
    // Don't check `loadedComponents` again: if another call has loaded the component since this
    // render, it still has to be rendered.
    if (!loader || component) {
      return;
    }
    let isMounted = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const load = (attempt: number) => {
      preloadComponent(loader).then(
        () => isMounted && rerender((count) => count + 1),
        () => {
          timer = isMounted ? setTimeout(load, retryDelay(attempt), attempt + 1) : undefined;
        },
      );
    };
    load(1);
    return () => {
      isMounted = false;
      clearTimeout(timer);
    };
  }, [loader, component]);
  return component;
}
