import { CACHE } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { AsyncStorageProvider, type UserLocationDetail } from '@platform/core/preferences';
import { inCapitals, storedValue } from './storedValue';

/** The player wants news of contests. */
export const zorvakUpdates = storedValue(CACHE.RARA_ZORVAK_UPDATES_ENABLED, true, inCapitals);

/** Stored values that screens read while they draw, when there is no time to wait for the storage. */
class AsyncStorageStore {
  /** As the last location check left it. */
  UserLocation: UserLocationDetail | null = null;

  get RaraZorvakUpdatesEnabled(): boolean {
    return zorvakUpdates.value;
  }

  set RaraZorvakUpdatesEnabled(isWanted: boolean) {
    zorvakUpdates.value = isWanted;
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
