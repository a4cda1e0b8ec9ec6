import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { configReader, getSettings } from '@platform/config/settings';

interface GameTab {
  title: string;
  /** The tab shows battles whose field `key` has this `value`. An empty `value` matches all. */
  key: string;
  value: string;
  icon: { selected: string; default: string };
  /** Keys in `subTabObject`. */
  subTabs: string[];
  /** Key in `HTP`, which contains the instructions for the game. */
  htpTag: string;
}

interface GameTabs {
  filterKeys: Record<string, string>;
  tabs: GameTab[];
  subTabObject: Record<string, { title: string; key: string; value: string; type?: string }>;
  HTP: Record<string, { pages: unknown[]; jsonViewLink: string }>;
}

const readTabs = configReader(remoteConfigTypes.GAME_TABS, {
  filterKeys: {} as GameTabs['filterKeys'],
});

/** Returns the lobby tab of each game id. A map from the server replaces the whole built-in one. */
export const getTabsGameIdMapping = () => readTabs().filterKeys;

/** Settings for a lobby with tabs. This app's lobby has none. */
export function getTabsInfo() {
  const { filterKeys, tabs, subTabObject, HTP } = getSettings<GameTabs>(
    remoteConfigTypes.GAME_TABS,
  );
  return { filterKeys, variants: tabs, subTabObject, htp: HTP };
}
