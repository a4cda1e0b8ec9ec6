import { APP_CONFIG } from '@app/config/appConfig';
import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { rootStore } from '@app/store/rootStore';
import { getConfig } from '@platform/config/remoteConfig';
import type { FAIR_PLAY_STATUS } from '../vocabulary';

export type FairPlayStatus = keyof typeof FAIR_PLAY_STATUS;

/** A record that the server sends takes the place of the built-in one, so any part may be missing. */
interface FairPlayConfig {
  showDelay?: number | string;
  verifiedTimeout?: number | string;
  mainText?: Partial<Record<FairPlayStatus, string>>;
  infoPoints?: Partial<Record<FairPlayStatus, readonly string[]>>;
}

function fairPlayConfig(): FairPlayConfig {
  const config = getConfig<{ fairplayVerification?: FairPlayConfig }>(
    remoteConfigTypes.RARA_APP_CONFIG,
  );
  return config.fairplayVerification ?? {};
}

/** Between the result and what follows it on the table, in milliseconds. */
export function getEndGameScreenDelayFromConfig(): number {
  const fromFile = gameLobbyVariables.AppConfig?.common?.gameTable?.showEndGameScreenDelay;
  return Number(fromFile || APP_CONFIG.common.gameTable.showEndGameScreenDelay);
}

/** From the result to the verdict. */
export function getFairplayShowDelay(): number {
  return Number(fairPlayConfig().showDelay || 2000);
}

/** How long a good verdict stays. */
export function getFairplayVerifiedTimeout(): number {
  return Number(fairPlayConfig().verifiedTimeout || 1500);
}

export function getFairplayMainText(status: FairPlayStatus): string {
  return fairPlayConfig().mainText?.[status] ?? '';
}

export function getFairplayInfoPoints(status: FairPlayStatus): readonly string[] {
  return fairPlayConfig().infoPoints?.[status] ?? [];
}

/** Whether the players of this game see that its moves are checked. */
export function isFairplayEnabled(): boolean {
  return Boolean(rootStore.getState().gameTable.gameConfig.fpvCheck);
}
