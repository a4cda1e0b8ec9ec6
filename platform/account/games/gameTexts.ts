import { APP_TYPE } from '@platform/core/constants';
import { KivoraPlatform } from '@platform/core/registry';
import { getSignedCommaSeparatedNumber } from '@platform/core/utils/format';
import type { GameRecord } from './vocabulary';

export const WON_COLOR = '#34E3A0';

/** Returns "Express • 2 Player", for example. */
export const titleOf = ({ title1, title2 }: GameRecord) =>
  [title1, title2].filter(Boolean).join(' • ');

/** Returns whether the player has paid the whole fee in discount credits and won nothing. */
export const isLossOfCredits = ({
  dcsUsed = 0,
  dcsWon = 0,
  totalbuyin = 0,
  totalwinnings = 0,
}: GameRecord) => dcsUsed > 0 && dcsWon + totalbuyin + totalwinnings === 0;

export const isRummy = () => KivoraPlatform.getAppType() === APP_TYPE.RUMMY;

/** Returns "+ ₹46", for example. The rummy app leaves out the rupee sign. */
export const formatNetAmount = (amount = 0) => getSignedCommaSeparatedNumber(amount, !isRummy());
