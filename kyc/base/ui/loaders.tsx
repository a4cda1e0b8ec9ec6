/*
 * Shows that something is loading, either with a modal over the whole screen or with a pulsing box
 * in place of the content. Neither keeps any state: they show for as long as the parent renders
 * them. Icon and box colour come from the theme.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import { BaseModal, type BaseModalProps } from './BaseModal';
import { LoopingAnimation } from './LoopingAnimation';
import { Text } from './Text';

export interface LoaderProps extends Omit<BaseModalProps, 'children'> {
  /** Default "Loading...". */
  title?: string;
}

/** Covers the whole screen for as long as it is rendered. */
export function Loader({ title = 'Loading...', style, ...frame }: LoaderProps) {
  // The caller's `frame` is spread after the defaults below, so it can replace them, even
  // `visible`. `style` is taken out first, so that it extends the centring and doesn't replace it.
  const { loader } = useTheme().icons;
  return (
    <BaseModal
      animationType="none"
      closeBtnSrc={null}
      type="fullscreen"
      visible
      {...frame}
      style={[styles.centred, style]}
    >
      <View accessibilityLabel={title} accessibilityRole="progressbar">
        <LoopingAnimation source={loader} style={styles.animation} />
      </View>
      <Text variant="h2Bold">{title}</Text>
    </BaseModal>
  );
}

/** Pulsing placeholder for content that is still loading. The caller sets the height. */
export function ShimmerBox({ style, ...rest }: ViewProps) {
  const { cardBackground } = useTheme().colors;
  return (
    <Animated.View
      {...rest}
      style={[styles.shimmer, PULSING, { backgroundColor: cardBackground }, style]}
    />
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', gap: responsivePX(8) },
  animation: { width: responsivePX(72), height: responsivePX(72) },
  shimmer: { width: '100%', borderRadius: responsivePX(8) },
});

/**
 * Opacity goes from 0.8 to 0.5 in one second and back in the next. Without `alternate` it would
 * jump back to 0.8 each time.
 */
const PULSING = {
  animationName: { from: { opacity: 0.8 }, to: { opacity: 0.5 } },
  animationDuration: 1000,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: 'linear',
} as const;
