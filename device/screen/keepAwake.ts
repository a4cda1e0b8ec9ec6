import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { onAppState } from '../phone/appState';

const TAG = 'game';

let stopWatching = () => {};

/** Some browsers and hidden pages can't; the screen then follows the system's own rules. */
export function holdScreenOn(): void {
  const hold = () => void activateKeepAwakeAsync(TAG).catch(() => {});
  hold();
  stopWatching();
  // Browsers let go of the screen whenever the page is hidden.
  stopWatching = onAppState((state) => {
    if (state === 'active') {
      hold();
    }
  });
}

export function releaseScreenOn(): void {
  stopWatching();
  Promise.resolve(deactivateKeepAwake(TAG)).catch(() => {});
}
