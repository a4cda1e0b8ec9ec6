/*
 * Draws the two-part button of an instant contest, with the label above and a strip with the
 * request state along the bottom edge. It holds no state: the caller decides about searching,
 * loading and disabling, and gets the presses back through `onPress`.
 */
import { lobbyImages } from '@app/assets/images';
import { Button } from '@app/ui/Button';
import type { ButtonType } from '@app/ui/buttonColors';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { type Insets, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { battleCardStyles } from '../cards/battleCardStyles';

interface Props {
  label: string;
  fontSize: number;
  /**
   * While a match is requested, green and a fixed text colour replace these. The loader keeps
   * `textColor` even then.
   */
  appearance: { type: ButtonType; textColor: string };
  /** True if the player is already searching for an opponent in this contest. */
  isRequested?: boolean;
  /**
   * Also draws the button at half opacity.
   */
  isDisabled?: boolean;
  isLoading?: boolean;
  onPress: () => void;
  /**
   * Applied last, so it can override the size and the opacity.
   */
  style?: StyleProp<ViewStyle>;
  hitSlop?: Insets;
}

/**
 * Button of an instant contest: the price, and below it whether a match can be or has been
 * requested.
 */
export function InstantButtonContent({
  label,
  fontSize,
  appearance,
  isRequested = false,
  isDisabled = false,
  isLoading,
  onPress,
  style,
  hitSlop,
}: Props) {
  // Serves as the visible text and as the start of the accessibility label, so a screen reader
  // announces the request state before the price. A requested match changes the look but doesn't
  // disable the button; a press still reaches `onPress`.
  const strip = isRequested ? 'Instant Match Requested' : 'Request Instant Match';
  return (
    <Button
      type={isRequested ? 'GREEN' : appearance.type}
      disabled={isDisabled}
      isLoading={isLoading}
      loaderColor={appearance.textColor}
      onPress={onPress}
      hitSlop={hitSlop}
      height={normalize(47)}
      borderRadius={normalize(6)}
      accessibilityLabel={`${strip}, ${label}`}
      style={[battleCardStyles.instantButton, { opacity: isDisabled ? 0.5 : 1 }, style]}
    >
      <Text
        fontSize={fontSize}
        weight="semibold"
        color={isRequested ? COLORS.White5 : appearance.textColor}
        style={styles.label}
      >
        {label}
      </Text>
      <View style={styles.strip}>
        <Text fontSize={9} weight="bold" color={COLORS.Night100} letterSpacing={-0.4}>
          {strip}
        </Text>
        {isRequested && (
          <Image source={lobbyImages.sortSelected} width={normalize(8)} height={normalize(8)} />
        )}
      </View>
    </Button>
  );
}

/**
 * The strip lies over the button's lower edge and takes no space in the layout. The label's bottom
 * margin equals the strip's height of 16, which leaves the label the upper 31 of the 47; change
 * both together, or they overlap.
 */
const styles = StyleSheet.create({
  label: { marginBottom: normalize(16) },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: normalize(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(3),
    // Separates the strip from the button if both are yellow.
    borderTopWidth: 1,
    borderColor: COLORS.Black2,
    backgroundColor: COLORS.Yellow2,
  },
});
