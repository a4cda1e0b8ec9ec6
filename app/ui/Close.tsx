/*
 * Draws a close button that can stay blocked while a countdown runs. The hook keeps the count in
 * state and returns undefined whenever no countdown is running. That one value decides the label,
 * whether presses are blocked, and whether the ring or the close image is drawn. Each second the
 * hook sets a new count, which renders the button again and so shortens the ring.
 */
import { lobbyImages } from '@app/assets/images';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Image } from './Image';
import { Text } from './Text';
import { TouchableView, type TouchableViewProps } from './TouchableView';
import { COLORS, DEFAULT_LOBBY_THEME } from './theme';

const ONE_SECOND_MS = 1000;
const SIZE = 36;
/**
 * The stroke lies half on each side of the radius, so the ring reaches 17 + 2 / 2 = 18, exactly
 * half of SIZE. A larger radius or stroke would be cut off by the edge of the drawing.
 */
const RADIUS = 17;
const STROKE = 2;
const LENGTH = 2 * Math.PI * RADIUS;

interface CloseProps extends Omit<TouchableViewProps, 'style'> {
  isAbsolute?: boolean;
  isLeft?: boolean;
  absolutePosition?: StyleProp<ViewStyle>;
  /** Number from which the button counts down to 0, in seconds. Then it can be pressed. */
  cancellationDelay?: number;
  /** Text below the button during the countdown. */
  cancelText?: string;
}

export function Close({
  isAbsolute = true,
  isLeft = false,
  absolutePosition,
  cancellationDelay,
  cancelText,
  disabled,
  accessibilityLabel: label = 'Close',
  ...rest
}: CloseProps) {
  const wait = useCancellationWait(cancellationDelay);
  // In the flow there is no side to choose, so `isLeft` has an effect only together with
  // `isAbsolute`.
  const side = isAbsolute && isLeft ? 'left' : 'right';
  const position = isAbsolute
    ? [styles.absolute, { [side]: normalize(16) }, absolutePosition]
    : styles.inFlow;
  // `rest` comes first, so it can't replace the label, the blocked state or the style set here.
  // Only the caller's `disabled` dims the button; a countdown blocks it at full opacity.
  return (
    <TouchableView
      {...rest}
      accessibilityLabel={wait ? `${label}, ${cancelText ?? ''} ${wait.count}` : label}
      disabled={disabled || wait !== undefined}
      style={[styles.button, position, disabled && styles.disabled]}
    >
      {wait ? (
        <>
          <CountRing {...wait} />
          <View style={styles.cancelText}>
            <Text fontSize={10} lineHeight={normalize(12)} textAlign="center">
              {cancelText}
            </Text>
          </View>
        </>
      ) : (
        <Image source={lobbyImages.close} width={normalize(SIZE)} aspectRatio={1} />
      )}
    </TouchableView>
  );
}

interface Wait {
  count: number;
  total: number;
}

/**
 * Counts down from the first delay that it gets, and ignores later ones. Returns undefined
 * before and after the countdown.
 */
function useCancellationWait(cancellationDelay?: number): Wait | undefined {
  const [wait, setWait] = useState<Wait>();
  useEffect(() => {
    if (cancellationDelay) {
      // A finished countdown stays in the state with count -1, so `??` keeps it too and a later
      // delay can't start a new one.
      setWait((current) => current ?? { count: cancellationDelay, total: cancellationDelay });
    }
  }, [cancellationDelay]);
  useEffect(() => {
    // 0 still gets a timer, so it is shown for a second as well: a delay of 3 shows 3, 2, 1, 0 and
    // ends at -1, after about four seconds.
    if (wait && wait.count >= 0) {
      const timer = setTimeout(() => setWait({ ...wait, count: wait.count - 1 }), ONE_SECOND_MS);
      return () => clearTimeout(timer);
    }
  }, [wait]);
  return wait && wait.count >= 0 ? wait : undefined;
}

function CountRing({ count, total }: Wait) {
  // These are units of the `viewBox`, so they aren't normalized; the outer size of the Svg scales
  // them. The white circle is one dash as long as the circumference, pushed back by the elapsed
  // share: with 3 of 5 left, the offset is 0.4 * LENGTH and 3/5 of the ring stays visible. The
  // rotation makes it start at the top.
  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: STROKE };
  return (
    <>
      <Svg width={normalize(SIZE)} height={normalize(SIZE)} viewBox={`0 0 ${SIZE} ${SIZE}`}>
        <Circle
          {...ring}
          fill={DEFAULT_LOBBY_THEME.lobby.match_making.background}
          stroke={COLORS.White2}
        />
        <Circle
          {...ring}
          fill="none"
          stroke={COLORS.White}
          strokeDasharray={[LENGTH, LENGTH]}
          strokeDashoffset={LENGTH * (1 - count / total)}
          transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
        />
      </Svg>
      <View style={styles.count}>
        <Text fontSize={14} fontType="primary" textAlign="center">
          {count}
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: normalize(SIZE), height: normalize(SIZE) },
  absolute: { position: 'absolute', top: normalize(16), zIndex: 1 },
  inFlow: { margin: normalize(16) },
  disabled: { opacity: 0.4 },
  count: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  cancelText: {
    position: 'absolute',
    top: normalize(SIZE + 1),
    left: -normalize(16),
    right: -normalize(16),
  },
});
