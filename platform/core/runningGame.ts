import { useSyncExternalStore } from 'react';
import { EM_UI_EVENTS, uiEventEmitter } from './eventBus';
import { currentRoute } from './navigation';

let playRoutes: readonly string[] = [];

/** The screens on which somebody searches or plays: nothing may come between. */
export function setPlayRoutes(routes: readonly string[]): void {
  playRoutes = routes;
}

export function isPlaying(): boolean {
  return playRoutes.includes(currentRoute() ?? '');
}

export function onScreenChange(listener: () => void): () => void {
  return uiEventEmitter.on(EM_UI_EVENTS.SCREEN_CHANGE, listener);
}

export function useIsPlaying(): boolean {
  return useSyncExternalStore(onScreenChange, isPlaying, isPlaying);
}

/** At once, or when the player has left the game, unless the answered function is called before. */
export function afterGame(work: () => void): () => void {
  if (!isPlaying()) {
    work();
    return () => {};
  }
  const stop = onScreenChange(() => {
    if (!isPlaying()) {
      stop();
      work();
    }
  });
  return stop;
}
