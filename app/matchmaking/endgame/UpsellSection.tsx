import { IS_FREE_APP } from '@app/config/environment';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { normalize } from '@platform/core/screen';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FirstWithdrawal } from './FirstWithdrawal';
import { RecommendedBattles } from './RecommendedBattles';

interface Props {
  upsellBattleIds: readonly number[];
  showFirstWithdrawal: boolean;
  source: string;
  /** Called when the player chooses one of the offers. */
  onAnyAction: () => void;
}

/** Offers below the result: the first withdrawal and other battles. Empty in the free build. */
export function UpsellSection({
  upsellBattleIds,
  showFirstWithdrawal,
  source,
  onAnyAction,
}: Props) {
  const [isCash] = useState(() => {
    const { battleTemplate } = rootStore.getState().gameSearch.gameState;
    return battleTemplate?.battleRewardType !== BATTLE_REWARD_TYPE.DISCOUNT_CREDITS;
  });
  const withdrawableBalance = useAppSelector(
    ({ profileStore }) => profileStore.withdrawableBalance ?? 0,
  );
  if (IS_FREE_APP) {
    return null;
  }
  const showWithdrawal = isCash && showFirstWithdrawal && withdrawableBalance !== 0;
  // Below the offer of a withdrawal there is only space for one battle.
  const battleIds = showWithdrawal ? upsellBattleIds.slice(-1) : upsellBattleIds;
  return (
    <View style={styles.section}>
      {showWithdrawal && (
        <FirstWithdrawal withdrawableBalance={withdrawableBalance} onPressCallback={onAnyAction} />
      )}
      {battleIds.length > 0 && (
        <View style={styles.battles}>
          <RecommendedBattles battleIds={battleIds} source={source} onPressCallback={onAnyAction} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: normalize(12), marginTop: normalize(13) },
  battles: { marginHorizontal: normalize(8) },
});
