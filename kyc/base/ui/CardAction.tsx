import type { ComponentType } from 'react';
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import { Button, type ButtonProps, type ButtonVariant } from './Button';
import { Icon, type IconSize } from './Icon';
import { Text } from './Text';

export interface CardActionProps {
  /** Ends the row with an arrow that points up, in place of the button. */
  expand?: boolean;
  /** Default "s". */
  arrowIconVariant?: IconSize;
  hideButton?: boolean;
  /** Default "secondaryButton"; "tertiaryButton" is a plain text. */
  buttonVariant?: ButtonVariant;
  /** Default "Add". */
  buttonTitle?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonDisabled?: boolean;
  handleOnButtonPress?: () => void;
}

interface Looks {
  /** Of the plain text. */
  titleStyle?: StyleProp<TextStyle>;
  /** An arrow that points up; default that of the theme. */
  upArrow?: ImageSourcePropType;
  ButtonComponent?: ComponentType<ButtonProps>;
}

/** The one thing to do with a card, at the end of its head. */
export function CardAction({
  expand,
  arrowIconVariant = 's',
  hideButton,
  buttonVariant = 'secondaryButton',
  buttonTitle = 'Add',
  buttonStyle,
  buttonDisabled = false,
  handleOnButtonPress,
  titleStyle,
  upArrow,
  ButtonComponent = Button,
}: CardActionProps & Looks) {
  const { icons } = useTheme();
  if (expand) {
    return upArrow ? (
      <Icon src={upArrow} variant={arrowIconVariant} />
    ) : (
      <Icon imageStyle={styles.upsideDown} src={icons.downArrow} variant={arrowIconVariant} />
    );
  }
  if (hideButton) {
    return null;
  }
  return buttonVariant === 'tertiaryButton' ? (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={buttonDisabled}
      onPress={handleOnButtonPress}
      style={[styles.textButton, buttonStyle]}
    >
      <Text color="primary" style={[styles.buttonText, titleStyle]} variant="h4Bold">
        {buttonTitle}
      </Text>
    </TouchableOpacity>
  ) : (
    <ButtonComponent
      buttonStyle={[styles.button, buttonStyle]}
      buttonVariant={buttonVariant}
      disabled={buttonDisabled}
      onPress={handleOnButtonPress}
      title={buttonTitle}
      titleVariant="h4Bold"
    />
  );
}

const styles = StyleSheet.create({
  upsideDown: { transform: [{ rotate: '180deg' }] },
  button: { minWidth: responsivePX(92), height: 32, minHeight: 32, paddingVertical: 0 },
  // Easy to touch, and its text still ends where the card's content does.
  textButton: { marginRight: -8, padding: 8 },
  buttonText: { textAlign: 'right' },
});
