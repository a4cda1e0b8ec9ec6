import { adSetting } from '@app/store/appSettings';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';

/** The free build shows its banners a few times a day; a new day starts the counts afresh. */
export async function resetDailyAdvertising(today = new Date()): Promise<void> {
  const date = today.toDateString();
  await gameLobbyVariables.getFreeAppAdsLastDate();
  if (gameLobbyVariables.freeAppLastDate === date) {
    return;
  }
  gameLobbyVariables.setFreeAppAdsLastDate(date);
  // A 0 in the file counts as missing.
  gameLobbyVariables.setFreeAppTournamentAdsCount(
    adSetting((ads) => ads.tournamentLobbyBannerContainer.adShownMaxCount || undefined),
  );
  gameLobbyVariables.setFreeAppEndGameAdsCount(
    adSetting((ads) => ads.gameEndBannerContainer.adShownMaxCount || undefined),
  );
}
