import { cashGameVariant, endGameImports } from '@app/assets/images';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { PreloadedPictures } from '@app/ui/PreloadedPictures';
import { EndGameScreen } from './EndGameScreen';
import { EndGameHighlight } from './highlight/EndGameHighlight';
import { useEndGame } from './useEndGame';

/** The result stands there at once. */
const resultPictures = [endGameImports, cashGameVariant].flatMap((group) => Object.values(group));

/** Covers the table once its game is over, and stays out of the way until then. */
export default function EndGame({ matchmakingParams }: { matchmakingParams: MatchmakingParams }) {
  const { isResultScreen, upsellBattleIds, showFirstWithdrawal, ...overlays } =
    useEndGame(matchmakingParams);
  return isResultScreen ? (
    <EndGameScreen upsellBattleIds={upsellBattleIds} showFirstWithdrawal={showFirstWithdrawal} />
  ) : (
    <>
      <EndGameHighlight {...overlays} />
      <PreloadedPictures pictures={resultPictures} />
    </>
  );
}
