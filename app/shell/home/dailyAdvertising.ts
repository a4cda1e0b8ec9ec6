import { adSetting } from '@app/store/appSettings';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';

/** Once a day, resets the number of advertisements that the free build may still show. */
export async function resetDailyAdvertising(today = new Date()): Promise<void> {
  const date = today.toDateString();
  await gameLobbyVariables.getFreeAppAdsLastDate();
  if (gameLobbyVariables.freeAppLastDate === date) {
    return;
  }
  gameLobbyVariables.setFreeAppAdsLastDate(date);
  // If the settings file has 0 here, the built-in number is used.
  gameLobbyVariables.setFreeAppTournamentAdsCount(
    adSetting((ads) => ads.tournamentLobbyBannerContainer.adShownMaxCount || undefined),
  );
  gameLobbyVariables.setFreeAppEndGameAdsCount(
    adSetting((ads) => ads.gameEndBannerContainer.adShownMaxCount || undefined),
  );
}
