/*
 * Offers one card per withdrawal option and a button that continues with the selected one. The
 * selection is an index into `withdrawalOptions`; it is kept in the popup and handed to the cards
 * as a flag and a callback. The button closes the sheet, reports the choice through two analytics
 * calls and then opens the offer page or the confirmation page. The other parameters of the dialog
 * travel on to that page.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { navigate } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { getCommaSeparatedNumber } from '@platform/core/utils/format';
import {
  EventCategory,
  sendCTEvent,
  trackCategoryInBothServices,
  WithdrawalEvents,
} from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { COLORS } from '@platform/ui/colors';
import { FONTS, GRADIENTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { WithdrawalEventsCT } from '../events';
import type { WithdrawalOption } from './area';
import { sheetStyles } from './sheetStyles';

/**
 * A function that looks up one text by its key. Both components below share it.
 */
const text = textsOf('withDrawScreen');

/** Lets the player choose between a withdrawal with tax and an offer without tax. */
export default function WithdrawalOptionsPopup({
  onClose,
  data: { withdrawalOptions, ...withdrawal },
}: DialogProps<'WITHDRAWAL_OPTIONS'>) {
  // The first option is selected at the start, so the button works without a tap on a card.
  const [selected, setSelected] = useState(0);
  // The empty dependency list reports the opening once per mount and not again at each selection.
  // The hook must stay above the early return, because React needs the same hooks in the same
  // order at every render.
  useEffect(() => {
    trackCategoryInBothServices(EventCategory.WITHDRAWAL, 'GST_WITHDRAWAL_OPTION_TDS_PAGE_LOAD');
  }, []);

  const option = withdrawalOptions[selected];
  // An empty list has no option at index 0, and then nothing is drawn. Below this check `option`
  // surely exists, so `openNextScreen` and the button's label can read it directly.
  if (!option) {
    return null;
  }
  const openNextScreen = () => {
    const { isOfferFlow, tdsDeducted, totalAmount } = option;
    // Comes before the navigation, so that the dialog is told to close before another screen
    // opens.
    onClose();
    // Both analytics calls get the same details. `withdrawal_requested` is the amount from the
    // dialog's parameters, even if the chosen offer has a different total.
    const details = {
      TDSoptionSelected: isOfferFlow ? 'no_tds_applicable' : 'tds_applicable',
      withdrawal_requested: withdrawal.withdrawalAmount,
      tds_deducted: tdsDeducted,
    };
    const event = WithdrawalEvents.MPF_GST_WITHDRAWAL_OPTION_TDS_CHOOSE;
    trackAnalyticsEvent(EventCategory.WITHDRAWAL, event, {}, true, details);
    sendCTEvent(WithdrawalEventsCT.CT_GST_WITHDRAWAL_OPTION_TDS_CHOOSE, details);
    if (isOfferFlow) {
      // The new amount must follow the spread to replace the requested one. Example: for a request
      // of 1000 and an offer with `totalAmount` 900, the offer page receives 900.
      const offer = { ...withdrawal, withdrawalAmount: totalAmount, isTdsFlow: false };
      navigate(PlatformRoutes.WITHDRAW_OFFER, offer);
    } else {
      // The requested amount is passed on unchanged: in the same example the confirmation page
      // receives 1000, and no tax is subtracted here.
      navigate(PlatformRoutes.WITHDRAWAL_CONFIRMATION_GST, { ...withdrawal, isTdsFlow: true });
    }
  };
  // Dismissing the sheet only calls `onClose`: no choice is reported and no page opens. The
  // button's label shows the total of the selected option, so it changes with each selection.
  return (
    <BottomSheet onDismiss={onClose} style={sheetStyles.sheet}>
      <VXText style={styles.heading} type={fontType.BC_14} weight={FONTS.semiBold}>
        {text('withdrawOptions')}
      </VXText>
      {withdrawalOptions.map((item, index) => (
        <OptionCard
          // biome-ignore lint/suspicious/noArrayIndexKey: the options never move.
          key={index}
          isSelected={index === selected}
          onPress={() => setSelected(index)}
          option={item}
        />
      ))}
      <GradientButtonWithLoader
        buttonLabel={`${text('continueWith')} ${getCommaSeparatedNumber(option.totalAmount)}`}
        customButtonContainerStyle={styles.button}
        onButtonPress={openNextScreen}
      />
    </BottomSheet>
  );
}

