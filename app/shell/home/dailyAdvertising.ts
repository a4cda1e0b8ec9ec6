import { adSetting } from '@app/store/appSettings';
import { playerMemory, storedMemory } from '@app/store/playerMemory';

/** Once a day, resets the number of advertisements that the free build may still show. */
export async function resetDailyAdvertising(today = new Date()): Promise<void> {
  const date = today.toDateString();
  await storedMemory.getFreeAppAdsLastDate();
  if (playerMemory.freeAppLastDate === date) {
    return;
  }
  storedMemory.setFreeAppAdsLastDate(date);
  // If the settings file has 0 here, the built-in number is used.
  storedMemory.setFreeAppTournamentAdsCount(
    adSetting((ads) => ads.tournamentLobbyBannerContainer.adShownMaxCount || undefined),
  );
  storedMemory.setFreeAppEndGameAdsCount(
    adSetting((ads) => ads.gameEndBannerContainer.adShownMaxCount || undefined),
  );
}
