import { ftuxDefaults } from '@app/config/defaults/lobbyConfig';
import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { configReader } from '@platform/config/settings';
import { cacheGetMultiData, cacheStoreData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';

const ActionNames = {
  ZORVAK_INTRO: 'ZORVAK_INTRO',
  INSTANT_CONTEST_INTRO: 'INSTANT_CONTEST_INTRO',
  EMOJI: 'EMOJI',
  LEADERBOARD: 'LEADERBOARD',
} as const;
type ActionName = keyof typeof ActionNames;

const readConfig = configReader(remoteConfigTypes.FTUX_CONFIG, ftuxDefaults);

/**
 * Introductions for first-time users. Each is shown to a player at most `maxCount` times, and only
 * one is shown until the app is restarted or the player signs out, even if several screens request
 * one. The counts are saved on the phone and reset at sign-out.
 */
export class FtuxHandler {
  static readonly ActionNames = ActionNames;
  private static shownInThisSession = false;
  private static ActionCountsGlobal: Partial<Record<ActionName, string | null>> = {};
  private static isFetchedFromAsync = false;

  static getAsyncKey(name: ActionName): string {
    return `FTUX_${name}`;
  }

  static async loadDataFromAsync(): Promise<void> {
    const names = Object.values(ActionNames);
    const stored = await cacheGetMultiData(names.map(FtuxHandler.getAsyncKey));
    if (stored) {
      FtuxHandler.ActionCountsGlobal = Object.fromEntries(
        names.map((name, index) => [name, stored[index]?.[1] ?? null]),
      );
      FtuxHandler.isFetchedFromAsync = true;
    }
  }

  /**
   * Returns infinity if the saved counts can't be read, so that no introduction is shown too often.
   */
  static async getGlobalActionCount(name: ActionName): Promise<number> {
    if (!FtuxHandler.isFetchedFromAsync) {
      await FtuxHandler.loadDataFromAsync();
    }
    return FtuxHandler.isFetchedFromAsync
      ? Number(FtuxHandler.ActionCountsGlobal[name]) || 0
      : Number.POSITIVE_INFINITY;
  }

  static setGlobalActionCount(name: ActionName, count: number): Promise<void> {
    FtuxHandler.ActionCountsGlobal[name] = String(count);
    return cacheStoreData(FtuxHandler.getAsyncKey(name), String(count));
  }

  static getActionConfig(name: ActionName): { enabled: boolean; maxCount: number } {
    return readConfig()[name];
  }

  static async requestAction(
    name: ActionName,
    show: () => void,
    shouldContinue = () => true,
  ): Promise<void> {
    const { enabled, maxCount } = FtuxHandler.getActionConfig(name);
    if (!enabled || FtuxHandler.shownInThisSession) {
      return;
    }
    const count = await FtuxHandler.getGlobalActionCount(name);
    // Another introduction may have been shown while the count was loading.
    if (FtuxHandler.shownInThisSession || count >= maxCount || !shouldContinue()) {
      return;
    }
    void FtuxHandler.setGlobalActionCount(name, count + 1);
    show();
    FtuxHandler.shownInThisSession = true;
  }

  static resetDataForAction(name: ActionName): Promise<void> {
    return FtuxHandler.setGlobalActionCount(name, 0);
  }

  static resetDataForSession(): void {
    FtuxHandler.shownInThisSession = false;
  }

  static async reset(): Promise<void> {
    for (const name of Object.values(ActionNames)) {
      await FtuxHandler.resetDataForAction(name);
    }
    FtuxHandler.resetDataForSession();
  }
}

playerLifetime.onEnd(() => void FtuxHandler.reset());
