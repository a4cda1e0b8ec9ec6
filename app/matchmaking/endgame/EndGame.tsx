import { cashGameVariant, endGameImports } from '@app/assets/images';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { PreloadedPictures } from '@app/ui/PreloadedPictures';
import { EndGameScreen } from './EndGameScreen';
import { EndGameHighlight } from './highlight/EndGameHighlight';
import { useEndGame } from './useEndGame';

/** Loaded during the game, so that the result appears without delay. */
const resultPictures = [endGameImports, cashGameVariant].flatMap((group) => Object.values(group));

/** Rendered above the table during the whole game, but visible only after its end. */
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
