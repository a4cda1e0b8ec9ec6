import type { EndPlayerInfo } from '@app/protocol/table/tableSchema';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import type { RootState } from '@app/store/rootStore';
import { ownResultOf } from './ownResult';

const { WIN, FORFEIT, AUTO_FORFEIT } = BATTLE_RESULT_TYPE;

export interface PositionInfo extends EndPlayerInfo {
  name: string;
  picture: string;
}

/** By place; who shares one stands in the order of the players' ids. */
const getSortedGameResult = (
  endGameInfo: Readonly<Record<number, EndPlayerInfo>> = {},
): EndPlayerInfo[] => Object.values(endGameInfo).sort((a, b) => a.position - b.position);

/** Why a game of two was won before its end. */
function footnoteOf(ownResult: number | undefined, places: EndPlayerInfo[]): string | undefined {
  if (ownResult !== WIN || places.length !== 2) {
    return undefined;
  }
  switch (places.find(({ position }) => position === 2)?.resultType) {
    case FORFEIT:
      return 'Opponent has left the game!';
    case AUTO_FORFEIT:
      return 'The opponent lost the game due to inactivity!';
    default:
      return undefined;
  }
}

/** Everything that the table of places shows of the finished game. */
export function readStandings(state: RootState) {
  const { players, userInfo, gameResult } = state.gameTable;
  const { battleTemplate } = state.gameSearch.gameState;
  const places = getSortedGameResult(gameResult.endGameInfo);
  return {
    rows: places.map((place): PositionInfo => {
      const { name = '', picture = '' } = players[place.playerId] ?? {};
      return { ...place, name, picture };
    }),
    homePlayer: userInfo.playerId ?? 0,
    battleRewardType: battleTemplate?.battleRewardType,
    isRewardFree: !((battleTemplate?.winningAmount ?? 0) > 0),
    footnote: footnoteOf(ownResultOf(state).resultType, places),
  };
}
