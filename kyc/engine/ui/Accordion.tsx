import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import type { TextVariant } from '@kyc/base/theme/theme';
import { CardAction, type CardActionProps } from '@kyc/base/ui/CardAction';
import { CardFrame, CardHead } from '@kyc/base/ui/CardHead';
import { Icon, type IconSize } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useKycState } from '../kycState';
import { CustomButtonComponent } from './CustomButtonComponent';
import { useConfiguredStyles } from './useConfiguredStyles';

export interface AccordionProps extends CardActionProps {
  title?: string;
  /** Default "h2Bold". */
  titleTextVariant?: TextVariant;
  /** Shown right after the title. */
  tagComponent?: ReactNode;
  /** Shown below the title. */
  infoText?: string;
  /** Default "h5Regular". */
  infoTextVariant?: TextVariant;
  /** URL of the icon. The default is the landing screen's gallery icon. */
  iconUri?: string;
  /** Default "s". */
  galleryIconVariant?: IconSize;
  /** Called for a press on the row outside the button. */
  handleOnPress?: () => void;
  error?: boolean;
  /** Text in a separate band below the row. */
  disclaimerText?: string;
  disclaimerUri?: string;
  externalComponentTop?: ReactNode;
  showExternalComponent?: boolean;
  /** Shown at the bottom of the card if `showExternalComponent` is true. */
  externalComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /** Applies to the row with the title. */
  mainContainerStyle?: StyleProp<ViewStyle>;
}

/** The card of a document, on the landing screen and on the upload screen. */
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
  const { tertiaryButton } = useConfiguredStyles();
  const configuredIcons = useKycState().configurations.landing?.main_screen?.icons;
  const iconUrl = iconUri || configuredIcons?.gallery;
  return (
    <CardFrame hasError={error} style={containerStyle}>
      {externalComponentTop}
      <CardHead
        hasButton={!trailing.expand && !trailing.hideButton}
        icon={iconUrl ? { uri: iconUrl } : icons.gallery}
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
        <CardAction
          {...trailing}
          ButtonComponent={CustomButtonComponent}
          titleStyle={tertiaryButton?.titleStyle}
          upArrow={configuredIcons && { uri: configuredIcons.upArrow }}
        />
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
});
