import { END_GAME_POPUP, lobbyImages, type PictureSource } from '@app/assets/images';
import { DEFAULT } from '@app/config/texts';
import { announce } from '@device/screen/announce';
import { normalize } from '@platform/core/screen';
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '../Image';
import { Column, Row } from '../layout';
import { ModalView } from '../ModalView';
import { Text } from '../Text';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '../theme';
import { sheetEdge } from './sheetEdge';

interface Props {
  /** Called at a press outside the sheet. */
  onClose?: () => void;
  /** Tells screen readers what a press outside the sheet does. "Close" by default. */
  closeLabel?: string;
  isVisible?: boolean;
  imageSource?: PictureSource;
  title?: string;
  description?: string;
  showTip?: boolean;
  tipText?: string;
  columnHorizontalMargin?: number;
  children?: ReactNode;
}

/**
 * Makes the screen reader say the new text when an open dialog changes. When the dialog opens, the screen
 * reader moves into it and reads it anyway.
 */
function useSpokenChange(text: string): void {
  const previous = useRef('');
  useEffect(() => {
    if (text && previous.current && text !== previous.current) {
      announce(text);
    }
    previous.current = text;
  }, [text]);
}

/** Bottom sheet about a problem with the connection or a match. The buttons are its children. */
export function NetworkHandlingPopup({
  onClose,
  closeLabel,
  isVisible = true,
  imageSource = END_GAME_POPUP.logout,
  title = DEFAULT.wantToLeave,
  description = DEFAULT.opponentWillBeWinner,
  showTip = false,
  tipText = 'Your buy-in will be refunded',
  columnHorizontalMargin = 20,
  children,
}: Props) {
  useSpokenChange(
    isVisible ? [title, description, showTip && tipText].filter(Boolean).join(' ') : '',
  );
  return (
    <ModalView
      isVisible={isVisible}
      onBackdropPress={onClose}
      backdropLabel={closeLabel}
      containerStyle={styles.sheet}
    >
      <Column gravity="center" marginHorizontal={normalize(columnHorizontalMargin)}>
        <Image source={imageSource} width={normalize(70)} height={normalize(70)} />
        <Text
          fontSize={20}
          weight="semibold"
          textAlign="center"
          lineHeight={normalize(28)}
          style={styles.title}
        >
          {title}
        </Text>
        {description ? (
          <Text
            fontSize={14}
            textAlign="center"
            lineHeight={normalize(24)}
            color={COLORS.White5}
            style={styles.description}
          >
            {description}
          </Text>
        ) : null}
        {showTip && (
          <Row gap={normalize(10)} style={!description && styles.description}>
            <Image source={lobbyImages.popupTip} width={normalize(24)} height={normalize(24)} />
            <Text fontSize={14} lineHeight={normalize(24)}>
              {tipText}
            </Text>
          </Row>
        )}
      </Column>
      {children}
    </ModalView>
  );
}

const styles = StyleSheet.create({
  sheet: {
    ...sheetEdge,
    backgroundColor: DEFAULT_GAME_TABLE_THEME.bottomUpModal.bg,
    padding: normalize(24),
  },
  title: { marginTop: normalize(24) },
  description: { marginTop: normalize(8), marginBottom: normalize(10) },
});
