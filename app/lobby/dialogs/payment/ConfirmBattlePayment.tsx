/*
 * Splits the entry fee into discount credits and the rest, and lets the player pay or dismiss the
 * sheet. `feePartsOf` does the split once, and the fee box, the line about savings and the
 * analytics event all use its result, so their sums agree. Playing and dismissing are separate
 * paths: the first reports the event and calls `onPlayClick`, the second runs the two close
 * callbacks.
 */
import { lobbyImages } from '@app/assets/images';
import { SCREEN } from '@app/battles/vocabulary';
import { trackInBothServices } from '@app/config/analytics';
import { DEFAULT } from '@app/config/texts';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { Button } from '@app/ui/Button';
import { ClosableSheet } from '@app/ui/dialogs/ClosableSheet';
import { useAsyncPress } from '@app/ui/dialogs/useAsyncPress';
import { Image } from '@app/ui/Image';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LineIcon } from '@platform/ui/LineIcon';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DashedLine } from './DashedLine';
import { feePartsOf, inRupees } from './feeParts';

/** Asks the player to confirm a fee, and shows how much of it the discount credits pay. */
export default function ConfirmBattlePayment({
  onClose,
  info,
}: LobbyDialogProps<'CONFIRM_BATTLE_PAYMENT'>) {
  // An opener that omits `screen` gets the cash game's button text, "play now" instead of "join
  // now".
  const { entryValue, onPlayClick, onModalClose, screen = SCREEN.CASH_GAME } = info;
  // A fee of 50 with 2.345 credits gives `applied` 2.35 and `payable` 47.65. Without
  // `walletApplied`, `applied` is 0, which hides everything about the discount outside the
  // details.
  const { applied, payable } = feePartsOf(entryValue, info.walletApplied);
  // Runs only if the player dismisses the sheet, not after a payment. The opener's optional
  // callback comes first, while the dialog is still open.
  const dismiss = () => {
    onModalClose?.();
    onClose();
  };
  // The event is sent before the payment starts, so it counts presses and not successful payments.
  // It carries the rounded credits that the player sees. The result of `onPlayClick` must be
  // returned: the hook that supplies `isPaying` would otherwise have nothing to wait for.
  const [isPaying, play] = useAsyncPress(info, () => {
    const payment = { entryValue, walletApplied: applied };
    trackInBothServices('GST_TABLE_PLAY_NOW_CLICK', payment);
    return onPlayClick();
  });
  return (
    // A new sum opens a new sheet. Screen readers then read it, and a second press of the same key does nothing.
    <ClosableSheet key={payable} onClose={dismiss}>
      <Text fontSize={16} weight="semibold" textAlign="center">
        Confirm Payment
      </Text>
      <FeeBox entryValue={entryValue} applied={applied} payable={payable} />
      {applied !== 0 && (
        <View style={styles.saved}>
          <Image source={lobbyImages.circleTick} width={normalize(24)} height={normalize(24)} />
          <View style={styles.savedTexts}>
            <Text fontSize={14} weight="semibold">
              {`${inRupees(applied)} Saved! with Discount Credits`}
            </Text>
            <Text fontSize={10} color={COLORS.White7}>
              Discount applied as per T&C
            </Text>
          </View>
        </View>
      )}
      <Button
        text={screen === SCREEN.CASH_GAME ? DEFAULT.playNow : DEFAULT.joinNow}
        isLoading={isPaying}
        fontSize={16}
        height={normalize(48)}
        onPress={play}
        style={styles.button}
      />
    </ClosableSheet>
  );
}

/**
 * The three sums belong together: `payable` is `entryValue` minus `applied`, rounded to two
 * decimals. Pass them from a single `feePartsOf` call.
 */
interface FeeProps {
  entryValue: number;
  /**
   * 0 means that there is no discount. The box then leaves out the struck-through fee.
   */
  applied: number;
  payable: number;
}

/**
 * Shows the sum to pay, and the calculation behind it when the player opens the details.
 */
function FeeBox({ entryValue, applied, payable }: FeeProps) {
  // Lives inside the sheet that has `payable` as its key, so the details are closed again when the
  // sum changes.
  const [isOpen, setOpen] = useState(false);
  // Says in words what the struck-through fee shows to the eye. The label becomes "₹47.65 instead
  // of ₹50, details", or just "₹50, details" without a discount.
  const discount = applied === 0 ? '' : ` instead of ${inRupees(entryValue)}`;
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <Text fontSize={14}>Entry Fee</Text>
        <TouchableView
          accessibilityLabel={`${inRupees(payable)}${discount}, details`}
          aria-expanded={isOpen}
          hitSlop={normalize(8)}
          onPress={() => setOpen(!isOpen)}
          style={styles.fee}
        >
          {applied !== 0 && (
            <Text fontSize={14} color={COLORS.White5} style={styles.struck}>
              {inRupees(entryValue)}
            </Text>
          )}
          <Text fontSize={20} weight="bold">
            {inRupees(payable)}
          </Text>
          <View style={isOpen && styles.up}>
            <LineIcon name="chevron-down" color={PALETTE.link} size={16} width={2.2} />
          </View>
        </TouchableView>
      </View>
      {isOpen && (
        <>
          <DashedLine />
          <FeeRow label="Actual Entry Fee">
            <Text fontSize={14}>{inRupees(entryValue)}</Text>
          </FeeRow>
          <FeeRow label="Total Discount">
            <PrizeAmountWithType
              battleRewardType={BATTLE_REWARD_TYPE.DISCOUNT_CREDITS}
              color="#3EE6A6"
              fontSize={14}
              prizePool={applied}
            />
          </FeeRow>
          <FeeRow label="From Player Game Balance">
            <Text fontSize={14}>{inRupees(payable)}</Text>
          </FeeRow>
        </>
      )}
    </View>
  );
}

/**
 * Takes the value as children, because the discount row shows an amount with its reward type and
 * the others show plain text.
 */
function FeeRow({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <Text fontSize={12} color={COLORS.White7}>
        {label}
      </Text>
      {children}
    </View>
  );
}

/**
 * `row` serves both the fee and the details, so labels and sums line up at the same edges. `up`
 * turns the one chevron around instead of needing a second icon, and `flex: 1` in `savedTexts`
 * lets the texts wrap beside the tick.
 */
const styles = StyleSheet.create({
  box: {
    gap: normalize(11),
    marginTop: normalize(16),
    padding: normalize(15),
    borderRadius: normalize(10),
    borderWidth: 1,
    borderColor: COLORS.purple7,
    backgroundColor: PALETTE.panel,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: normalize(21),
  },
  fee: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  struck: { textDecorationLine: 'line-through' },
  up: { transform: [{ rotate: '180deg' }] },
  saved: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    marginTop: normalize(12),
    paddingVertical: normalize(8),
    paddingHorizontal: normalize(15),
    borderRadius: normalize(10),
    borderWidth: 1,
    borderColor: '#157A5C',
    backgroundColor: '#253449',
  },
  savedTexts: { flex: 1 },
  button: { marginTop: normalize(24) },
});
