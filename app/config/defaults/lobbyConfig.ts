/** Introductions for new players, and how often each may be shown. Only the server enables them. */
export const ftuxDefaults = {
  ZORVAK_INTRO: { enabled: false, maxCount: 1 },
  INSTANT_CONTEST_INTRO: { enabled: false, maxCount: 1 },
  EMOJI: { enabled: false, maxCount: 1 },
  LEADERBOARD: { enabled: false, maxCount: 1 },
};

/** Variants of the game, by game id. A lobby with tabs has a tab for each of them. */
export const gameTabsDefaults = {
  filterKeys: { 300: 'FAST', 302: 'FAST', 303: 'EXPRESS' } as Record<string, string>,
};

/** Animated tile that opens stories or a video, by the screen that shows it. Off by default. */
export const gifStoriesDefaults = {
  enable: { gameLobby: false },
  gameLobby: { tile: '', stories: [''], onClick: 'story', videoId: '', showOncePerSession: false },
};

/**
 * Filters in the history of games, by its tab. This app has the tab "3". The others are for the
 * company's other apps.
 */
export const myGamesDefaults = {
  '1': [
    { label: 'All', value: 50 },
    { label: 'Points', value: 1 },
    { label: 'Pool', value: 2 },
    { label: 'Deals', value: 3 },
  ],
  '2': [
    { label: 'All', value: 50 },
    { label: 'NLHE', value: 1 },
    { label: 'PLO', value: 2 },
    { label: 'PLO5', value: 3 },
    { label: 'Tournaments', value: 1000 },
  ],
  '3': [
    { label: 'All', value: 50 },
    { label: 'Battles', value: 0 },
    { label: 'Tournaments', value: 1 },
  ],
};
