import { raraAppConfigDefaults } from '@app/config/raraAppConfig';
import { appSetting } from '@app/store/appSettings';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore } from '@app/store/rootStore';
import type { FAIR_PLAY_STATUS } from '../vocabulary';

export type FairPlayStatus = keyof typeof FAIR_PLAY_STATUS;

const DEFAULTS = raraAppConfigDefaults.fairplayVerification;

function fairPlayConfig() {
  return ConfigUtils.getRaraAppConfig().fairplayVerification;
}

/** Returns the pause between the result of a game and the next step, in milliseconds. */
export function getEndGameScreenDelayFromConfig(): number {
  return appSetting(({ common }) => common.gameTable.showEndGameScreenDelay || undefined);
}

/** Returns the milliseconds between the result of a game and the outcome of its fair play check. */
export function getFairplayShowDelay(): number {
  return fairPlayConfig().showDelay || DEFAULTS.showDelay;
}

/** Returns for how many milliseconds a passed check is shown. */
export function getFairplayVerifiedTimeout(): number {
  return fairPlayConfig().verifiedTimeout || DEFAULTS.verifiedTimeout;
}

export function getFairplayMainText(status: FairPlayStatus): string {
  const texts: Partial<Record<FairPlayStatus, string>> = fairPlayConfig().mainText;
  return texts[status] ?? '';
}

export function getFairplayInfoPoints(status: FairPlayStatus): readonly string[] {
  const points: Partial<Record<FairPlayStatus, readonly string[]>> = fairPlayConfig().infoPoints;
  return points[status] ?? [];
}

/** Whether the players of this game see the fair play check of its moves. */
export function isFairplayEnabled(): boolean {
  return Boolean(rootStore.getState().gameTable.gameConfig.fpvCheck);
}
