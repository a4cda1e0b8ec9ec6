/*
 * Turns the shared text input into a button: the input is read-only and ignores touches, so the
 * touchable around it gets the press and speaks for the whole field.
 */
import { HeaderTextInput, type HeaderTextInputProps } from '@kyc/engine/ui/HeaderTextInput';
import { TouchableOpacity, View } from 'react-native';

interface ChoiceFieldProps extends Omit<HeaderTextInputProps, 'editable'> {
  onPress: () => void;
}

/** Looks like a text field, but a press opens another control for selecting the value. */
export function ChoiceField({ onPress, ...field }: ChoiceFieldProps) {
  const { title, defaultValue, placeholder, errorText } = field;
  // An empty value falls back to the placeholder, and empty parts are dropped: "Born", "" and
  // "DD/MM" are read as "Born, DD/MM".
  const spokenParts = [title, defaultValue || placeholder, errorText];
  return (
    <TouchableOpacity
      accessibilityLabel={spokenParts.filter(Boolean).join(', ')}
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={onPress}
    >
      <View pointerEvents="none">
        <HeaderTextInput {...field} editable={false} />
      </View>
    </TouchableOpacity>
  );
}
