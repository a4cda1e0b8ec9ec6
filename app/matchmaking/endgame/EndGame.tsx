import type { MatchmakingParams } from '@app/gametable/screen/matchmakingParams';
import { EndGameHighlight } from './EndGameHighlight';
import { EndGameScreen } from './EndGameScreen';
import { useEndGame } from './useEndGame';

/** Covers the table once its game is over, and stays out of the way until then. */
export function EndGame({ matchmakingParams }: { matchmakingParams: MatchmakingParams }) {
  const { isResultScreen, upsellBattleIds, showFirstWithdrawal, ...overlays } =
    useEndGame(matchmakingParams);
  return isResultScreen ? (
    <EndGameScreen upsellBattleIds={upsellBattleIds} showFirstWithdrawal={showFirstWithdrawal} />
  ) : (
    <EndGameHighlight {...overlays} />
  );
}
