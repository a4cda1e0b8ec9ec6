import { remoteConfigConstants as platform } from '@platform/config/remoteConfig';
import { addCashAmountDefaults, addCashOfferDefaults } from './defaults/addCashConfig';
import { cashReferralDefaults } from './defaults/cashReferralConfig';
import { allGameTabsDefaults } from './defaults/gameTabsConfig';
import { allLimitDefaults } from './defaults/limitsConfig';
import { paymentDefaults } from './defaults/paymentConfig';
import { walletTdsDefaults } from './defaults/tdsConfig';
import { transactionDefaults, transactionTabDefaults } from './defaults/transactionConfig';
import { videoDefaults } from './defaults/videoConfig';
import { allTdsDefaults, withdrawDefaults } from './defaults/withdrawConfig';
import { remoteConfigTypes as game } from './remoteConfigTypes';

/**
 * Defaults of configuration keys that the app doesn't need when it starts, or needs only in part.
 * Most are for pages that only the company's other apps have. `getConfigAsync` loads this file when
 * it is called.
 */
export const laterDefaults: Readonly<Record<string, object>> = {
  [game.GAME_TABS]: allGameTabsDefaults,
  [platform.PAYMENT_CONFIG_NEW]: paymentDefaults,
  [platform.ADD_CASH_NEW_AMOUNT_CONFIG]: addCashAmountDefaults,
  [platform.RESPONSIBLE_GAMING_CONFIG]: allLimitDefaults,
  [platform.REFERRAL_CONFIG]: cashReferralDefaults,
  [platform.WITHDRAW_CONFIG]: withdrawDefaults,
  [platform.WALLET_TDS_CONFIG]: walletTdsDefaults,
  [platform.TDS_CONFIG]: allTdsDefaults,
  [platform.TRANSACTION_CONFIGS]: transactionDefaults,
  [platform.TRANSACTION_TAB_CONFIGS]: transactionTabDefaults,
  [platform.VIDEO_COMMS_CONFIG]: videoDefaults,
  [platform.ADD_CASH_OFFER_DETAILS_CONFIG]: addCashOfferDefaults,
};
