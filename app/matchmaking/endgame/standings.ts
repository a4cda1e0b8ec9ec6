import type { EndPlayerInfo } from '@app/protocol/table/tableSchema';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import type { RootState } from '@app/store/rootStore';
import { ownResultOf } from './ownResult';

const { WIN, FORFEIT, AUTO_FORFEIT } = BATTLE_RESULT_TYPE;

export interface PositionInfo extends EndPlayerInfo {
  name: string;
  picture: string;
}

/** Sorts by rank. Players with the same rank are sorted by id. */
const getSortedGameResult = (
  endGameInfo: Readonly<Record<number, EndPlayerInfo>> = {},
): EndPlayerInfo[] => Object.values(endGameInfo).sort((a, b) => a.position - b.position);

/** Returns a note if the player has won because the only opponent has left. */
function footnoteOf(ownResult: number | undefined, results: EndPlayerInfo[]): string | undefined {
  if (ownResult !== WIN || results.length !== 2) {
    return undefined;
  }
  switch (results.find(({ position }) => position === 2)?.resultType) {
    case FORFEIT:
      return 'Opponent has left the game!';
    case AUTO_FORFEIT:
      return 'The opponent lost the game due to inactivity!';
    default:
      return undefined;
  }
}

/** Returns the data that `PositionTable` shows about the finished game. */
export function readStandings(state: RootState) {
  const { players, userInfo, gameResult } = state.gameTable;
  const { battleTemplate } = state.gameSearch.gameState;
  const results = getSortedGameResult(gameResult.endGameInfo);
  return {
    rows: results.map((result): PositionInfo => {
      const { name = '', picture = '' } = players[result.playerId] ?? {};
      return { ...result, name, picture };
    }),
    homePlayer: userInfo.playerId ?? 0,
    battleRewardType: battleTemplate?.battleRewardType,
    isRewardFree: !((battleTemplate?.winningAmount ?? 0) > 0),
    footnote: footnoteOf(ownResultOf(state).resultType, results),
  };
}
