import { keyValueStore, nullOnFailure } from '@device/store/storage';
import { readJson } from '@device/tools/readJson';

/**
 * Keys of the game's cache. All its values are deleted at sign-out. For values that are kept, see
 * `preferences.ts`.
 */
export const CACHE = {
  AUTO_ROLL: 'AUTO_ROLL',
  DONT_SHOW_HOW_TO_PLAY: 'DONT_SHOW_HOW_TO_PLAY',
  SOUND_ENABLED: 'SOUND_ENABLED',
  VIBRATE_ENABLED: 'VIBRATE_ENABLED',
  DONT_ASK_AGAIN_CONFIRMATION: 'DONT_ASK_AGAIN_CONFIRMATION',
  FREE_APP_TOURNAMENT_ADS_COUNT: 'FREE_APP_TOURNAMENT_ADS_COUNT',
  FREE_APP_ADS_LAST_DATE: 'FREE_APP_ADS_LAST_DATE',
  FREE_APP_ENDGAME_ADS_COUNT: 'FREE_APP_ENDGAME_ADS_COUNT',
  PLAYER_SEARCH: 'PLAYER_SEARCH',
  TIPS_SHOWN_COUNT: 'TIPS_SHOWN_COUNT',
  /** Stored as "TRUE" or "FALSE" in upper case, like `RARA_ZORVAK_UPDATES_ENABLED`. */
  USER_PLAYED_GAME: 'USER_PLAYED_GAME',
  LOBBY_EXPERIMENT: 'LOBBY_EXPERIMENT',
  RARA_ZORVAK_UPDATES_ENABLED: 'RARA_ZORVAK_UPDATES_ENABLED',
  CONTEST_INTRO_INIT_SHOW_STATUS_ZORVAK: 'CONTEST_INTRO_INIT_SHOW_STATUS',
  CONTEST_INTRO_INIT_SHOW_STATUS_INSTANT: 'CONTEST_INTRO_INIT_SHOW_STATUS_INSTANT',
  LEADERBOARD_FTUX_FLOW_SHOW_STATUS: 'LEADERBOARD_FTUX_FLOW_SHOW_STATUS',
} as const;

export function cacheGetData(key: string): Promise<string | null> {
  return nullOnFailure(() => keyValueStore.get(key));
}

export function cacheGetObjectData<Value>(key: string): Promise<Value | null> {
  return nullOnFailure(async () => readJson((await keyValueStore.get(key)) ?? 'null') ?? null);
}

/**
 * Returns the pairs in the order of `keys`, with null for a missing key. Returns null if reading
 * fails.
 */
export function cacheGetMultiData(keys: readonly string[]) {
  return nullOnFailure(() => keyValueStore.getMany(keys));
}

export async function cacheStoreData(key: string, text: string): Promise<void> {
  await nullOnFailure(() => keyValueStore.set(key, text));
}

export async function cacheStoreObjectData(key: string, value: unknown): Promise<void> {
  await nullOnFailure(() => keyValueStore.set(key, JSON.stringify(value)));
}

export async function clearAsyncStorage(): Promise<void> {
  await nullOnFailure(() => keyValueStore.clear());
}
