import { raraAppConfigDefaults } from '@app/config/raraAppConfig';
import { appSetting } from '@app/store/appSettings';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore } from '@app/store/rootStore';
import type { FAIR_PLAY_STATUS } from '../vocabulary';

export type FairPlayStatus = keyof typeof FAIR_PLAY_STATUS;

const builtIn = raraAppConfigDefaults.fairplayVerification;

function fairPlayConfig() {
  return ConfigUtils.getRaraAppConfig().fairplayVerification;
}

/** Between the result and what follows it on the table, in milliseconds. */
export function getEndGameScreenDelayFromConfig(): number {
  return appSetting(({ common }) => common.gameTable.showEndGameScreenDelay || undefined);
}

/** From the result to the verdict. */
export function getFairplayShowDelay(): number {
  return fairPlayConfig().showDelay || builtIn.showDelay;
}

/** How long a good verdict stays. */
export function getFairplayVerifiedTimeout(): number {
  return fairPlayConfig().verifiedTimeout || builtIn.verifiedTimeout;
}

export function getFairplayMainText(status: FairPlayStatus): string {
  const texts: Partial<Record<FairPlayStatus, string>> = fairPlayConfig().mainText;
  return texts[status] ?? '';
}

export function getFairplayInfoPoints(status: FairPlayStatus): readonly string[] {
  const points: Partial<Record<FairPlayStatus, readonly string[]>> = fairPlayConfig().infoPoints;
  return points[status] ?? [];
}

/** Whether the players of this game see that its moves are checked. */
export function isFairplayEnabled(): boolean {
  return Boolean(rootStore.getState().gameTable.gameConfig.fpvCheck);
}
