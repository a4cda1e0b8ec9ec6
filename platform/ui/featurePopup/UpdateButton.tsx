/*
 * Adapts `GradientButtonWithLoader` to the update dialogs by fixing its colours for the disabled
 * state.
 */
import { normalize } from '@platform/core/screen';
import type { StyleProp, ViewStyle } from 'react-native';
import { GradientButtonWithLoader } from '../buttons';

interface Props {
  label: string;
  /**
   * Size before scaling; a value that has already been through `normalize` would be scaled twice.
   */
  fontSize: number;
  disabled?: boolean;
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
}

/** Button that starts an update, for white backgrounds. */
export function UpdateButton({ label, fontSize, disabled, onPress, style }: Props) {
  // Shared by the normal and the disabled label, so both get the same size.
  const size = { fontSize: normalize(fontSize) };
  // Two equal colours turn the gradient into a plain grey.
  return (
    <GradientButtonWithLoader
      buttonLabel={label}
      customButtonContainerStyle={style}
      customDisabledLabelStyle={[size, { color: '#FFFFFF' }]}
      customLabelStyle={size}
      disableGradientArray={['#C0C9DB', '#C0C9DB']}
      disabled={disabled}
      onButtonPress={onPress}
    />
  );
}
