/*
 * Offers three orders for the cash games and hands the choice back through `sortState`. The dialog
 * stores nothing itself: it marks the row that equals `currentSort`, and rows, cross and backdrop
 * all go through `choose`, which reports a value and then closes.
 */
import { lobbyImages } from '@app/assets/images';
import { CASH_GAME_SORT_STATE } from '@app/config/constants';
import { LOBBY } from '@app/config/texts';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { ModalContainer } from '@app/ui/dialogs/ModalContainer';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/**
 * Listed in the order in which they appear on screen. The label is also the React key, so no two
 * rows may share one.
 */
const ROWS = [
  { label: 'Default', value: CASH_GAME_SORT_STATE.NONE },
  { label: LOBBY.LowToHigh, value: CASH_GAME_SORT_STATE.ASCENDING },
  { label: LOBBY.HighToLow, value: CASH_GAME_SORT_STATE.DESCENDING },
];

export default function SortCashGames({
  onClose,
  info: { currentSort, sortState },
}: LobbyDialogProps<'SORT_CASH_GAMES'>) {
  const choose = (value: number) => {
    sortState(value);
    onClose();
  };
  // Leaving without a choice reports the current order again, so the caller gets a `sortState`
  // call in this case too.
  const keep = () => choose(currentSort);
  // The radio state and the picture use the same comparison, so they cannot disagree. If
  // `currentSort` equals none of the values, no row is marked.
  return (
    <ModalContainer onBackdropPress={keep} containerStyle={styles.sheet}>
      <TouchableView accessibilityLabel="Close dialog" onPress={keep} style={styles.close}>
        <Image source={lobbyImages.close} width={normalize(36)} height={normalize(36)} />
      </TouchableView>
      <Text fontSize={12} color={COLORS.White5}>
        SORT BY
      </Text>
      {ROWS.map(({ label, value }) => (
        <TouchableView
          key={label}
          accessibilityLabel={label}
          accessibilityRole="radio"
          aria-checked={value === currentSort}
          onPress={() => choose(value)}
          style={styles.row}
        >
          <Text fontSize={14} weight="medium">
            {label}
          </Text>
          <Image
            source={value === currentSort ? lobbyImages.sortSelected : lobbyImages.sortUnselected}
            width={normalize(16)}
            height={normalize(16)}
          />
        </TouchableView>
      ))}
    </ModalContainer>
  );
}

/**
 * The negative `top` lifts the cross above the sheet: 36 high and starting 45 above the edge, it
 * leaves a gap of 9, before scaling.
 */
const styles = StyleSheet.create({
  sheet: {
    padding: normalize(24),
    borderTopLeftRadius: normalize(12),
    borderTopRightRadius: normalize(12),
    backgroundColor: DEFAULT_GAME_TABLE_THEME.bottomUpModal.bg,
  },
  close: { position: 'absolute', top: -normalize(45), right: normalize(16) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: normalize(44),
  },
});
