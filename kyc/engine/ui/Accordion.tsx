import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import type { TextVariant } from '@kyc/base/theme/theme';
import type { ButtonVariant } from '@kyc/base/ui/Button';
import { CardFrame, CardHead } from '@kyc/base/ui/CardHead';
import { Icon, type IconSize } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { CustomButtonComponent } from './CustomButtonComponent';
import { configuredLooks } from './configuredLooks';

export interface AccordionProps {
  title?: string;
  /** Default "h2Bold". */
  titleTextVariant?: TextVariant;
  /** Right after the title. */
  tagComponent?: ReactNode;
  /** Under the title. */
  infoText?: string;
  /** Default "h5Regular". */
  infoTextVariant?: TextVariant;
  /** Address of the leading picture. */
  iconUri?: string;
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
  /** Makes the whole row deaf to presses. */
  buttonDisabled?: boolean;
  handleOnButtonPress?: () => void;
  /** Anywhere else on the row. */
  handleOnPress?: () => void;
  error?: boolean;
  /** A line in a band of its own, under the row. */
  disclaimerText?: string;
  disclaimerUri?: string;
  externalComponentTop?: ReactNode;
  showExternalComponent?: boolean;
  /** At the bottom of the card. */
  externalComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the row. */
  mainContainerStyle?: StyleProp<ViewStyle>;
}

/** The card of one document on the landing screen. */
export function Accordion({
  title,
  titleTextVariant,
  tagComponent,
  infoText,
  infoTextVariant = 'h5Regular',
  iconUri,
  galleryIconVariant,
  error,
  disclaimerText,
  disclaimerUri,
  externalComponentTop,
  showExternalComponent,
  externalComponent,
  containerStyle,
  mainContainerStyle,
  handleOnPress,
  ...trailing
}: AccordionProps) {
  const { icons } = useTheme();
  return (
    <CardFrame hasError={error} style={containerStyle}>
      {externalComponentTop}
      <CardHead
        hasButton={!trailing.expand && !trailing.hideButton}
        icon={iconUri ? { uri: iconUri } : icons.gallery}
        iconSize={galleryIconVariant}
        info={infoText}
        infoColor="secondaryText"
        infoVariant={infoTextVariant}
        onPress={trailing.buttonDisabled ? undefined : handleOnPress}
        style={mainContainerStyle}
        tag={tagComponent}
        title={title}
        titleVariant={titleTextVariant}
      >
        <TrailingItem {...trailing} />
      </CardHead>
      {disclaimerText ? (
        <View style={styles.disclaimer}>
          {disclaimerUri ? <Icon src={{ uri: disclaimerUri }} variant="xxxs" /> : null}
          <Text style={styles.disclaimerText} variant="h5Regular">
            {disclaimerText}
          </Text>
        </View>
      ) : null}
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
  | 'buttonDisabled'
  | 'handleOnButtonPress'
>;

function TrailingItem({
  expand,
  arrowIconVariant = 's',
  hideButton,
  buttonVariant = 'secondaryButton',
  buttonTitle = 'Add',
  buttonStyle,
  buttonDisabled = false,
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
      disabled={buttonDisabled}
      onPress={handleOnButtonPress}
      style={[styles.textButton, buttonStyle]}
    >
      <Text
        color="primary"
        style={[styles.buttonText, configuredLooks().tertiaryButton?.titleStyle]}
        variant="h4Bold"
      >
        {buttonTitle}
      </Text>
    </TouchableOpacity>
  ) : (
    <CustomButtonComponent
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
  disclaimer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(8),
    marginTop: responsivePX(4),
    borderRadius: responsivePX(8),
    padding: responsivePX(8),
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
  disclaimerText: { flex: 1 },
  upsideDown: { transform: [{ rotate: '180deg' }] },
  button: { minWidth: responsivePX(92), height: 32, minHeight: 32, paddingVertical: 0 },
  // Easy to touch, and its text still ends where the card's content does.
  textButton: { marginRight: -8, padding: 8 },
  buttonText: { textAlign: 'right' },
});
