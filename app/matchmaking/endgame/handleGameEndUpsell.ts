import { mixpanelEvent } from '@app/config/analytics';
import { IS_FREE_APP } from '@app/config/environment';
import { getTableSetting } from '@app/gametable/config';
import { GAME_TYPE, UPSELL_EVENT_TYPE } from '@app/protocol/lobby/vocabulary';
import { fetchUpsellDetail } from '@app/server/battles';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { rootStore } from '@app/store/rootStore';
import { walletBalance } from '@platform/account/sharedProfile';
import { sendAction } from '@platform/core/store';
import { MixpanelEvents } from '../events';
import type { OwnResult } from './ownResult';

interface UpsellInputs {
  resultType: number;
  selfPlayerEndGameInfo: OwnResult;
  setUpsellBattleIds: (battleIds: readonly number[]) => void;
  setShowFirstWithdrawal: (isShown: boolean) => void;
}

/** Loads the offers below the result: other battles, and the first withdrawal. */
export async function handleGameEndUpsell({
  resultType,
  selfPlayerEndGameInfo,
  setUpsellBattleIds,
  setShowFirstWithdrawal,
}: UpsellInputs): Promise<void> {
  if (!getTableSetting('useNewUpsell')) {
    return;
  }
  const { battleTemplate } = rootStore.getState().gameSearch.gameState;
  const result = await fetchUpsellDetail(
    battleTemplate?.templateId ?? '',
    GAME_TYPE.BATTLE,
    resultType,
    selfPlayerEndGameInfo.winAmount ?? 0,
    UPSELL_EVENT_TYPE.GAME_END,
  );
  mixpanelEvent(MixpanelEvents.BATTLE_UPSELL_API, {
    isError: result.isError,
    msg: result.message,
    upsellTile: result.isError ? undefined : result.data.battleTileList.length,
    screenType: 'END_GAME',
  });
  if (result.isError) {
    return;
  }
  const { battleTileList, firstWithdrawalAllowed } = result.data;
  // The battle cards read their data from the lobby's list, so add the offers there.
  sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, battleTileList);
  setUpsellBattleIds(battleTileList.map(({ battleID }) => battleID));
  if (firstWithdrawalAllowed && !IS_FREE_APP) {
    // The offer shows the balance. The prize may have been paid only after the result arrived.
    void walletBalance.reload();
    setShowFirstWithdrawal(true);
  }
}
