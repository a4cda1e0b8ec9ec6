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
  /** Shows an upward arrow instead of the button, because the card is open. */
  expand?: boolean;
  /** Default "s". */
  arrowIconVariant?: IconSize;
  hideButton?: boolean;
  /** Default "secondaryButton". "tertiaryButton" is plain text without a frame. */
  buttonVariant?: ButtonVariant;
  /** Default "Add". */
  buttonTitle?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonDisabled?: boolean;
  handleOnButtonPress?: () => void;
}

interface CardActionStyles {
  /** Applies only to the plain text of a "tertiaryButton". */
  titleStyle?: StyleProp<TextStyle>;
  /** Replaces the theme's upward arrow. */
  upArrow?: ImageSourcePropType;
  ButtonComponent?: ComponentType<ButtonProps>;
}

/** The button or arrow at the right end of a card's first row. */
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
}: CardActionProps & CardActionStyles) {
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
  // The padding enlarges the touch area. The negative margin keeps the text aligned with the card's
  // content.
  textButton: { marginRight: -8, padding: 8 },
  buttonText: { textAlign: 'right' },
});
