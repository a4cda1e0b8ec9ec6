/*
 * Draws a titled panel at the right edge of the screen, over a backdrop, around whatever content
 * the caller passes as `children`. The backdrop and the cross both go through `closeBy`, which
 * writes a log entry and then calls `onClose`. The arrival of the game's result calls `onClose`
 * directly, without that entry. The panel keeps no open or closed state, so it disappears when the
 * caller stops rendering it.
 */
import { GAME_TABLE_SETTING } from '@app/assets/images';
import { SETTINGS_HEADER_TEXT } from '@app/config/texts';
import { Logger } from '@app/connection/battleLog';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS, DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { Backdrop } from '@device/dialogs/Backdrop';
import { useDialogFocus } from '@device/dialogs/DialogBackground';
import { normalize } from '@platform/core/screen';
import { PopupWrap } from '@platform/ui/popups';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LOGS_TYPE, type SETTINGS_COMPONENETS } from '../vocabulary';
import { useCloseAtEnd } from './useCloseAtEnd';

interface Props {
  /**
   * Selects the header text and also ends the log entry, so one key identifies the page in both
   * places.
   */
  type: keyof typeof SETTINGS_COMPONENETS;
  /**
   * Pass a stable function. `useCloseAtEnd` has it among its effect's dependencies and would call
   * a changed one again if the panel were still mounted after the result.
   */
  onClose: () => void;
  /**
   * Applied last, so it overrides the panel's own values, for example a page width in place of
   * `normalize(200)`.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Panel below the table's top row. A touch outside closes it and doesn't reach the board. */
export function SettingsModal({ type, onClose, style, children }: Props) {
  // The inset is added to the fixed offset, so the panel also clears a notch or status bar.
  const { top } = useSafeAreaInsets();
  useCloseAtEnd(onClose);
  const closeBy = (...parts: string[]) => {
    Logger.write(LOGS_TYPE.GT_SETTINGS, ...parts, type);
    onClose();
  };
  return (
    <PopupWrap>
      <View ref={useDialogFocus()} role="dialog" style={styles.layer}>
        <Backdrop label="Close settings" onPress={() => closeBy('CLOSING')} />
        <View style={[styles.panel, { marginTop: top + normalize(56) }, style]}>
          <View style={styles.header}>
            <Text fontSize={16} weight="semibold">
              {SETTINGS_HEADER_TEXT[type]}
            </Text>
            <TouchableView
              accessibilityLabel="Close"
              hitSlop={normalize(10)}
              onPress={() => closeBy('CLOSING GAME TABLE SETTINGS :')}
            >
              <Image
                source={GAME_TABLE_SETTING.CLOSE}
                width={normalize(24)}
                height={normalize(24)}
              />
            </TouchableView>
          </View>
          {children}
        </View>
      </View>
    </PopupWrap>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'flex-end' },
  panel: {
    width: normalize(200),
    marginRight: normalize(16),
    paddingHorizontal: normalize(16),
    paddingBottom: normalize(8),
    borderRadius: normalize(10),
    borderWidth: 1,
    borderColor: COLORS.purple7,
    backgroundColor: DEFAULT_LOBBY_THEME.gameTable.background,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: normalize(52),
    paddingTop: normalize(8),
  },
});
