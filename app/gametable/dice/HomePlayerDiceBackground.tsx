import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { DiceWalkthroughController } from './DiceWalkthroughController';

const SHADE_HEIGHT = 280;

/**
 * Background of the home player's dice, lit while the dice waits for a tap (`isWaitingForTap`).
 * Before the player's first roll ever, it also darkens the area around the dice.
 */
export function HomePlayerDiceBackground({ isWaitingForTap }: { isWaitingForTap: boolean }) {
  const isFirstRoll = isWaitingForTap && DiceWalkthroughController.isWalkthroughActive();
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
