/*
 * Reads the filter keys of the game tabs from the remote configuration on each call, without
 * keeping a copy.
 */
import type { GameTabsConfig } from '@app/config/defaults/lobbyConfig';
import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { getConfig } from '@platform/config/remoteConfig';

/** The tab's filter by game id. */
export function getTabsGameIdMapping(): GameTabsConfig['filterKeys'] | undefined {
  return getConfig<GameTabsConfig>(remoteConfigTypes.GAME_TABS).filterKeys;
}
