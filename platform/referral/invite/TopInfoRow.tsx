/*
 * Lays out the referral totals from ReferralContext in one row. The number of friends is shown in
 * every build, whereas the earnings are added only outside the free app. Both go through Total,
 * which also builds the text for screen readers.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { isFreeApp } from '@platform/core/utils/build';
import { getFormattedAmount } from '@platform/core/utils/format';
import { getRupeeText } from '@platform/core/utils/text';
import { DCSLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReferralContext } from '../ReferralContext';
import { numberWithCommas } from '../rules';

const text = textsOf('newReferral');

/** Shows how many friends have joined and, in the paid app, the player's total reward for them. */
export function TopInfoRow() {
  // The earnings are first formatted as an amount and then grouped, so "1234.50" becomes
  // "1,234.50".
  const { totalReferral, totalEarnings } = useContext(ReferralContext);
  return (
    <View style={styles.row}>
      <Total label={text('totalReferral')} value={String(totalReferral)} />
      {!isFreeApp() && (
        <Total
          label={text('totalEarnings')}
          value={`${getRupeeText()}${numberWithCommas(getFormattedAmount(totalEarnings))}`}
        >
          <DCSLogo logoStyle={styles.logo} />
        </Total>
      )}
    </View>
  );
}

/**
 * A child stands for the logo behind the value. Since the logo is only a picture, its meaning is
 * added to the spoken label: a value of "₹1,200" is read with "discount credits" after it. The
 * accessible property makes the label, value and logo a single element for screen readers.
 */
function Total({ label, value, children }: { label: string; value: string; children?: ReactNode }) {
  const unit = children ? ' discount credits' : '';
  return (
    <View accessible aria-label={`${label} ${value}${unit}`} style={styles.total}>
      <VXText color={PALETTE.quiet} type={fontType.BC_12}>
        {label}
      </VXText>
      <VXText type={fontType.BC_14} weight={FONTS.semiBold}>
        {value}
      </VXText>
      {children}
    </View>
  );
}

/**
 * With space-between, a lone total in the free app stays at the left edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    minHeight: normalize(32),
    paddingHorizontal: normalize(16),
  },
  total: { flexDirection: 'row', alignItems: 'center', gap: normalize(7) },
  logo: { width: normalize(16), height: normalize(16) },
});