/**
 * The card keeps no state of its own. Since the popup compares each index with a single number,
 * two cards can't be selected at once.
 */
interface OptionCardProps {
  option: WithdrawalOption;
  isSelected: boolean;
  onPress: () => void;
}

function OptionCard({ option, isSelected, onPress }: OptionCardProps) {
  // `netAmount` is shown only on a card with tax, as 0 if it is missing.
  const { isOfferFlow, totalAmount, label, tdsDeducted, netAmount = 0 } = option;
  // Both kinds of card show this line, in green for an offer and in the warning colour for a
  // withdrawal with tax.
  const tax = `${getCommaSeparatedNumber(tdsDeducted)} ${text('tdsApplicable')}`;
  // The role and `aria-checked` let a screen reader announce the card as a radio button, which the
  // drawn circle alone wouldn't do. The gradient runs from left to right on the selected card and
  // from top to bottom on the others.
  return (
    <Pressable accessibilityRole="radio" aria-checked={isSelected} onPress={onPress}>
      <LinearGradient
        colors={isSelected ? GRADIENTS.noTdsWithdrawalOption : GRADIENTS.withdrawalOption}
        end={isSelected ? { x: 1, y: 0 } : { x: 0, y: 1 }}
        start={{ x: 0, y: 0 }}
        style={[styles.card, isSelected && styles.selected]}
      >
        <View style={styles.top}>
          <VXText type={fontType.BC_20} weight={isOfferFlow ? FONTS.bold : FONTS.regular}>
            {getCommaSeparatedNumber(totalAmount)}
          </VXText>
          {label ? (
            <VXText
              color={COLORS.black1}
              style={styles.tag}
              type={fontType.BC_9}
              weight={isOfferFlow ? FONTS.bold : FONTS.regular}
            >
              {label}
            </VXText>
          ) : null}
          <View style={[styles.radio, isSelected && styles.radioOn]}>
            {isSelected && <View style={styles.dot} />}
          </View>
        </View>
        <View style={styles.box}>
          {isOfferFlow ? (
            <VXText color="#34E3A0" type={fontType.BC_12}>
              {tax}
            </VXText>
          ) : (
            <>
              <VXText type={fontType.BC_12}>
                {'Get '}
                <VXText type={fontType.BC_16} weight={FONTS.semiBold}>
                  {getCommaSeparatedNumber(netAmount)}
                </VXText>
                {' in your bank account'}
              </VXText>
              <VXText color={PALETTE.warning} type={fontType.BC_12}>
                {tax}
              </VXText>
            </>
          )}
        </View>
      </LinearGradient>
    </Pressable>
  );
}

/**
 * `selected` changes only the colour of the border and not its width, so the content doesn't shift
 * when a card is tapped. The automatic left margin of `radio` pushes the circle to the right edge,
 * with or without a label. `radio` and `dot` are round because each radius is half the width: 10
 * of 20 and 5 of 10.
 */
const styles = StyleSheet.create({
  heading: { marginBottom: normalize(16) },
  card: {
    marginBottom: normalize(12),
    padding: normalize(12),
    borderWidth: 1.5,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(10),
  },
  selected: { borderColor: COLORS.white },
  top: { flexDirection: 'row', alignItems: 'center', gap: normalize(10) },
  tag: {
    paddingHorizontal: normalize(7),
    paddingVertical: normalize(2),
    borderRadius: normalize(4),
    backgroundColor: PALETTE.gold,
    overflow: 'hidden',
  },
  radio: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(20),
    height: normalize(20),
    marginLeft: 'auto',
    borderWidth: normalize(2),
    borderColor: '#8F839F',
    borderRadius: normalize(10),
  },
  radioOn: { borderColor: COLORS.green9 },
  dot: {
    width: normalize(10),
    height: normalize(10),
    borderRadius: normalize(5),
    backgroundColor: COLORS.green9,
  },
  box: {
    marginTop: normalize(10),
    padding: normalize(10),
    borderRadius: normalize(6),
    backgroundColor: 'rgba(23, 12, 41, 0.5)',
  },
  button: { marginTop: normalize(8) },
});
