import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { getSettings } from '@platform/config/settings';
import { APP_TYPE } from '@platform/core/constants';
import { KivoraPlatform } from '@platform/core/registry';
import type { GameTab } from './vocabulary';

export interface Variant {
  label: string;
  value: number;
}

/** Requests games of all variants. Used if the remote configuration lists no variants. */
export const ALL_VARIANTS = 50;

/** Returns the variants between which the player can choose. This app has no tab for "All". */
export function getVariants(tab: GameTab): Variant[] {
  const config = getSettings<Record<string, Variant[]>>(remoteConfigConstants.MY_GAMES_DROP_DOWN);
  const variants = config[tab] ?? [];
  const isCasual = KivoraPlatform.getAppType() === APP_TYPE.CASUAL;
  return isCasual ? variants.filter(({ label }) => label !== 'All') : variants;
}
