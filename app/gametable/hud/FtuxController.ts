import { cacheGetData, cacheStoreData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';

/** Stored in place of a count once a hint has done its work. */
const COMPLETED = -1;

/** Counts how often the player was shown a first-use hint, and ends it in time. */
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

  /** Whether the hint may still be shown, given how many times it may be in all. */
  isFtuxEnabled(runs: number): boolean {
    if (this.isEnabled) {
      this.isFtuxCompleted = this.timesSeen === COMPLETED || this.timesSeen >= runs;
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
