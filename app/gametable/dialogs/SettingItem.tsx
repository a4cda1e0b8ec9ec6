/*
 * Draws a settings row that reacts to a press as a whole: an icon, a title and something at the
 * right end. The title is looked up by `ItemType` and also serves as the label for screen readers,
 * so the two can't differ. The row keeps no state: a caller that wants a switch passes the current
 * value and changes it in `onPress`.
 */
import { lobbyImages } from '@app/assets/images';
import type { NativeImageSource } from '@app/assets/nativeImages';
import { SETTINGS_HEADER_TEXT } from '@app/config/texts';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { SETTINGS_COMPONENETS } from '../vocabulary';

interface Props {
  ImageSource: NativeImageSource;
  /**
   * Also the key of the title, so a new kind of row needs an entry in `SETTINGS_HEADER_TEXT` as
   * well.
   */
  ItemType: keyof typeof SETTINGS_COMPONENETS;
  /** For screen readers, makes the row a switch with this state. `children` show the state. */
  isOn?: boolean;
  onPress: () => void;
  /** Shown at the right end instead of the arrow. */
  children?: ReactNode;
}

/** One row of the table's settings. */
export function SettingItem({ ImageSource, ItemType, isOn, onPress, children }: Props) {
  const title = SETTINGS_HEADER_TEXT[ItemType];
  // `isOn` is compared with undefined because false is a valid state: a switch that is off must
  // still be announced as a switch. Likewise `??` shows the arrow only for null or undefined
  // `children`.
  return (
    <TouchableView
      accessibilityLabel={title}
      accessibilityRole={isOn === undefined ? 'button' : 'switch'}
      aria-checked={isOn}
      onPress={onPress}
      style={styles.row}
    >
      <Image source={ImageSource} width={normalize(20)} height={normalize(20)} />
      <Text fontSize={14} flex={1} numberOfLines={1}>
        {title}
      </Text>
      {children ?? (
        <Image
          source={lobbyImages.rightArrowProfile}
          width={normalize(12)}
          height={normalize(12)}
          style={styles.arrow}
        />
      )}
    </TouchableView>
  );
}

/**
 * Each row draws its own top border, so stacked rows are divided by lines and the first has one
 * above it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(10),
    height: normalize(44),
    borderTopWidth: 1,
    borderColor: COLORS.White1,
  },
  arrow: { opacity: 0.6 },
});
