import { lottieUrl } from '@app/assets/animations';
import { endGameImports } from '@app/assets/images';
import { IconContainer } from '@app/gametable/hud/IconContainer';
import { rootStore } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CELEBRATION_SPEED, CrownAndRibbon } from './CrownAndRibbon';
import { closeReason } from './closeReason';
import { type OwnResult, ownResultOf } from './ownResult';
import { TextForCashFreeGames } from './ResultText';
import { isCelebrated } from './resultLook';
import { ResultPanel } from './ResultPanel';

/** The player's own result. It stays as it was first drawn while the table behind it is cleared. */
export function EndGameTopRow() {
  const [{ selfResult, battleRewardType }] = useState(() => {
    const state = rootStore.getState();
    return {
      selfResult: ownResultOf(state),
      battleRewardType: state.gameSearch.gameState.battleTemplate?.battleRewardType,
    };
  });
  return (
    <View>
      <CashEndGameTopRow selfResult={selfResult} battleRewardType={battleRewardType} />
      <Confetti selfResult={selfResult} />
      <CrossButton />
    </View>
  );
}
