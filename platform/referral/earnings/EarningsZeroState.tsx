/*
 * Joins a headline, a sentence with the highest reward and the list of sharing methods into one
 * section. The amount comes from the caller, and `FiveWaysToShare` works without any props, so
 * this component only formats and arranges.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { stringFormatting } from '@platform/core/utils/text';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { numberWithCommas } from '../rules';
import { FiveWaysToShare } from './FiveWaysToShare';

const text = textsOf('newReferral');

/** Shown to players without active referrals. Explains how to refer friends. */
export function EarningsZeroState({ maxWinAmount }: { maxWinAmount?: number }) {
  // The amount can be missing, since the server's configuration isn't completed with built-in
  // values. The empty string then keeps "undefined" out of the sentence.
  const formattedAmount = numberWithCommas(maxWinAmount) ?? '';
  return (
    <View style={styles.section}>
      <VXText style={styles.centred} type={fontType.BC_16} weight={FONTS.semiBold}>
        {text('first_referral_DCS')}
      </VXText>
      <TextWithLogo
        text={stringFormatting(text('earn_on_refer_DCS'), [formattedAmount])}
        textColor={PALETTE.quiet}
        textStyle={styles.centred}
        type={fontType.BC_12}
      />
      <View style={styles.card}>
        <FiveWaysToShare />
      </View>
    </View>
  );
}

/**
 * The border and the background belong to this card, because `FiveWaysToShare` draws none around
 * itself and also appears in a sheet.
 */
const styles = StyleSheet.create({
  section: { gap: normalize(6) },
  centred: { textAlign: 'center' },
  card: {
    marginTop: normalize(12),
    padding: normalize(15),
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderRadius: normalize(10),
    backgroundColor: PALETTE.panel,
  },
});
