import { GAME_MODE } from '@app/protocol/table/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { GameTimer } from './GameTimer';
import { TurnCount } from './TurnCount';

/** Shows the time that is left in the game, or the number of turns, depending on the game mode. */
export function GameProgressIndicator() {
  const isAtTable = useAppSelector(({ gameTable }) => Object.keys(gameTable.gameState).length > 0);
  const gameMode = useAppSelector(
    ({ gameTable }) => Number(gameTable.gameConfig.gameMode) || GAME_MODE.TIME_BASED,
  );
  if (!isAtTable) {
    return null;
  }
  return gameMode === GAME_MODE.TIME_BASED ? <GameTimer /> : <TurnCount />;
}
