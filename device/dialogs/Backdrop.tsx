import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface Props {
  /** Closes the dialog. Without it, the area only keeps touches from what the dialog covers. */
  onPress?: () => void;
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** Area beside a dialog. */
export function Backdrop({ onPress, label = 'Close', style = StyleSheet.absoluteFill }: Props) {
  return onPress ? (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={onPress}
      style={style}
    />
  ) : (
    <Pressable accessible={false} style={style} tabIndex={-1} />
  );
}
