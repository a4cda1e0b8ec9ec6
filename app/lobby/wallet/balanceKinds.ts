/*
 * Maps a kind of balance to the title, text and icon of its explanation. Titles come from the
 * `myWallet` texts, but the descriptions of bonus and extra cash come from the splash store, so
 * they depend on what it holds at the time of the call.
 */
import { textsOf } from '@platform/config/languages';
import { getPlatformState } from '@platform/core/store';
import { isFreeApp } from '@platform/core/utils/build';
import { getBrandName } from '@platform/core/utils/text';
import { platformImages } from '@platform/ui/images';
import { MODAL_INFO_TYPE } from './vocabulary';
import type { ModalContent } from './WalletModal';

type ModalInfoType = (typeof MODAL_INFO_TYPE)[keyof typeof MODAL_INFO_TYPE];

const text = textsOf('myWallet');

/**
 * Returns the content with which `WalletModal` explains one kind of balance. For wallets that list
 * each kind separately.
 */
export function fetchModalContent(type: ModalInfoType): ModalContent {
  // Reads the state once without subscribing, so a caller has to call again to see a later
  // `bonusInfo`.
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
    // `desc` is undefined while `bonusInfo` is missing, which `ModalContent` allows.
    case MODAL_INFO_TYPE.EXTRA_CASH:
      return {
        title: text('extraCashQuestion'),
        desc: bonusInfo?.extraCashWallet,
        icon: platformImages.extra_cash_blue_bg,
      };
    // A value outside the vocabulary still yields an object, so callers can destructure the
    // result.
    default:
      return { title: '', desc: '' };
  }
}
