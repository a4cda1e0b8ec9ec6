import { useEffect, useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import { Icon, type IconSize } from './Icon';

export interface CheckBoxProps {
  /**
   * Told the state when the box first shows and after every change, and again when it is another
   * function than before: hand over the same one at every draw.
   */
  onCheck: (isChecked: boolean) => void;
  /** The state at first; later changes of it are not followed. */
  defaultCheck?: boolean;
  /** Default "xxs". */
  variant?: IconSize;
  imageStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** What is agreed to, for who can't see the text beside the box. */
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
