import { mixpanelEvent } from '@app/config/analytics';
import { APP_CONFIG, type AppConfigFile } from '@app/config/appConfig';
import type { RaraAppConfig } from '@app/config/raraAppConfig';
import {
  CACHE,
  cacheGetData,
  cacheGetObjectData,
  cacheStoreData,
  cacheStoreObjectData,
} from '@platform/core/cache';
import { KivoraPlatform } from '@platform/core/registry';
import { sendAction } from '@platform/core/store';
import { CodePushProvider } from '@platform/update/CodePushProvider';
import { EXPERIMENT_ACTIONS } from './actions';
import { MixpanelEvents } from './events';
import type { RootState } from './rootStore';
import type { ExperimentGroup } from './slices/experiment';

/** Facts of the phone for the battle log and the table's views. */
export interface DeviceRecord {
  deviceType: string;
  deviceID: string;
  /** The manufacturer. */
  deviceModel: string;
  deviceVersion: string;
  appVersion: string;
  isFreeApp: boolean;
  deviceName: string;
  applicationName: string;
  /** Android's API level. */
  deviceSdk: number;
  bundleId: string;
}

/** The lobby's socket session as the rest of the app uses it. */
export interface LobbyConnection {
  /** Dropped while the connection is not open. */
  sendMessage(type: number, payload?: object): void;
  /** Pings at once and calls back with the answer, however late it comes. */
  checkIfAlive(
    callback: (isConnected: boolean, pingPongRtt: number, uniqueId?: string) => void,
  ): void;
  reconnectWS(): void;
  /** A `CLOSE_TYPE` code; all but the final one lead to a new connection. */
  close(code?: number): void;
  disposeWS(): void;
  getP99(): number | undefined;
}

const { tournamentLobbyBannerContainer, gameEndBannerContainer } =
  APP_CONFIG.freeAppData.advertisementData;

/** What the lobby, the search and the table share outside the store, once per run of the app. */
class GameLobbyVariables {
  lobbyConnection: LobbyConnection | undefined;
  DeviceInfo: DeviceRecord = {
    deviceType: '',
    deviceID: '',
    deviceModel: '',
    deviceVersion: '',
    appVersion: '',
    isFreeApp: false,
    deviceName: '',
    applicationName: '',
    deviceSdk: 0,
    bundleId: '',
  };
  /** The server's settings of the game, once they are there; any field may be missing. */
  RemoteConfig: Partial<RaraAppConfig> | undefined;
  /** The file with the app's timings, once it is there. */
  AppConfig: AppConfigFile | undefined;
  /** Label of the installed over-the-air update. */
  CodePushVersion: string | undefined;
  DontShowHowToPlay = false;
  /** Advertisements that the free build may still show today. */
  freeAppTournamentAdsCount = tournamentLobbyBannerContainer.adShownMaxCount;
  freeAppEndGameAdsCount = gameEndBannerContainer.adShownMaxCount;
  freeAppLastDate: string | null = '';
  private dontAskAgain = false;

  get DontAskAgainSelected(): boolean {
    return this.dontAskAgain;
  }

  set DontAskAgainSelected(selected: boolean) {
    this.dontAskAgain = selected;
    void cacheStoreData(CACHE.DONT_ASK_AGAIN_CONFIRMATION, String(selected));
  }

  /** At logout. What belongs to the device or to this run of the app stays. */
  reset(): void {
    this.DontShowHowToPlay = false;
    this.dontAskAgain = false;
    this.lobbyConnection = undefined;
    this.freeAppTournamentAdsCount = tournamentLobbyBannerContainer.adShownMaxCount;
    this.freeAppEndGameAdsCount = gameEndBannerContainer.adShownMaxCount;
  }

  async setCodePushVersion(): Promise<void> {
    const update = await CodePushProvider.getCurrentUpdateMetaData();
    if (update) {
      this.CodePushVersion = update.label;
      mixpanelEvent(MixpanelEvents.CODE_PUSH_VERSION_SET, { version: update.label });
    }
  }

  async initDontShowHowToPlay(): Promise<void> {
    this.DontShowHowToPlay = (await cacheGetData(CACHE.DONT_SHOW_HOW_TO_PLAY)) === 'true';
  }

  async initDontAskAgainSelected(): Promise<void> {
    this.dontAskAgain = (await cacheGetData(CACHE.DONT_ASK_AGAIN_CONFIRMATION)) === 'true';
  }

  dontShowVariableSet(): void {
    this.DontShowHowToPlay = true;
    void cacheStoreData(CACHE.DONT_SHOW_HOW_TO_PLAY, 'true');
  }

  /** The variant of the last run holds until the server names this one's. */
  async getLobbyExperiment(): Promise<void> {
    const experiment = await cacheGetObjectData<ExperimentGroup>(CACHE.LOBBY_EXPERIMENT);
    const state: RootState | undefined = KivoraPlatform.getStoreInstance()?.getState();
    if (experiment && state?.experiment.loadingExperiment) {
      sendAction(EXPERIMENT_ACTIONS.UPDATE_EXPERIMENT, { lobby_variant: experiment });
    }
  }

  setLobbyExperiment(experiment: ExperimentGroup): void {
    void cacheStoreObjectData(CACHE.LOBBY_EXPERIMENT, experiment);
  }

  /** The counts are stored for the next load; the fields stay as they are. */
  setFreeAppTournamentAdsCount(count: number): void {
    void cacheStoreData(CACHE.FREE_APP_TOURNAMENT_ADS_COUNT, String(count));
  }

  setFreeAppEndGameAdsCount(count: number): void {
    void cacheStoreData(CACHE.FREE_APP_ENDGAME_ADS_COUNT, String(count));
  }

  async getFreeAppTournamentAdsCount(): Promise<void> {
    const stored = await cacheGetData(CACHE.FREE_APP_TOURNAMENT_ADS_COUNT);
    this.freeAppTournamentAdsCount = stored ? Number(stored) : this.freeAppTournamentAdsCount;
  }

  async getFreeAppEndGameAdsCount(): Promise<void> {
    const stored = await cacheGetData(CACHE.FREE_APP_ENDGAME_ADS_COUNT);
    this.freeAppEndGameAdsCount = stored ? Number(stored) : this.freeAppEndGameAdsCount;
  }

  setFreeAppAdsLastDate(date: string): void {
    void cacheStoreData(CACHE.FREE_APP_ADS_LAST_DATE, date);
  }

  async getFreeAppAdsLastDate(): Promise<void> {
    this.freeAppLastDate = await cacheGetData(CACHE.FREE_APP_ADS_LAST_DATE);
  }

  setUserPlayedGame(hasPlayed: boolean): void {
    void cacheStoreData(CACHE.USER_PLAYED_GAME, hasPlayed ? 'TRUE' : 'FALSE');
  }

  async getUserPlayedGame(): Promise<boolean> {
    return (await cacheGetData(CACHE.USER_PLAYED_GAME)) === 'TRUE';
  }
}

export const gameLobbyVariables = new GameLobbyVariables();
