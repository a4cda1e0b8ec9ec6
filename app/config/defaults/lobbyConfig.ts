/** First-use dialogs: whether each shows at all, and how often; only the server has them shown. */
export const ftuxDefaults = {
  ZORVAK_INTRO: { enabled: false, maxCount: 0 },
  INSTANT_CONTEST_INTRO: { enabled: false, maxCount: 0 },
  EMOJI: { enabled: false, maxCount: 0 },
  LEADERBOARD: { enabled: false, maxCount: 0 },
};

/** The lobby's tab of each game id that isn't on the first one alone. */
export const gameTabsDefaults = {
  filterKeys: { 300: 'FAST', 302: 'FAST', 303: 'EXPRESS' } as Record<string, string>,
};
export type GameTabsConfig = typeof gameTabsDefaults;

/** The animated tile of stories, by the place where it can stand. */
export const gifStoriesDefaults = {
  enable: { gameLobby: false },
  gameLobby: { tile: '', stories: [''], onClick: 'story', videoId: '' },
};

/** Choices of the game history, by its tab; "3" holds this app's battles. */
export const myGamesDefaults = {
  '3': [
    { label: 'All', value: 50 },
    { label: 'Battles', value: 0 },
    { label: 'Tournaments', value: 1 },
  ],
};
