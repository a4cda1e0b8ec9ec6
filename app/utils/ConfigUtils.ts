import { getConfig } from '@platform/config/remoteConfig';
import type { LeagueConfig } from '../config/defaults/leagueConfig';
import { BUILD_ENV } from '../config/environment';
import { type RaraAppConfig, raraAppConfigDefaults } from '../config/raraAppConfig';
import { remoteConfigTypes } from '../config/remoteConfigTypes';
import { gameLobbyVariables } from '../lobby/gameLobbyVariables';

const { emojis: builtIn, restrictedRoutes } = raraAppConfigDefaults;

function sentEmojis(): Partial<RaraAppConfig['emojis']> | undefined {
  return gameLobbyVariables.RemoteConfig?.emojis;
}

/** The server's settings by theme; a record that it sent replaces the built-in one as a whole. */
export const ConfigUtils = {
  /** `battleTemplate` decides unless the server has emojis on in every battle or in none. */
  isEmojiEnabledForTemplate(battleTemplate?: { emojisEnabled?: boolean } | null): boolean {
    if (BUILD_ENV === 'TEST') {
      return true;
    }
    const emojis = sentEmojis();
    if (!(emojis?.emojisEnabled ?? builtIn.emojisEnabled)) {
      return false;
    }
    return emojis?.enableAcrossAllTemplates || Boolean(battleTemplate?.emojisEnabled);
  },

  getEmojiFtuxConfig: () => sentEmojis()?.ftuxConfig ?? builtIn.ftuxConfig,

  getEmojiAssetVIew: () => sentEmojis()?.assetView ?? builtIn.assetView,

  getLeaderboardConfig: () =>
    getConfig<LeagueConfig>(remoteConfigTypes.LEADERBOARD_TOURNAMENT_CONFIG),

  getRaraAppConfig: () => getConfig<RaraAppConfig>(remoteConfigTypes.RARA_APP_CONFIG),

  getRestrictedRoutes: () => ConfigUtils.getRaraAppConfig().restrictedRoutes ?? restrictedRoutes,
};
