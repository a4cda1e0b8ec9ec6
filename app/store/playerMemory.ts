import { APP_CONFIG } from '@app/config/appConfig';
import { CACHE, cacheGetObjectData, cacheStoreObjectData } from '@platform/core/cache';
import { KivoraPlatform } from '@platform/core/registry';
import { sendAction } from '@platform/core/store';
import { EXPERIMENT_ACTIONS } from './actions';
import type { RootState } from './rootStore';
import type { ExperimentGroup } from './slices/experiment';
import { inCapitals, storedValue, valuesOf } from './storedValue';

const { tournamentLobbyBannerContainer, gameEndBannerContainer } =
  APP_CONFIG.freeAppData.advertisementData;

const dontShowHowToPlay = storedValue(CACHE.DONT_SHOW_HOW_TO_PLAY, false);
export const dontAskAgain = storedValue(CACHE.DONT_ASK_AGAIN_CONFIRMATION, false);
const hasPlayed = storedValue(CACHE.USER_PLAYED_GAME, false, inCapitals);
/**
 * Number of advertisements that the free build may still show today in a lobby with leagues. Not
 * used at the moment, because the app has no such lobby.
 */
const tournamentAds = storedValue(
  CACHE.FREE_APP_TOURNAMENT_ADS_COUNT,
  tournamentLobbyBannerContainer.adShownMaxCount,
);
/** Number of advertisements that the free build may still show today after games. */
const endGameAds = storedValue(
  CACHE.FREE_APP_ENDGAME_ADS_COUNT,
  gameEndBannerContainer.adShownMaxCount,
);
const adsLastDate = storedValue(CACHE.FREE_APP_ADS_LAST_DATE, '');

/** Choices and counts of the player that can be read without waiting for the storage. */
export const playerMemory = valuesOf({
  DontShowHowToPlay: dontShowHowToPlay,
  freeAppTournamentAdsCount: tournamentAds,
  freeAppEndGameAdsCount: endGameAds,
  freeAppLastDate: adsLastDate,
});

/**
 * Functions that load the player's choices and counts from the phone's storage, and save them
 * there.
 */
export const storedMemory = {
  get DontAskAgainSelected(): boolean {
    return dontAskAgain.value;
  },

  set DontAskAgainSelected(selected: boolean) {
    void dontAskAgain.save(selected);
  },

  initDontAskAgainSelected: dontAskAgain.load,
  initDontShowHowToPlay: dontShowHowToPlay.load,
  dontShowVariableSet: () => void dontShowHowToPlay.save(true),

  /**
   * Uses the lobby variant of the last run, if the server hasn't sent one yet. A variant that
   * arrives later is used in the next run.
   */
  async getLobbyExperiment(): Promise<void> {
    const experiment = await cacheGetObjectData<ExperimentGroup>(CACHE.LOBBY_EXPERIMENT);
    const state: RootState | undefined = KivoraPlatform.getStoreInstance()?.getState();
    if (experiment && state?.experiment.loadingExperiment) {
      sendAction(EXPERIMENT_ACTIONS.UPDATE_EXPERIMENT, { lobby_variant: experiment });
    }
  },

  setLobbyExperiment(experiment: ExperimentGroup): void {
    void cacheStoreObjectData(CACHE.LOBBY_EXPERIMENT, experiment);
  },

  /** The `set…` functions below only save. The values in memory change with the next `get…`. */
  setFreeAppTournamentAdsCount: tournamentAds.store,
  setFreeAppEndGameAdsCount: endGameAds.store,
  getFreeAppTournamentAdsCount: tournamentAds.load,
  getFreeAppEndGameAdsCount: endGameAds.load,
  setFreeAppAdsLastDate: adsLastDate.store,
  getFreeAppAdsLastDate: adsLastDate.load,

  setUserPlayedGame: hasPlayed.store,
  async getUserPlayedGame(): Promise<boolean> {
    await hasPlayed.load();
    return hasPlayed.value;
  },
};
