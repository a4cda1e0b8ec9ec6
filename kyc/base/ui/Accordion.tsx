import type { ReactNode } from 'react';
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import type { TextVariant } from '../theme/theme';
import { Button, type ButtonVariant } from './Button';
import { CardFrame, CardHead } from './CardHead';
import { Icon, type IconSize } from './Icon';
import { Text } from './Text';

export interface AccordionProps {
  /** Default "Bank Account". */
  title?: string;
  /** Default "h2Bold". */
  titleTextVariant?: TextVariant;
  /** Under the title. */
  infoText?: string;
  /** Default "h4Regular". */
  infoTextVariant?: TextVariant;
  iconUri?: ImageSourcePropType;
  /** Default "s". */
  galleryIconVariant?: IconSize;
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
  handleOnButtonPress?: () => void;
  /** Anywhere else on the row. */
  handleOnPress?: () => void;
  error?: boolean;
  showExternalComponent?: boolean;
  /** Under the row. */
  externalComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A card whose head says what it is about and offers one thing to do. */
export function Accordion({
  title = 'Bank Account',
  titleTextVariant,
  infoText,
  infoTextVariant = 'h4Regular',
  iconUri,
  galleryIconVariant,
  error,
  showExternalComponent,
  externalComponent,
  handleOnPress,
  containerStyle,
  ...trailing
}: AccordionProps) {
  const { icons } = useTheme();
  return (
    <CardFrame hasError={error} style={containerStyle}>
      <CardHead
        hasButton={!trailing.expand && !trailing.hideButton}
        icon={iconUri ?? icons.gallery}
        iconSize={galleryIconVariant}
        info={infoText}
        infoColor="tertiaryText"
        infoVariant={infoTextVariant}
        onPress={handleOnPress}
        style={styles.row}
        title={title}
        titleVariant={titleTextVariant}
      >
        <TrailingItem {...trailing} />
      </CardHead>
      {showExternalComponent && externalComponent}
    </CardFrame>
  );
}

type TrailingItemProps = Pick<
  AccordionProps,
  | 'expand'
  | 'arrowIconVariant'
  | 'hideButton'
  | 'buttonVariant'
  | 'buttonTitle'
  | 'buttonStyle'
  | 'handleOnButtonPress'
>;

function TrailingItem({
  expand,
  arrowIconVariant = 's',
  hideButton,
  buttonVariant = 'secondaryButton',
  buttonTitle = 'Add',
  buttonStyle = styles.button,
  handleOnButtonPress,
}: TrailingItemProps) {
  const { icons } = useTheme();
  if (expand) {
    return <Icon imageStyle={styles.upsideDown} src={icons.downArrow} variant={arrowIconVariant} />;
  }
  if (hideButton) {
    return null;
  }
  return buttonVariant === 'tertiaryButton' ? (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={handleOnButtonPress}
      style={[styles.textButton, buttonStyle]}
    >
      <Text color="primary" style={styles.buttonText} variant="h4Bold">
        {buttonTitle}
      </Text>
    </TouchableOpacity>
  ) : (
    <Button
      buttonStyle={[styles.lowButton, buttonStyle]}
      buttonVariant={buttonVariant}
      onPress={handleOnButtonPress}
      title={buttonTitle}
      titleVariant="h4Bold"
    />
  );
}

const styles = StyleSheet.create({
  row: { height: 44 },
  upsideDown: { transform: [{ rotate: '180deg' }] },
  button: { width: responsivePX(92) },
  lowButton: { minHeight: 32 },
  textButton: { paddingHorizontal: 8 },
  buttonText: { textAlign: 'right' },
});
