import { APP_CONFIG } from '@app/config/appConfig';
import {
  CACHE,
  cacheGetData,
  cacheGetObjectData,
  cacheStoreData,
  cacheStoreObjectData,
} from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { KivoraPlatform } from '@platform/core/registry';
import { sendAction } from '@platform/core/store';
import { EXPERIMENT_ACTIONS } from './actions';
import type { RootState } from './rootStore';
import type { ExperimentGroup } from './slices/experiment';

const { tournamentLobbyBannerContainer, gameEndBannerContainer } =
  APP_CONFIG.freeAppData.advertisementData;

/** What the lobby remembers of the player. */
export const playerMemory = playerLifetime.keep(() => ({
  DontShowHowToPlay: false,
  /** Advertisements that the free build may still show today. */
  freeAppTournamentAdsCount: tournamentLobbyBannerContainer.adShownMaxCount,
  freeAppEndGameAdsCount: gameEndBannerContainer.adShownMaxCount,
  freeAppLastDate: '' as string | null,
}));
const answers = playerLifetime.keep(() => ({ dontAskAgain: false }));

/** The same on the phone, so that it outlives the run of the app. */
export const storedMemory = {
  get DontAskAgainSelected(): boolean {
    return answers.dontAskAgain;
  },

  set DontAskAgainSelected(selected: boolean) {
    answers.dontAskAgain = selected;
    void cacheStoreData(CACHE.DONT_ASK_AGAIN_CONFIRMATION, String(selected));
  },

  async initDontShowHowToPlay(): Promise<void> {
    playerMemory.DontShowHowToPlay = (await cacheGetData(CACHE.DONT_SHOW_HOW_TO_PLAY)) === 'true';
  },

  async initDontAskAgainSelected(): Promise<void> {
    answers.dontAskAgain = (await cacheGetData(CACHE.DONT_ASK_AGAIN_CONFIRMATION)) === 'true';
  },

  dontShowVariableSet(): void {
    playerMemory.DontShowHowToPlay = true;
    void cacheStoreData(CACHE.DONT_SHOW_HOW_TO_PLAY, 'true');
  },

  /** The variant of the last run holds until the server names this one's. */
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

  /** The counts are stored for the next load; the fields stay as they are. */
  setFreeAppTournamentAdsCount(count: number): void {
    void cacheStoreData(CACHE.FREE_APP_TOURNAMENT_ADS_COUNT, String(count));
  },

  setFreeAppEndGameAdsCount(count: number): void {
    void cacheStoreData(CACHE.FREE_APP_ENDGAME_ADS_COUNT, String(count));
  },

  async getFreeAppTournamentAdsCount(): Promise<void> {
    const stored = await cacheGetData(CACHE.FREE_APP_TOURNAMENT_ADS_COUNT);
    playerMemory.freeAppTournamentAdsCount = stored
      ? Number(stored)
      : playerMemory.freeAppTournamentAdsCount;
  },

  async getFreeAppEndGameAdsCount(): Promise<void> {
    const stored = await cacheGetData(CACHE.FREE_APP_ENDGAME_ADS_COUNT);
    playerMemory.freeAppEndGameAdsCount = stored
      ? Number(stored)
      : playerMemory.freeAppEndGameAdsCount;
  },

  setFreeAppAdsLastDate(date: string): void {
    void cacheStoreData(CACHE.FREE_APP_ADS_LAST_DATE, date);
  },

  async getFreeAppAdsLastDate(): Promise<void> {
    playerMemory.freeAppLastDate = await cacheGetData(CACHE.FREE_APP_ADS_LAST_DATE);
  },

  setUserPlayedGame(hasPlayed: boolean): void {
    void cacheStoreData(CACHE.USER_PLAYED_GAME, hasPlayed ? 'TRUE' : 'FALSE');
  },

  async getUserPlayedGame(): Promise<boolean> {
    return (await cacheGetData(CACHE.USER_PLAYED_GAME)) === 'TRUE';
  },
};
