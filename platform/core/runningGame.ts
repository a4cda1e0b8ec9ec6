import { useSyncExternalStore } from 'react';
import { EM_UI_EVENTS, uiEventEmitter } from './eventBus';
import { currentRoute } from './navigation';

let playRoutes: readonly string[] = [];

/**
 * Sets the screens on which the player searches for a game or plays. Nothing else may open above
 * them.
 */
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

/**
 * Calls `work` at once or, if the player is searching or playing, when that screen closes. The
 * returned function cancels this.
 */
export function runAfterGame(work: () => void): () => void {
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
