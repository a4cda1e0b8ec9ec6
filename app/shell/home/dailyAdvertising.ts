import { APP_CONFIG } from '@app/config/appConfig';
import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';

/** The free build shows its banners a few times a day; a new day starts the counts afresh. */
export async function resetDailyAdvertising(today = new Date()): Promise<void> {
  const date = today.toDateString();
  await gameLobbyVariables.getFreeAppAdsLastDate();
  if (gameLobbyVariables.freeAppLastDate === date) {
    return;
  }
  const configured = gameLobbyVariables.AppConfig?.freeAppData?.advertisementData;
  const builtIn = APP_CONFIG.freeAppData.advertisementData;
  gameLobbyVariables.setFreeAppAdsLastDate(date);
  gameLobbyVariables.setFreeAppTournamentAdsCount(
    configured?.tournamentLobbyBannerContainer?.adShownMaxCount ||
      builtIn.tournamentLobbyBannerContainer.adShownMaxCount,
  );
  gameLobbyVariables.setFreeAppEndGameAdsCount(
    configured?.gameEndBannerContainer?.adShownMaxCount ||
      builtIn.gameEndBannerContainer.adShownMaxCount,
  );
}
