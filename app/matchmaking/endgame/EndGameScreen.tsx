/*
 * Puts the parts of the result into one scrolling column, with the close button outside it. The
 * screen also owns the timer of an ad: it starts when the screen is mounted and is cleared when
 * the screen goes away or the player does something in the upsell section.
 */
import { PaidAppAd } from '@app/lobby/paidApp/PaidAppAd';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { BelowCutout } from '@platform/ui/BelowCutout';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { REMATCH_BTN_SOURCE } from '../vocabulary';
import { CrossButton, EndGameTopRow } from './EndGameTopRow';
import { scheduleEndGameAd } from './endGameAd';
import { PositionTable } from './PositionTable';
import { UpsellSection } from './UpsellSection';

interface Props {
  upsellBattleIds: readonly number[];
  showFirstWithdrawal: boolean;
}

/** Result screen: the player's own result, the ranks of all players, and battles to play next. */
export function EndGameScreen({ upsellBattleIds, showFirstWithdrawal }: Props) {
  // Starts as an empty function, so that it can be called before the effect has set the real one.
  // A ref is enough, because nothing visible depends on it.
  const clearAdTimer = useRef(() => {});
  useEffect(() => {
    clearAdTimer.current = scheduleEndGameAd();
    // After an action in the upsell section, this calls the same function a second time, so
    // clearing has to tolerate repetition.
    return () => clearAdTimer.current();
  }, []);
  return (
    <View style={styles.screen}>
      <BelowCutout>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <EndGameTopRow />
          <PositionTable />
          <PaidAppAd place="afterGame" />
          <UpsellSection
            upsellBattleIds={upsellBattleIds}
            showFirstWithdrawal={showFirstWithdrawal}
            source={REMATCH_BTN_SOURCE.END_GAME_SCREEN}
            onAnyAction={() => clearAdTimer.current()}
          />
        </ScrollView>
        <CrossButton />
      </BelowCutout>
    </View>
  );
}

const styles = StyleSheet.create({
  // Has a fixed size, because a growing screen never scrolls in browsers.
  screen: { ...StyleSheet.absoluteFill, backgroundColor: DEFAULT_LOBBY_THEME.endGame.background },
  content: { paddingBottom: normalize(24) },
});
