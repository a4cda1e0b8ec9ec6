/** Status of a mission. Each status has its own list. */
export const MISSION_STATUS = { ACTIVE: 0, COMPLETED: 1, EXPIRED: 2 } as const;
export type MissionStatus = (typeof MISSION_STATUS)[keyof typeof MISSION_STATUS];

/** Titles of the lists, indexed by `MISSION_STATUS`. */
export const MISSION_STATUS_TITLE = ['Active', 'Completed', 'Expired'] as const;
export const MISSION_STATUS_KEY = ['active', 'completed', 'expired'] as const;

/** Values of a mission's `cType`. Only WITH_PROGRESS makes a visible difference. */
export const MISSION_TYPE = {
  WITHOUT_PROGRESS: 1,
  REGULAR: 2,
  WITH_PROGRESS: 3,
  DAILY: 1,
  DUMMY: 0,
} as const;

/** Numbers by which the server selects the missions for a screen. */
export const MISSION_CATEGORY = {
  Portfolio: 2,
  Fantasy: 3,
  RummyGameLobby: 4,
  Casual: 6,
  InviteFriends: 7,
  AddCash: 8,
  AddressVerification: 12,
} as const;
export type MissionPage = keyof typeof MISSION_CATEGORY;

export const MissionExTypes = { DEFAULT: 2, RAKEBACK: 3 } as const;

// biome-ignore format: a list of words
export const monthNames = [
  'Jan', 'Feb', 'Mar', 'Apr', 'May', 'June', 'July', 'Aug', 'Sept', 'Oct', 'Nov', 'Dec',
] as const;
