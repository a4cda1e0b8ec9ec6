import type { LeagueConfig } from '@app/config/defaults/leagueConfig';
import { BUILD_ENV } from '@app/config/environment';
import { type RaraAppConfig, raraAppConfigDefaults } from '@app/config/raraAppConfig';
import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { getConfig } from '@platform/config/remoteConfig';
import { gameLobbyVariables } from './gameLobbyVariables';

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
