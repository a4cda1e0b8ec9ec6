import { CACHE } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { AsyncStorageProvider, type UserLocationDetail } from '@platform/core/preferences';
import { inCapitals, storedValue } from './storedValue';

/** Whether the player wants messages about contests. */
export const zorvakUpdates = storedValue(CACHE.RARA_ZORVAK_UPDATES_ENABLED, true, inCapitals);

/** Copies of stored values in memory: components can't wait for the storage while they render. */
class AsyncStorageStore {
  /** The result of the last location check. */
  UserLocation: UserLocationDetail | null = null;

  get RaraZorvakUpdatesEnabled(): boolean {
    return zorvakUpdates.value;
  }

  set RaraZorvakUpdatesEnabled(isEnabled: boolean) {
    zorvakUpdates.value = isEnabled;
  }

  setRaraZorvakUpdates = zorvakUpdates.save;
  getRaraZorvakUpdates = zorvakUpdates.load;

  async getUserLocation(): Promise<void> {
    this.UserLocation = await AsyncStorageProvider.getUserLocationDetail();
  }

  loadDataFromAsync(): void {
    void this.getRaraZorvakUpdates();
    void this.getUserLocation();
  }

  reset(): void {
    this.RaraZorvakUpdatesEnabled = true;
    this.UserLocation = null;
  }
}

export const asyncStorageStore = new AsyncStorageStore();

playerLifetime.onEnd(() => asyncStorageStore.reset());
