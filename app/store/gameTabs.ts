import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { configReader, getSettings } from '@platform/config/settings';

interface GameTab {
  title: string;
  /** Field of a battle, and what it must say; an empty text takes all. */
  key: string;
  value: string;
  icon: { selected: string; default: string };
  /** Names in `subTabObject`. */
  subTabs: string[];
  /** Name in `htp`. */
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

/** The lobby's tab of each game id; the table that is sent holds alone. */
export const getTabsGameIdMapping = () => readTabs().filterKeys;

/** For a lobby with tabs, of which this one has none. */
export function getTabsInfo() {
  const { filterKeys, tabs, subTabObject, HTP } = getSettings<GameTabs>(
    remoteConfigTypes.GAME_TABS,
  );
  return { filterKeys, variants: tabs, subTabObject, htp: HTP };
}
