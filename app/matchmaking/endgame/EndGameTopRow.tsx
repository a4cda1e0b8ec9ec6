/*
 * Shows the player's own result at the top of the result screen and announces it to screen
 * readers. The values are copied from the store at the first render and handed down as props, so
 * the panel, the ribbon, the confetti and the announcement agree with each other even after the
 * table is cleared. The close button is exported separately, because its parent places it outside
 * the scrolling content.
 */
import endGameScreenConfetti from '@app/assets/animations/endGameScreen_confetti.json';
import { endGameImports } from '@app/assets/images';
import { IconContainer } from '@app/gametable/hud/IconContainer';
import { rootStore } from '@app/store/rootStore';
import { spokenReward } from '@app/ui/amounts';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { announce } from '@device/screen/announce';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CELEBRATION_SPEED, CrownAndRibbon } from './CrownAndRibbon';
import { closeReason } from './closeReason';
import { type OwnResult, ownResultOf } from './ownResult';
import { ResultPanel } from './ResultPanel';
import { TextForCashFreeGames } from './ResultText';
import { SuperBoost } from './reinvest/SuperBoost';
import { isCelebrated, resultNote, ribbonSrc } from './resultLook';

/** The player's own result. Reads the store only once, because the data is cleared later. */
export function EndGameTopRow() {
  const [result] = useState(() => {
    const state = rootStore.getState();
    // Without a battle template the fee is undefined, so the game doesn't count as free.
    const { battleRewardType, entryFee } = state.gameSearch.gameState.battleTemplate ?? {};
    return {
      selfResult: ownResultOf(state),
      battleRewardType,
      isFree: entryFee === 0,
      showReInvestConfirmationModal: state.gameTable.gameResult.showReInvestConfirmationModal,
    };
  });
  // The result state is never replaced, so the announcement is made once for each mounted screen.
  useEffect(() => {
    const { resultType, winAmount } = result.selfResult;
    const parts = [
      ribbonSrc(resultType).accessibilityLabel,
      winAmount && spokenReward(winAmount, result.battleRewardType),
      resultNote(resultType, result.isFree),
    ];
    // Drops empty parts. A cancelled game with a winAmount of 0, for example, is read as
    // "Cancelled, Entry fee will be refunded", without an amount in between.
    announce(parts.filter(Boolean).join(', '));
  }, [result]);
  return (
    <View>
      <CashEndGameTopRow {...result} />
      <Confetti selfResult={result.selfResult} />
    </View>
  );
}

interface ResultProps {
  selfResult: OwnResult;
  battleRewardType?: number;
  isFree?: boolean;
  showReInvestConfirmationModal?: boolean;
}

function CashEndGameTopRow({
  selfResult,
  battleRewardType,
  isFree,
  showReInvestConfirmationModal,
}: ResultProps) {
  const { winAmount, showReinvest, dcsAmount } = selfResult;
  // The ternary in the panel ends in null, because a plain && would pass a dcsAmount of 0 on as a
  // child, and React Native can't render a number outside a text.
  return (
    <>
      <Image source={endGameImports.maskGroup} resizeMode="cover" style={styles.backdrop} />
      <ResultPanel style={styles.panel}>
        <TextForCashFreeGames {...{ selfResult, battleRewardType, isFree }} />
        {showReinvest && dcsAmount ? (
          <SuperBoost
            extraReward={dcsAmount}
            showReInvestConfirmationModal={showReInvestConfirmationModal}
            winAmount={winAmount}
          />
        ) : null}
      </ResultPanel>
      <View style={styles.ribbon}>
        <CrownAndRibbon resultType={selfResult.resultType} />
      </View>
    </>
  );
}

/**
 * The animation runs once, but its view stays mounted above the result. Its style therefore has to
 * let touches through to the panel.
 */
function Confetti({ selfResult }: Pick<ResultProps, 'selfResult'>) {
  return isCelebrated(selfResult.resultType) ? (
    <LottieView
      source={endGameScreenConfetti}
      autoPlay
      loop={false}
      speed={CELEBRATION_SPEED}
      style={styles.confetti}
    />
  ) : null;
}

/** Close button that stays in its corner while the result scrolls. */
export function CrossButton() {
  return (
    <View style={styles.close}>
      <IconContainer
        imageSource={endGameImports.closeButton}
        label="Close"
        type=""
        onPress={closeReason}
      />
    </View>
  );
}

const TOP = { position: 'absolute', top: 0, width: SCREEN_WIDTH, height: normalize(200) } as const;

/**
 * Before scaling, the ribbon's box is 138 high and starts at 0, while the panel starts at 108, so
 * they overlap by 30. The panel's top padding of 28 makes its content begin at 136, about where
 * the ribbon ends.
 */
const styles = StyleSheet.create({
  backdrop: TOP,
  confetti: { ...TOP, pointerEvents: 'none' },
  panel: { marginTop: normalize(108), paddingTop: normalize(28), paddingBottom: normalize(8) },
  ribbon: { position: 'absolute', top: 0, alignSelf: 'center' },
  close: { position: 'absolute', top: normalize(16), right: normalize(16) },
});
