import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const TAG = 'game';

/** Some browsers and hidden pages can't; the screen then follows the system's own rules. */
export function holdScreenOn(): void {
  activateKeepAwakeAsync(TAG).catch(() => {});
}

export function releaseScreenOn(): void {
  Promise.resolve(deactivateKeepAwake(TAG)).catch(() => {});
}
