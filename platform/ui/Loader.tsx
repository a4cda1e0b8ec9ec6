/*
 * Lays an optional text and a loading animation, centred, over the parent's whole area, or renders
 * nothing while `isLoading` is false. It has no timer or state, so it stays until the caller
 * changes the flag.
 */
import { normalize } from '@platform/core/screen';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LoadingMarks } from './LoadingMarks';
import { FONTS } from './theme';
import { Text } from './VXText';

interface LoaderProps {
  isLoading: boolean;
  /** Replaces the default style, a half-transparent black background. */
  customStyle?: StyleProp<ViewStyle>;
  /**
   * Merged over the default size of the animation, unlike `customStyle`, which replaces its
   * default.
   */
  customLoaderStyle?: StyleProp<ViewStyle>;
  text?: string;
}

/** Covers its parent with a loading animation while `isLoading` is true. */
export function Loader({
  isLoading,
  customStyle = styles.veil,
  customLoaderStyle,
  text,
}: LoaderProps) {
  if (!isLoading) {
    return null;
  }
  return (
    <View style={[styles.cover, customStyle]}>
      {text ? <Text style={styles.text}>{text}</Text> : null}
      <LoadingMarks style={[styles.indicator, customLoaderStyle]} />
    </View>
  );
}

/**
 * `cover` applies even with a `customStyle`, so a caller who changes the background keeps the
 * position and centring.
 */
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 100,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(16),
  },
  veil: { backgroundColor: 'rgba(0,0,0,0.5)' },
  text: { fontFamily: FONTS.semiBold, fontSize: normalize(16), color: '#FFFFFF' },
  indicator: { width: normalize(60), height: normalize(60) },
});
