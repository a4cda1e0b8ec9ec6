/*
 * Recomputes the missing amount whenever the store changes, and ends in one of two ways. If
 * nothing is missing any more, an effect closes the dialog. If the player presses the button, the
 * press is logged, the dialog closes and the add-cash screen opens, with `onAddCashReturn` as its
 * success callback.
 */
import { lobbyImages } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { GAME_LOBBY } from '@app/config/constants';
import { DEFAULT } from '@app/config/texts';
import { navigate } from '@app/navigation/actions';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { useAppSelector } from '@app/store/rootStore';
import { Button } from '@app/ui/Button';
import { ClosableSheet } from '@app/ui/dialogs/ClosableSheet';
import { Image } from '@app/ui/Image';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { APP_TYPE } from '@platform/core/constants';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { roundTo2 } from '@platform/core/utils/format';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { MixpanelEvents } from '../events';

/**
 * Opens if the balance is lower than the fee, and offers to add the missing amount. Closes if the balance
 * becomes sufficient. The player then has to press Play again.
 */
export default function GSTLowBalance({ info, onClose }: LobbyDialogProps<'LOW_BALANCE'>) {
  const { findMissingMoney, addCashRequired = 0 } = info;
  // `findMissingMoney` takes no state; the hook is there to call it again after store changes and
  // to render if the result differs. `??` keeps a result of 0 and falls back to the fixed
  // `addCashRequired` only if there is no function or no result.
  const delta_amount = roundTo2(useAppSelector(() => findMissingMoney?.() ?? addCashRequired));
  // A 0 counts as paid only if the function exists. Without it, a missing `addCashRequired` also
  // gives 0, and the dialog would close as soon as it opened.
  const isPaid = findMissingMoney !== undefined && delta_amount === 0;
  useEffect(() => {
    if (isPaid) {
      onClose();
    }
  }, [isPaid, onClose]);
  const addCash = () => {
    mixpanelEvent(MixpanelEvents.GAME_INSUFFICIENT_BALANCE_POPUP_CLICK, {
      sportType: APP_TYPE.CASUAL,
      battleId: info.battleId,
      entryfee: info.entryValue,
      clickType: 'ADD CASH',
    });
    info.preAddCashCb?.();
    onClose();
    navigate(PlatformRoutes.ADD_CASH, {
      lowBalance: true,
      delta_amount,
      sourceGame: APP_TYPE.CASUAL,
      src: info.src ?? GAME_LOBBY.INSUFFICIENT_BALANCE,
      from_screen: info.from_screen ?? GAME_LOBBY.LOW_BALANCE_POPUP,
      successCallback: info.onAddCashReturn,
    });
  };
  // The effect above runs only after a render, so without this check a button offering ₹0 could be
  // drawn first.
  if (isPaid) {
    return null;
  }
  // The label rounds up to whole rupees, so 249.5 reads ₹250, while the add-cash screen receives
  // `delta_amount` as it is.
  return (
    <ClosableSheet onClose={onClose} sheetStyle={styles.sheet}>
      <Column gravity="center">
        <Image source={lobbyImages.lowBalanceGST} width={normalize(60)} height={normalize(60)} />
        <Text fontSize={16} lineHeight={normalize(24)} weight="semibold" style={styles.title}>
          {DEFAULT.insufficientBal}
        </Text>
        <Text fontSize={12} lineHeight={normalize(18)} color={COLORS.White7} textAlign="center">
          {DEFAULT.addcashDesc}
        </Text>
      </Column>
      <Button
        type="YELLOW"
        text={`Add ₹${Math.ceil(delta_amount)}`}
        textColor={COLORS.Black}
        fontSize={16}
        height={normalize(48)}
        borderRadius={normalize(4)}
        style={styles.button}
        onPress={addCash}
      />
    </ClosableSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: normalize(30) },
  title: { marginTop: normalize(12), marginBottom: normalize(2) },
  button: { marginTop: normalize(15) },
});
