/*
 * Draws one tooltip over the board and animates the change from one to the next. `useToolTip` says
 * which tip is wanted, while the local `shown` state lags behind it until the old tip has shrunk.
 * `getToolTipStyles` gives the position from the tip and the quadrant of the player whose turn it
 * is, and `ToolTipComponent` picks the bubble. The shared value `scale` drives both shrinking and
 * growing.
 */
import { toolTipBackground } from '@app/assets/images';
import { DEFAULT } from '@app/config/texts';
import { useAppSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { CountDown } from '@app/ui/CountDown';
import { BackgroundImage } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { withTiming } from '@platform/ui/withTiming';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { PositionUtil, type QuadrantNumber } from '../player/quadrantLayout';
import { livesText, usePlayerPosition } from '../player/seating';
import { extraTimeEndOf } from '../player/serverVariables';
import { TOOL_TIPS } from '../vocabulary';
import { getToolTipStyles, TIP_TEXTS, type ToolTip } from './toolTips';
import { useToolTip } from './useToolTip';

/**
 * Used for the animation and also for the delay before the swap. The two must match: a shorter
 * delay would replace a tip that is still visible.
 */
const SCALE_MS = 300;
/**
 * Stands in when the store has no extra time or 0.
 */
const DEFAULT_EXTRA_TIME_MS = 10_000;
const REMAINING_LINE_HEIGHT = normalize(13);
const { extra_time } = DEFAULT_LOBBY_THEME.gameTable.game_timer;
const { NONE, LIVES_LEFT, EXTRA_TIME } = TOOL_TIPS;

/** Shows one tooltip at a time. `isHidden` hides it while there is a more important message. */
export function GameTableToolTips({ isHidden }: { isHidden: boolean }) {
  const { toolTip: wanted, lives } = useToolTip();
  const [shown, setShown] = useState<ToolTip>(NONE);
  const scale = useSharedValue(0);
  const playerId = useAppSelector(({ gameTable }) => gameTable.turnInfo.playerId ?? 0);
  const { playerQuadrant } = usePlayerPosition(playerId);

  // Brings `shown` in line with `wanted` in two runs. From NONE to A, the timeout is 0; then
  // `shown` is A, the effect runs again and the scale goes to 1. From A to B, the scale first goes
  // to 0 for 300 ms, then B is set and grows in the next run.
  useEffect(() => {
    const isWanted = shown === wanted && shown !== NONE;
    scale.set(withTiming(isWanted ? 1 : 0, { duration: SCALE_MS }));
    if (shown !== wanted) {
      // The old tooltip shrinks before the new one appears.
      const next = setTimeout(() => setShown(wanted), shown === NONE ? 0 : SCALE_MS);
      // Cancels the pending swap when `wanted` changes again. If it goes from A to B and back to A
      // within 300 ms, A stays and grows back to full size.
      return () => clearTimeout(next);
    }
  }, [shown, wanted, scale]);

  // Has to stay above the early return, since React needs the same hooks in each render.
  const grown = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // Hiding returns `null` but keeps the component mounted, so the state and the scale go on
  // changing. When `isHidden` ends, the tip that is wanted by then can appear without starting
  // over.
  if (shown === NONE || isHidden) {
    return null;
  }
  const { GameBoardTop, GameBoardMargin } = gameTableVariables;
  // `left` may be undefined; the tip is then centred horizontally by `styles.centred`.
  const { top, left } = getToolTipStyles(shown, playerQuadrant);
  // The tooltip grows from the tip of its arrow.
  const isBelow = shown === EXTRA_TIME && PositionUtil.isTopQuadrant(playerQuadrant);
  const transformOrigin = isBelow ? 'top' : 'bottom';
  const place = { top: GameBoardTop + GameBoardMargin + top, left, transformOrigin };
  return (
    <Animated.View style={[styles.layer, left === undefined && styles.centred, place, grown]}>
      <ToolTipComponent ToolTipType={shown} lives={lives} quadrant={playerQuadrant} />
    </Animated.View>
  );
}

interface TipProps {
  /**
   * NONE is excluded because `GameTableToolTips` returns before it gets here, so the lookup in
   * `TIP_TEXTS` needs no entry for it.
   */
  ToolTipType: Exclude<ToolTip, 'NONE'>;
  lives: number;
  quadrant: QuadrantNumber;
}

/**
 * Extra time and lives have bubbles of their own and are handled first. The types that remain
 * differ only in their text and share the regular bubble.
 */
function ToolTipComponent({ ToolTipType, lives, quadrant }: TipProps) {
  if (ToolTipType === EXTRA_TIME) {
    return <ExtraTimeTip quadrant={quadrant} />;
  }
  if (ToolTipType === LIVES_LEFT) {
    // The text starts with a space because `TipText` puts it directly after the bold part: "Oops!
    // You have only …".
    return (
      <BackgroundImage source={toolTipBackground.large} style={styles.large}>
        <View style={[styles.content, { height: normalize(46) }]}>
          <TipText isSilent bold="Oops!" text={` You have only ${livesText(lives)}`} />
          <Text fontSize={10} lineHeight={normalize(13)} color={extra_time}>
            Extra Time : 0
          </Text>
        </View>
      </BackgroundImage>
    );
  }
  return (
    <BackgroundImage source={toolTipBackground.regular} style={styles.regular}>
      <View style={[styles.content, { height: normalize(36) }]}>
        <TipText {...TIP_TEXTS[ToolTipType]} />
      </View>
    </BackgroundImage>
  );
}

interface TipTextProps {
  bold?: string;
  text?: string;
  size?: number;
  /** For tips about what `GameAnnouncements` makes the screen reader say. */
  isSilent?: boolean;
}

/**
 * The bold part is nested in the outer `Text`, so both parts wrap together as one paragraph. A
 * silent tip gets no role, which keeps it from being announced as a status.
 */
function TipText({ bold, text, size = 11, isSilent = false }: TipTextProps) {
  return (
    <Text
      role={isSilent ? undefined : 'status'}
      fontType="secondary"
      fontSize={size}
      lineHeight={normalize(15)}
      color="dark"
      textAlign="center"
    >
      {bold && (
        <Text fontType="secondary" fontSize={size} weight="bold" color="dark">
          {bold}
        </Text>
      )}
      {text}
    </Text>
  );
}

/**
 * Shows the extra time left. For players at the top, the bubble is turned, so that its arrow points
 * up, and the text is turned back.
 */
function ExtraTimeTip({ quadrant }: { quadrant: QuadrantNumber }) {
  // A duration in milliseconds, while `endTs` is the moment of the end. It is divided by 1000 for
  // `CountDown`: 15000 gives 15, and a missing value or 0 gives 10.
  const extraTime = useAppSelector(({ gameTable }) => gameTable.turnInfo.extraTime);
  const endTs = useAppSelector(({ gameTable }) => extraTimeEndOf(gameTable));
  // The same style is set on the bubble and on its content. Two turns of 180 degrees add up to
  // 360, so the text stands upright. For the other quadrants the value is `false`, which style
  // arrays ignore.
  const turned = PositionUtil.isTopQuadrant(quadrant) && styles.turned;
  return (
    <BackgroundImage source={toolTipBackground.small} style={[styles.small, turned]}>
      <View style={[styles.content, { height: normalize(38) }, turned]}>
        <Text fontSize={12} lineHeight={normalize(16)} weight="bold" color={extra_time}>
          Extra Time!
        </Text>
        <View style={styles.remaining}>
          <Text fontSize={9} lineHeight={REMAINING_LINE_HEIGHT} color="dark">
            {DEFAULT.remaining}
          </Text>
          <CountDown
            type="S"
            countDownEndTs={endTs}
            countDownTime={(extraTime || DEFAULT_EXTRA_TIME_MS) / 1000}
            fontSize={9}
            color="dark"
            textStyle={{ lineHeight: REMAINING_LINE_HEIGHT }}
          />
        </View>
      </View>
    </BackgroundImage>
  );
}

/**
 * The bubbles are higher than the content placed in them, for example 48 against 36 for the
 * regular one. This keeps the text clear of the arrow at the lower edge. The layer lets touches
 * through to the board.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', zIndex: 15, pointerEvents: 'none' },
  centred: { alignSelf: 'center' },
  regular: { width: normalize(135), height: normalize(48) },
  large: { width: normalize(125), height: normalize(60) },
  small: { width: normalize(120), height: normalize(46) },
  content: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: normalize(6) },
  turned: { transform: [{ rotate: '180deg' }] },
  remaining: { flexDirection: 'row' },
});
