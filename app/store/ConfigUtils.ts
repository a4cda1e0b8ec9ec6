import { leagueDefaults } from '@app/config/defaults/leagueConfig';
import { BUILD_ENV } from '@app/config/environment';
import { raraAppConfigDefaults } from '@app/config/raraAppConfig';
import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { configReader } from '@platform/config/settings';

const getRaraAppConfig = configReader(remoteConfigTypes.RARA_APP_CONFIG, raraAppConfigDefaults);

/** Settings from the remote configuration, with built-in values for missing fields. */
export const ConfigUtils = {
  isEmojiEnabled(): boolean {
    return BUILD_ENV === 'TEST' || getRaraAppConfig().emojis.emojisEnabled;
  },

  /**
   * Returns whether players may send emojis in this battle. The server allows emojis in no battle,
   * in all, or in those whose `battleTemplate` says so.
   */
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
