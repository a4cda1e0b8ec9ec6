import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { onAppState } from '../phone/appState';

const TAG = 'game';

let stopWatching = () => {};

/** Keeps the screen on until `releaseScreenOn` is called. Has no effect in some browsers. */
export function holdScreenOn(): void {
  const keepOn = () => void activateKeepAwakeAsync(TAG).catch(() => {});
  keepOn();
  stopWatching();
  // Browsers let the screen turn off again after the page was hidden, so repeat the request.
  stopWatching = onAppState((state) => {
    if (state === 'active') {
      keepOn();
    }
  });
}

export function releaseScreenOn(): void {
  stopWatching();
  Promise.resolve(deactivateKeepAwake(TAG)).catch(() => {});
}
