import { leagueDefaults } from '@app/config/defaults/leagueConfig';
import { BUILD_ENV } from '@app/config/environment';
import { raraAppConfigDefaults } from '@app/config/raraAppConfig';
import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { configReader } from '@platform/config/settings';

const getRaraAppConfig = configReader(remoteConfigTypes.RARA_APP_CONFIG, raraAppConfigDefaults);

/** The server's settings by theme, each field over the built-in one. */
export const ConfigUtils = {
  isEmojiEnabled(): boolean {
    return BUILD_ENV === 'TEST' || getRaraAppConfig().emojis.emojisEnabled;
  },

  /** `battleTemplate` decides unless the server has emojis on in every battle or in none. */
  isEmojiEnabledForTemplate(battleTemplate?: { emojisEnabled?: boolean } | null): boolean {
    if (BUILD_ENV === 'TEST') {
      return true;
    }
    const { emojisEnabled, enableAcrossAllTemplates } = getRaraAppConfig().emojis;
    return emojisEnabled && (enableAcrossAllTemplates || Boolean(battleTemplate?.emojisEnabled));
  },

  getEmojiFtuxConfig: () => getRaraAppConfig().emojis.ftuxConfig,

  getEmojiAssetVIew: () => getRaraAppConfig().emojis.assetView,

  getLeaderboardConfig: configReader(
    remoteConfigTypes.LEADERBOARD_TOURNAMENT_CONFIG,
    leagueDefaults,
  ),

  getRaraAppConfig,

  getRestrictedRoutes: () => getRaraAppConfig().restrictedRoutes,
};
