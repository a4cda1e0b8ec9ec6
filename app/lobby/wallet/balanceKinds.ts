import { textsOf } from '@platform/config/languages';
import { getPlatformState } from '@platform/core/store';
import { isFreeApp } from '@platform/core/utils/build';
import { getBrandName } from '@platform/core/utils/text';
import { platformImages } from '@platform/ui/images';
import type { ModalContent } from './WalletModal';

/** Kinds of balance that a wallet explains. */
export const MODAL_INFO_TYPE = {
  NONE: 0,
  DEPOSIT: 1,
  WINNING: 2,
  BONUS: 3,
  EXTRA_CASH: 4,
} as const;
type ModalInfoType = (typeof MODAL_INFO_TYPE)[keyof typeof MODAL_INFO_TYPE];

const text = textsOf('myWallet');

export function fetchModalContent(type: ModalInfoType): ModalContent {
  const { bonusInfo } = getPlatformState().splashStore;
  switch (type) {
    case MODAL_INFO_TYPE.DEPOSIT:
      return {
        title: text('depositQuestion'),
        desc: getBrandName(text('depositDesc')),
        icon: platformImages.deposit_green_bg,
      };
    case MODAL_INFO_TYPE.WINNING:
      return {
        title: text('winningQuestion'),
        desc: text(isFreeApp() ? 'winningDescFree' : 'winningDesc'),
        icon: platformImages.winnings_icon_yellow_bg,
      };
    case MODAL_INFO_TYPE.BONUS:
      return {
        title: text('bonusQuestion'),
        desc: getBrandName(bonusInfo?.bonusWallet),
        icon: platformImages.bonus_icon_pink_bg,
      };
    case MODAL_INFO_TYPE.EXTRA_CASH:
      return {
        title: text('extraCashQuestion'),
        desc: bonusInfo?.extraCashWallet,
        icon: platformImages.extra_cash_blue_bg,
      };
    default:
      return { title: '', desc: '' };
  }
}
