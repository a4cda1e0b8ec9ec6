/*
 * Draws a gradient with a loading text and marks over its whole parent; it has no props or state,
 * so mounting and unmounting it is what shows and hides it.
 */
import { normalize } from '@platform/core/screen';
import { LoadingMarks } from '@platform/ui/LoadingMarks';
import { FONTS, GRADIENTS } from '@platform/ui/theme';
import { VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/**
 * Covers the screen during a location check, where nothing else may be visible before its result.
 */
export function VerificationLoader() {
  return (
    <LinearGradient colors={GRADIENTS.loginScreenBg} style={styles.cover}>
      <VXText weight={FONTS.medium}>Loading...</VXText>
      <LoadingMarks style={styles.indicator} />
    </LinearGradient>
  );
}

/**
 * `flex-end` moves the text and the marks to the bottom, and the padding keeps them off the edge.
 */
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: normalize(40),
  },
  indicator: { width: normalize(60), height: normalize(60) },
});
