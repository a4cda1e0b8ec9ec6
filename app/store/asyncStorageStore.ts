import { CACHE, cacheGetData, cacheStoreData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { AsyncStorageProvider, type UserLocationDetail } from '@platform/core/preferences';

/** Stored values that screens read while they draw, when there is no time to wait for the storage. */
class AsyncStorageStore {
  /** The player wants news of contests. */
  RaraZorvakUpdatesEnabled = true;
  /** As the last location check left it. */
  UserLocation: UserLocationDetail | null = null;

  setRaraZorvakUpdates(isWanted: boolean): void {
    this.RaraZorvakUpdatesEnabled = isWanted;
    void cacheStoreData(CACHE.RARA_ZORVAK_UPDATES_ENABLED, isWanted ? 'TRUE' : 'FALSE');
  }

  async getRaraZorvakUpdates(): Promise<void> {
    const stored = await cacheGetData(CACHE.RARA_ZORVAK_UPDATES_ENABLED);
    this.RaraZorvakUpdatesEnabled = stored !== 'FALSE';
  }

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
