import { cacheGetData, cacheStoreData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';

/** Saved instead of a count once the player has done what the hint suggests. */
const COMPLETED = -1;

/**
 * Counts how often a hint for new players was shown, and disables it after a number of times, or
 * once the player has done what it suggests. The count is saved on the phone. "FTUX" means
 * first-time user experience.
 */
export class FtuxController {
  readonly ftuxKey: string;
  timesSeen = 0;
  isEnabled = true;
  isFtuxCompleted = false;

  constructor(name: string) {
    this.ftuxKey = `ftux#${name}`;
    void this.initializeFtux();
    playerLifetime.onEnd(() => {
      this.timesSeen = 0;
      this.isEnabled = true;
      this.isFtuxCompleted = false;
    });
  }

  async initializeFtux(): Promise<void> {
    this.timesSeen = Number(await cacheGetData(this.ftuxKey)) || 0;
  }

  /** Returns whether the hint may be shown again, if it may be shown `maxTimes` times in all. */
  isFtuxEnabled(maxTimes: number): boolean {
    if (this.isEnabled) {
      this.isFtuxCompleted = this.timesSeen === COMPLETED || this.timesSeen >= maxTimes;
      this.isEnabled = !this.isFtuxCompleted;
    }
    return this.isEnabled;
  }

  ftuxSeen(): void {
    this.store(this.timesSeen + 1);
  }

  completeFtux(): void {
    this.store(COMPLETED);
    this.isEnabled = false;
    this.isFtuxCompleted = true;
  }

  disableFtux(): void {
    this.isEnabled = false;
  }

  enableFtuxIfNotCompleted(): void {
    this.isEnabled = !this.isFtuxCompleted;
  }

  private store(timesSeen: number): void {
    this.timesSeen = timesSeen;
    void cacheStoreData(this.ftuxKey, String(timesSeen));
  }
}
