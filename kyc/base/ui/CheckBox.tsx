import { useEffect, useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import { Icon, type IconSize } from './Icon';

export interface CheckBoxProps {
  /**
   * Called with the state after the first render and after every change. Also called when another
   * function is passed, so pass the same one on every render.
   */
  onCheck: (isChecked: boolean) => void;
  /** Initial state. Later changes of this property have no effect. */
  defaultCheck?: boolean;
  /** Default "xxs". */
  variant?: IconSize;
  imageStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Label for screen readers: what the user agrees to. */
  accessibilityLabel?: string;
}

export function CheckBox({
  onCheck,
  defaultCheck = false,
  variant = 'xxs',
  imageStyle,
  containerStyle,
  accessibilityLabel,
}: CheckBoxProps) {
  const { icons } = useTheme();
  const [isChecked, setChecked] = useState(defaultCheck);
  useEffect(() => onCheck(isChecked), [isChecked, onCheck]);
  return (
    <Icon
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      hitSlopValue={12}
      imageStyle={imageStyle}
      onPress={() => setChecked(!isChecked)}
      src={isChecked ? icons.checked : icons.unchecked}
      style={[styles.box, containerStyle]}
      variant={variant}
    />
  );
}

const styles = StyleSheet.create({ box: { marginHorizontal: responsivePX(8) } });
