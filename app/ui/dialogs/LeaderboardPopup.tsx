/*
 * Lays out a message in a white bottom sheet: picture, title and optional description are centred
 * in a column, and the caller's children follow below it. The sheet doesn't close itself. The
 * close button and the backdrop just call the handlers they are given, and the caller has to stop
 * rendering the sheet.
 */
import type { PictureSource } from '@app/assets/images';
import { useBack } from '@device/screen/useBack';
import { normalize } from '@platform/core/screen';
import { noop } from '@platform/core/store';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Image } from '../Image';
import { Column } from '../layout';
import { ModalView } from '../ModalView';
import { Text } from '../Text';
import { COLORS } from '../theme';
import { SheetClose } from './SheetClose';

interface Props {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * An empty string counts as no description, so it leaves no blank line.
   */
  description?: string;
  descStyle?: StyleProp<TextStyle>;
  imageSource?: PictureSource;
  /**
   * Applies to `imageSource` only. It is black unless set, so a picture is tinted even if the
   * caller doesn't ask for it.
   */
  imageTint?: string;
  /** View that is shown instead of the image. */
  imageView?: ReactNode;
  /**
   * Changes the colour of the texts, not of the sheet. A dark background has to come from
   * `containerStyle`.
   */
  isDarkTheme?: boolean;
  showCloseBtn?: boolean;
  /**
   * Has an effect only together with `showCloseBtn`.
   */
  onCloseBtnClick?: () => void;
  handleBackdropPress?: () => void;
  /**
   * Ignores the back button. Set this to false in lobby dialogs, for which `LobbyDialogHost`
   * handles the back button.
   */
  blockHardwareBack?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * In design units, because it is scaled below. Don't pass a value that is already normalized.
   */
  columnHorizontalMargin?: number;
  children?: ReactNode;
}

/** Bottom sheet with an image, a title and a description. The buttons are its children. */
export function LeaderboardPopup({
  title,
  titleStyle,
  description,
  descStyle,
  imageSource,
  imageTint = COLORS.Black,
  imageView,
  isDarkTheme = false,
  showCloseBtn = false,
  onCloseBtnClick,
  handleBackdropPress,
  blockHardwareBack = true,
  containerStyle,
  columnHorizontalMargin = 0,
  children,
}: Props) {
  // The empty handler is what makes the button do nothing. React needs the hook to be called on
  // each render, so the flag is an argument instead of a condition around the call.
  useBack(noop, blockHardwareBack);

  return (
    <ModalView
      onBackdropPress={handleBackdropPress}
      containerStyle={[styles.sheet, containerStyle]}
    >
      {showCloseBtn && <SheetClose onPress={onCloseBtnClick} />}
      <Column gravity="center" marginHorizontal={normalize(columnHorizontalMargin)}>
        {imageView ?? (
          <Image
            source={imageSource}
            tintColor={imageTint}
            width={normalize(45)}
            height={normalize(45)}
          />
        )}
        <Text
          fontSize={24}
          weight="semibold"
          textAlign="center"
          color={isDarkTheme ? COLORS.White : COLORS.Black}
          style={[styles.title, titleStyle]}
        >
          {title}
        </Text>
        {description ? (
          <Text
            fontSize={14}
            textAlign="center"
            lineHeight={normalize(24)}
            color={isDarkTheme ? COLORS.White : COLORS.Black5}
            style={descStyle}
          >
            {description}
          </Text>
        ) : null}
      </Column>
      {children}
    </ModalView>
  );
}

/**
 * The sheet has a padding of 24 and the title a margin of -12, which leaves 12 design units on
 * each side if the column has no margin.
 */
const styles = StyleSheet.create({
  sheet: {
    padding: normalize(24),
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    backgroundColor: COLORS.White,
  },
  // Long titles need some of the sheet's padding.
  title: {
    marginTop: normalize(24),
    marginBottom: normalize(5),
    marginHorizontal: -normalize(12),
  },
});
