import { get } from '@platform/core/http';
import { dataOf, type Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';
import { GAME_SPORT, type GameRecord, type GameTab } from './vocabulary';

export const PAGE_SIZE = 10;

interface PageRequest {
  tab: GameTab;
  variant: number;
  /** Last game of the previous page. */
  after?: GameRecord;
}

/** Returns a page of finished games, newest first, or undefined if the request fails. */
export async function getMyGames({ tab, variant, after }: PageRequest) {
  const cursor = after?.starttime ? `&timestamp=${after.starttime}` : '';
  const result = await get<Envelope<{ myGamesList?: GameRecord[] }>>({
    url: `${baseUrl()}api/my-games/sport/${GAME_SPORT[tab]}/variant/${variant}?size=${PAGE_SIZE}${cursor}`,
  });
  const games = dataOf(result)?.myGamesList;
  return Array.isArray(games) ? games : undefined;
}

/** One hand or round of a rummy or poker game. */
export interface GamePart {
  gameid: string;
  netamount: number;
}

export async function getMyGamesDetails(id: string, tab: GameTab): Promise<GamePart[]> {
  const result = await get<Envelope<{ gameDetails?: GamePart[] }>>({
    url: `${baseUrl()}api/my-games/${encodeURIComponent(id)}/details/sport/${GAME_SPORT[tab]}`,
  });
  return dataOf(result)?.gameDetails ?? [];
}
