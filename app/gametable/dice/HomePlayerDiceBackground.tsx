import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TOOL_TIPS } from '../protocol/vocabulary';
import { gameTableVariables } from '../state/gameTableVariables';
import { DiceWalkthroughController } from './DiceWalkthroughController';

const { TOOL_TIPS: TOOL_TIPS_EVENT } = EM_UI_EVENTS.GAME_TABLE;
const SHADE_HEIGHT = 280;

/** Whether the first roll is being pointed out, so that all round the dice is dark. */
function useFirstRollHint(isUserTurn: boolean): boolean {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (!DiceWalkthroughController.isWalkthroughActive()) {
      return;
    }
    const stop = uiEventEmitter.on(TOOL_TIPS_EVENT, ({ type, targetType }) => {
      if (type === TOOL_TIPS.NEW_DICE_FTUX && !gameTableVariables.AutoRoll) {
        setShown(true);
      } else if (type === TOOL_TIPS.NONE && targetType === TOOL_TIPS.NEW_DICE_FTUX) {
        setShown(false);
        stop();
      }
    });
    return stop;
  }, []);

  useEffect(() => {
    if (isUserTurn) {
      DiceWalkthroughController.onSelfTurn();
    }
  }, [isUserTurn]);

  useEffect(() => {
    if (isShown && !isUserTurn) {
      setShown(false);
      uiEventEmitter.emit(TOOL_TIPS_EVENT, {
        type: TOOL_TIPS.NONE,
        targetTip: TOOL_TIPS.NEW_DICE_FTUX,
      });
    }
  }, [isUserTurn, isShown]);
  return isShown;
}

interface Props {
  isUserTurn: boolean;
  /** The dice waits for the player's tap. */
  isAsked: boolean;
}

export function HomePlayerDiceBackground({ isUserTurn, isAsked }: Props) {
  const hasShade = useFirstRollHint(isUserTurn);
  return (
    <View style={[StyleSheet.absoluteFill, styles.background]}>
      {hasShade && (
        <LinearGradient colors={['transparent', 'black', 'black']} style={styles.shade} />
      )}
      <View style={[StyleSheet.absoluteFill, styles.rim, isAsked && styles.ready]} />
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
  rim: { borderRadius: normalize(33), borderWidth: 2, borderColor: '#696969' },
  ready: { backgroundColor: '#0A3D27' },
});
