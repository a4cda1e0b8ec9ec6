/*
 * Shows a large spinner with a text under it, centred in its container; it keeps no state, and the
 * caller decides how long it is visible.
 */
import { normalize } from '@platform/core/screen';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

interface Props {
  message?: string;
  loaderColor?: string;
  customContainerStyle?: StyleProp<ViewStyle>;
  customLabelStyle?: StyleProp<TextStyle>;
}

/** Spinner with a text below it. */
export function InProgressComponent({
  message = 'Loading...',
  loaderColor = '#008080',
  customContainerStyle,
  customLabelStyle,
}: Props) {
  // The caller's container style comes last in the array, so it wins over the default where both
  // set the same property, for example `gap`.
  return (
    <View style={[styles.content, customContainerStyle]}>
      <ActivityIndicator color={loaderColor} size="large" />
      <VXText style={customLabelStyle} type={fontType.BC_12} weight={FONTS.medium}>
        {message}
      </VXText>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: normalize(10) },
});
