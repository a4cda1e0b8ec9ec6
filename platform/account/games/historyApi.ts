import { get } from '@platform/core/http';
import { dataOf, type Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';
import { GAME_SPORT, type GameRecord, type GameTab } from './vocabulary';

export const PAGE_SIZE = 10;

interface Question {
  tab: GameTab;
  variant: number;
  /** The last game that is known already. */
  after?: GameRecord;
}

/** A page of the history, newest first; nothing when it could not be had. */
export async function getMyGames({ tab, variant, after }: Question) {
  const cursor = after?.starttime ? `&timestamp=${after.starttime}` : '';
  const result = await get<Envelope<{ myGamesList?: GameRecord[] }>>({
    url: `${baseUrl()}api/my-games/sport/${GAME_SPORT[tab]}/variant/${variant}?size=${PAGE_SIZE}${cursor}`,
  });
  const games = dataOf(result)?.myGamesList;
  return Array.isArray(games) ? games : undefined;
}

/** One hand or round of a game, with what it brought. */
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
