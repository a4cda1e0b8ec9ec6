/*
 * Shows the buy-in, the discount credits applied to it and a button to play. The amounts and the
 * play action come from `info`, and nothing is calculated here. The only thing the sheet changes
 * itself is the stored `dontAskAgain` flag, which it both reads and writes.
 */
import { lobbyImages } from '@app/assets/images';
import { DEFAULT } from '@app/config/texts';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { dontAskAgain } from '@app/store/playerMemory';
import { useStored } from '@app/store/storedValue';
import { DOT_STRING } from '@app/ui/amounts';
import { Button } from '@app/ui/Button';
import { CreditIcon } from '@app/ui/CreditIcon';
import { ClosableSheet } from '@app/ui/dialogs/ClosableSheet';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { DashedLine } from './DashedLine';
import { inRupees } from './feeParts';

/** Short confirmation of a payment, with a "don't ask again" checkbox. */
export default function BattleDcConfirmationn({
  onClose,
  info: { entryValue, numberOfPlayers, appliedDC, onPlayClick },
}: LobbyDialogProps<'BATTLE_DC_CONFIRMATION'>) {
  // The checkbox has no state of its own: it shows the stored value, and a press saves the
  // opposite.
  const isSkipped = useStored(dontAskAgain);
  // With an `entryValue` of 50 and an `appliedDC` of 2, the title and the first row both show 50
  // rupees, the full sum, and the credits stand in a separate row as "2". The choice in the
  // checkbox is saved at the press, so it remains even if the player closes the sheet without
  // playing. The play button calls only `onPlayClick`, not `onClose`, so closing the sheet after
  // that is up to the caller.
  return (
    <ClosableSheet onClose={onClose}>
      <Text fontSize={16} weight="semibold" textAlign="center">
        {`${numberOfPlayers} Players ${DOT_STRING} ${inRupees(entryValue)}`}
      </Text>
      <View style={styles.box}>
        <View style={styles.row}>
          <Text fontSize={14}>{DEFAULT.tableBuyIn}</Text>
          <Text fontSize={16} weight="bold">
            {inRupees(entryValue)}
          </Text>
        </View>
        <DashedLine />
        <View style={styles.credits}>
          <Text fontSize={12}>{`${appliedDC} `}</Text>
          <CreditIcon width={normalize(16)} height={normalize(16)} />
          <Text fontSize={12}>{DEFAULT.appliedAsDiscount}</Text>
        </View>
        <Text fontSize={12} textAlign="center">
          {DEFAULT.discountedBuyIn}
        </Text>
      </View>
      <TouchableView
        accessibilityLabel={DEFAULT.dontAskMeAgain}
        accessibilityRole="checkbox"
        aria-checked={isSkipped}
        onPress={() => void dontAskAgain.save(!isSkipped)}
        style={styles.question}
      >
        <Image
          source={isSkipped ? lobbyImages.dontAskActive : lobbyImages.dontAskInactive}
          width={normalize(16)}
          height={normalize(16)}
        />
        <Text fontSize={12}>{DEFAULT.dontAskMeAgain}</Text>
      </TouchableView>
      <Button text={DEFAULT.playNow} fontSize={16} height={normalize(48)} onPress={onPlayClick} />
    </ClosableSheet>
  );
}

/**
 * `minHeight` makes the checkbox row easy to hit, although its icon is only 16 units high.
 */
const styles = StyleSheet.create({
  box: {
    gap: normalize(8),
    marginTop: normalize(16),
    padding: normalize(16),
    borderRadius: normalize(10),
    borderWidth: 1,
    borderColor: COLORS.purple7,
    backgroundColor: PALETTE.panel,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  credits: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  question: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: normalize(8),
    minHeight: normalize(44),
    marginVertical: normalize(8),
  },
});
