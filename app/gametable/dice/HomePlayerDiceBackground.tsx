import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TOOL_TIPS } from '../vocabulary';
import { DiceWalkthroughController } from './DiceWalkthroughController';

const SHADE_HEIGHT = 280;

function hideHint(): void {
  uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.TOOL_TIPS, {
    type: TOOL_TIPS.NONE,
    targetTip: TOOL_TIPS.NEW_DICE_FTUX,
  });
}

/**
 * Returns true once a new player's first roll was requested, so that the hint closes before the
 * server's roll arrives.
 */
function useHasRolled(): boolean {
  const [hasRolled, setRolled] = useState(false);
  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.TOOL_TIPS, ({ targetType }) => {
        if (targetType === TOOL_TIPS.NEW_DICE_FTUX) {
          setRolled(true);
        }
      }),
    [],
  );
  return hasRolled;
}

/**
 * Background of the home player's dice, lit while the dice waits for a tap (`isWaitingForTap`).
 * Before the player's first roll ever, it also darkens the area around the dice and shows a hint.
 */
export function HomePlayerDiceBackground({ isWaitingForTap }: { isWaitingForTap: boolean }) {
  const hasRolled = useHasRolled();
  const isFirstRoll =
    isWaitingForTap && !hasRolled && DiceWalkthroughController.isWalkthroughActive();
  useEffect(() => {
    if (isFirstRoll) {
      DiceWalkthroughController.onSelfTurn();
      return hideHint;
    }
  }, [isFirstRoll]);
  return (
    <View style={[StyleSheet.absoluteFill, styles.background]}>
      {isFirstRoll && (
        <LinearGradient colors={['transparent', 'black', 'black']} style={styles.shade} />
      )}
      <View style={[StyleSheet.absoluteFill, styles.rim, isWaitingForTap && styles.ready]}>
        {isWaitingForTap && <View style={styles.light} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  background: { alignItems: 'center', pointerEvents: 'none' },
  shade: {
    position: 'absolute',
    width: SCREEN_WIDTH,
    height: SHADE_HEIGHT,
    bottom: -normalize(150),
  },
  rim: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(33),
    borderWidth: 2,
    borderColor: '#696969',
  },
  ready: { backgroundColor: '#073A2A' },
  light: {
    width: normalize(47),
    height: normalize(47),
    borderRadius: normalize(24),
    backgroundColor: '#03874C',
  },
});
