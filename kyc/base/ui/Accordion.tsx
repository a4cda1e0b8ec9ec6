import type { ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/context';
import type { TextVariant } from '../theme/theme';
import { CardAction, type CardActionProps } from './CardAction';
import { CardFrame, CardHead } from './CardHead';
import type { IconSize } from './Icon';

export interface AccordionProps extends CardActionProps {
  /** Default "Bank Account". */
  title?: string;
  /** Default "h2Bold". */
  titleTextVariant?: TextVariant;
  /** Shown below the title. */
  infoText?: string;
  /** Default "h4Regular". */
  infoTextVariant?: TextVariant;
  iconUri?: ImageSourcePropType;
  /** Default "s". */
  galleryIconVariant?: IconSize;
  /** Called for a press on the row outside the button. */
  handleOnPress?: () => void;
  error?: boolean;
  showExternalComponent?: boolean;
  /** Shown below the row if `showExternalComponent` is true. */
  externalComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * A card with a title and one action. The landing screen uses the engine's Accordion instead, which
 * has more options.
 */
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
        <CardAction {...trailing} />
      </CardHead>
      {showExternalComponent && externalComponent}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  row: { height: 44 },
});
