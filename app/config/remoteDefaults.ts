/*
 * Pairs configuration keys with small default records and hands them out as one JSON string per
 * key. A record of `{}` keeps its key in the result but supplies no fields, so code that reads
 * such a key can't rely on a default from here. The records come from the imported defaults, and
 * nothing is merged at this point.
 */
import { remoteConfigConstants as platform } from '@platform/config/remoteConfig';
import { leagueDefaults } from './defaults/leagueConfig';
import {
  ftuxDefaults,
  gameTabsDefaults,
  gifStoriesDefaults,
  myGamesDefaults,
} from './defaults/lobbyConfig';
import {
  apiRetryDefaults,
  appConfigDefaults,
  appContentDefaults,
  appUpgradeDefaults,
  policyUpdatesDefaults,
  responsibleGamingDefaults,
  tdsDefaults,
} from './defaults/platformConfig';
import { referralDefaults } from './defaults/referralConfig';
import { raraAppConfigDefaults } from './raraAppConfig';
import { remoteConfigTypes as game } from './remoteConfigTypes';

/**
 * All keys that the app requests from the configuration service, in this order, with their
 * defaults. For some keys, `laterDefaults.ts` has the complete defaults.
 */
const defaults: [key: string, record: object][] = [
  [game.RARA_APP_CONFIG, raraAppConfigDefaults],
  [game.FTUX_CONFIG, ftuxDefaults],
  [game.GAME_TABS, gameTabsDefaults],
  [game.LEADERBOARD_TOURNAMENT_CONFIG, leagueDefaults],
  [platform.PAYMENT_CONFIG_NEW, { configSource: 'local' }],
  [platform.ADD_CASH_NEW_AMOUNT_CONFIG, {}],
  [platform.APP_CONFIG, appConfigDefaults],
  [platform.APP_CONTENT, appContentDefaults],
  [platform.RESPONSIBLE_GAMING_CONFIG, responsibleGamingDefaults],
  [platform.REFERRAL_CONFIG, {}],
  [platform.MY_GAMES_DROP_DOWN, myGamesDefaults],
  [platform.POLICY_UPDATES_PLATFORM_CONFIG, policyUpdatesDefaults],
  [platform.WITHDRAW_CONFIG, {}],
  [platform.WALLET_TDS_CONFIG, {}],
  [platform.TDS_CONFIG, tdsDefaults],
  [platform.TRANSACTION_CONFIGS, {}],
  [platform.TRANSACTION_TAB_CONFIGS, {}],
  [platform.GIF_STORIES_CONFIG, gifStoriesDefaults],
  [platform.REFERRAL_CONFIG_NEW_WALLET, referralDefaults],
  [platform.VIDEO_COMMS_CONFIG, {}],
  [platform.ADD_CASH_OFFER_DETAILS_CONFIG, {}],
  [platform.APP_UPGRADE_CONFIG, appUpgradeDefaults],
  [platform.API_RETRY_CONFIG, apiRetryDefaults],
];

/** Returns the defaults as JSON strings, by key. */
export function getRemoteDefaults(): Record<string, string> {
  // `JSON.stringify` drops fields that are undefined or functions, so a default has to be plain
  // data to arrive complete. If a key were listed twice, the later record would win. For example,
  // the record for `PAYMENT_CONFIG_NEW` becomes `{"configSource":"local"}`.
  return Object.fromEntries(defaults.map(([key, record]) => [key, JSON.stringify(record)]));
}
