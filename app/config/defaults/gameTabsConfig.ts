import { gameTabsDefaults } from './lobbyConfig';

const icon = { selected: '', default: '' };
const guide = { pages: [], jsonViewLink: '' };

/**
 * Adds the settings for a lobby with a tab for each variant of the game. This app's lobby has no
 * tabs.
 */
export const allGameTabsDefaults = {
  ...gameTabsDefaults,
  tabs: [
    {
      title: 'All',
      key: 'filterKey',
      value: '',
      subTabs: ['All', '2p', '4p'],
      htpTag: 'default',
      icon,
    },
    {
      title: 'Fast',
      key: 'filterKey',
      value: 'FAST',
      subTabs: ['All', '2p', '4p'],
      htpTag: 'fast',
      icon,
    },
    {
      title: 'Express',
      key: 'filterKey',
      value: 'EXPRESS',
      subTabs: ['All'],
      htpTag: 'default',
      icon,
    },
  ],
  subTabObject: {
    All: { title: 'All', key: '', value: '' },
    '2p': { title: '2', key: 'numberOfPlayers', value: '2', type: 'PLAYERS' },
    '4p': { title: '4', key: 'numberOfPlayers', value: '4', type: 'PLAYERS' },
  },
  /** Instructions for the variants. The keys are the values of `htpTag`. */
  HTP: { default: guide, fast: guide },
  tabsBattleList: { All: [], Fast: [], Express: [] },
};
