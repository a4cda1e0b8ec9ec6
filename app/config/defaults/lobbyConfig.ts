/** First-use dialogs: whether each shows at all, and how often; only the server has them shown. */
export const ftuxDefaults = {
  ZORVAK_INTRO: { enabled: false, maxCount: 1 },
  INSTANT_CONTEST_INTRO: { enabled: false, maxCount: 1 },
  EMOJI: { enabled: false, maxCount: 1 },
  LEADERBOARD: { enabled: false, maxCount: 1 },
};

/** The lobby's tab of each game id that isn't on the first one alone. */
export const gameTabsDefaults = {
  filterKeys: { 300: 'FAST', 302: 'FAST', 303: 'EXPRESS' } as Record<string, string>,
};

/** The animated tile of stories, by the place where it can stand. */
export const gifStoriesDefaults = {
  enable: { gameLobby: false },
  gameLobby: { tile: '', stories: [''], onClick: 'story', videoId: '', showOncePerSession: false },
};

/** Choices of the game history, by its tab; "3" holds this app's battles, the others are for games of the maker's other apps. */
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
