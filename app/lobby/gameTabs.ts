import { getConfig } from '@platform/config/remoteConfig';

interface GameTabs {
  /** The tab's filter by game id. */
  filterKeys: Record<string, string>;
}

export function getTabsGameIdMapping(): GameTabs['filterKeys'] | undefined {
  return getConfig<GameTabs>('game_tabs').filterKeys;
}
