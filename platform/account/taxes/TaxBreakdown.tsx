/*
 * Lays out a tax breakdown as a written sum: withdrawals minus deposits give the net winnings, and
 * the tax on those minus the tax already deducted gives the tax to pay. The amounts are shown as
 * `withdrawalData` delivers them; nothing is added or subtracted here. Titles and descriptions
 * come from `tdsConfig`, with years and amounts inserted in some of them. One flag picks the
 * layout: for the current year the letters mark the first subtraction and a disclaimer ends the
 * list, while for a withdrawal they mark the second one, whose result is the last row.
 */
import { AMOUNT_FORMAT_TYPE, rupeeSymbol } from '@platform/core/constants';
import { normalize } from '@platform/core/screen';
import { getFormattedRupeeAmount } from '@platform/core/utils/format';
import { stringFormatting } from '@platform/core/utils/text';
import { COLORS } from '@platform/ui/colors';
import { LineIcon } from '@platform/ui/LineIcon';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TaxInfoRow } from './TaxInfoRow';
import type { TdsBreakdown } from './tdsApi';
import { tdsConfig } from './tdsConfig';
import { getConsecutiveYearsText } from './tdsTexts';

/**
 * A missing amount counts as 0, so a field that isn't in the data still gives a number to format.
 */
const grouped = (amount = 0) =>
  getFormattedRupeeAmount(amount, AMOUNT_FORMAT_TYPE.COMMA_SEPARATED_NUMBERS);
/**
 * Callers that show a subtraction put the minus sign before the result, so it stands left of the
 * rupee sign.
 */
const rupees = (amount?: number) => rupeeSymbol + grouped(amount);

interface Props {
  /**
   * May be left out, as may each of its fields: the rows are still drawn, with zero amounts.
   */
  withdrawalData?: TdsBreakdown;
  /** Draws a lighter box behind all rows except the last. */
  highlighted?: boolean;
  /**
   * Puts the rows in a box with a border, padding and a purple gradient instead of a plain view.
   */
  withGradient?: boolean;
  /**
   * Heading above the rows. An empty string draws nothing, like a missing title.
   */
  title?: string;
  customContainerStyle?: StyleProp<ViewStyle>;
  /** True for the tax of the financial year so far, false for the tax on one withdrawal. */
  isCurrentBreakdown?: boolean;
}

/**
 * Shows how the tax is calculated. Some rows are marked with a letter, A or B, and the row with
 * their difference is marked "A - B".
 */
export function TaxBreakdown({
  withdrawalData = {},
  highlighted = false,
  withGradient = false,
  title,
  customContainerStyle,
  isCurrentBreakdown = false,
}: Props) {
  // The settings may lack this section. With the empty default, `text.netWinnings?.title` is
  // undefined and the row appears without a title, instead of the whole component failing.
  const { taxBreakdown: text = {} } = tdsConfig();
  // Without a financial year both are 0. `getConsecutiveYearsText` then gives "00-00", while the
  // description of the net winnings receives the two zeros as they are.
  const { from = 0, to = 0 } = withdrawalData.fin_year ?? {};
  // `is_nw_tds` only chooses between two descriptions in the last row of a withdrawal. Undefined
  // acts like false there.
  const { is_nw_tds: isOfWinnings, tds_deducted } = withdrawalData;
  // Example for a withdrawal with `tds_nw` 300, `tds_deducted` 100 and `tds_final` 200: the rows
  // show 300 as A, -100 as B and 200 as A - B. For the current year `tds_deducted` is the result
  // and not something to subtract, so it has no minus sign and is set in large type.
  const isWithdrawal = !isCurrentBreakdown;
  const rows = (
    <>
      {title ? (
        <VXText style={styles.heading} type={fontType.BC_12} weight={FONTS.semiBold}>
          {title}
        </VXText>
      ) : null}
      <View style={highlighted && styles.highlighted}>
        <TaxInfoRow
          {...text.withdrawRunningTotal}
          maxDescriptionWidth={normalize(205)}
          rightText={rupees(withdrawalData.wrt)}
          titleRightComponent={isCurrentBreakdown && <Marker letters="A" />}
        />
        <TaxInfoRow
          description={stringFormatting(text.addCashRunningTotal?.description, [
            grouped(withdrawalData.st_year_blnc),
          ])}
          maxDescriptionWidth={normalize(200)}
          rightText={`-${rupees(withdrawalData.art)}`}
          title={text.addCashRunningTotal?.title}
          titleRightComponent={isCurrentBreakdown && <Marker letters="B" />}
        />
        <Dashes />
        <TaxInfoRow
          description={stringFormatting(text.netWinnings?.description, [from, to])}
          rightText={rupees(withdrawalData.nw)}
          title={text.netWinnings?.title}
          titleRightComponent={isCurrentBreakdown && <Marker letters="AB" />}
        />
        <Dashes />
        {isWithdrawal && (
          <TaxInfoRow
            rightText={rupees(withdrawalData.tds_nw)}
            title={text.tdsNetWinnings?.title}
            titleRightComponent={<Marker letters="A" />}
          />
        )}
        <TaxInfoRow
          description={stringFormatting(text.tdsDeducted?.description, [
            getConsecutiveYearsText(to),
          ])}
          rightText={isWithdrawal ? `-${rupees(tds_deducted)}` : rupees(tds_deducted)}
          rightTextStyle={isCurrentBreakdown && styles.large}
          title={text.tdsDeducted?.title}
          titleRightComponent={isWithdrawal && <Marker letters="B" />}
        />
        {isWithdrawal && <Dashes />}
      </View>
      {isWithdrawal ? (
        <TaxInfoRow
          description={
            isOfWinnings
              ? text.tdsApplicable?.descriptionPendingAmount
              : text.tdsApplicable?.descriptionWithdrawAmount
          }
          isLarge
          marginBottom={0}
          maxDescriptionWidth={normalize(210)}
          rightText={rupees(withdrawalData.tds_final)}
          title={text.tdsApplicable?.title}
          titleRightComponent={<Marker letters="AB" />}
        />
      ) : (
        <View style={styles.disclaimer}>
          <LineIcon color={COLORS.white9} name="info-circle" size={normalize(14)} />
          <VXText color={COLORS.white9} style={styles.disclaimerText} type={fontType.BC_10}>
            {text.disclaimer}
          </VXText>
        </View>
      )}
    </>
  );
  // `customContainerStyle` comes after `framed` in the array, so it can override the padding and
  // border of the frame. Without the gradient it is the only style of the container.
  return withGradient ? (
    <LinearGradient
      colors={[COLORS.purple37, COLORS.purple38]}
      style={[styles.framed, customContainerStyle]}
    >
      {rows}
    </LinearGradient>
  ) : (
    <View style={customContainerStyle}>{rows}</View>
  );
}

/** Shows "A", "B" or, for "AB", the formula "A - B". */
function Marker({ letters }: { letters: 'A' | 'B' | 'AB' }): ReactNode {
  // Spreading "AB" gives two letters, and the dash is drawn only before the second. A letter can
  // be the key because none occurs twice. The array has no wrapper, so its views become direct
  // children of the title line in `TaxInfoRow`, whose gap separates them.
  return [...letters].map((letter, index) => (
    <View key={letter} style={styles.markerRow}>
      {index > 0 && <VXText type={fontType.BC_12}>-</VXText>}
      <VXText style={styles.marker} type={fontType.BC_9} weight={FONTS.semiBold}>
        {letter}
      </VXText>
    </View>
  ));
}

/**
 * The view has no height; only its top border is visible. Its bottom margin equals the default of
 * `TaxInfoRow`, which keeps rows and lines evenly spaced.
 */
const Dashes = () => <View style={styles.dashes} />;

/**
 * `marker` needs `overflow: 'hidden'` because iOS otherwise doesn't clip the background of a text
 * to its rounded corners.
 */
const styles = StyleSheet.create({
  heading: { marginBottom: normalize(12) },
  highlighted: {
    marginBottom: normalize(16),
    padding: normalize(12),
    borderRadius: normalize(8),
    backgroundColor: 'rgba(255, 255, 255, 0.06)',
  },
  framed: {
    padding: normalize(14),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(10),
  },
  large: { fontFamily: FONTS.semiBold, fontSize: normalize(20), color: COLORS.white },
  dashes: {
    height: 0,
    marginBottom: normalize(16),
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLORS.white,
    // Don't use a transparent border colour instead: Android would draw no dashes.
    opacity: 0.25,
  },
  markerRow: { flexDirection: 'row', alignItems: 'center', gap: normalize(5) },
  marker: {
    minWidth: normalize(15),
    paddingHorizontal: normalize(3),
    borderRadius: normalize(4),
    backgroundColor: '#511C8B',
    textAlign: 'center',
    overflow: 'hidden',
  },
  disclaimer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    padding: normalize(10),
    borderRadius: normalize(8),
    backgroundColor: 'rgba(255, 255, 255, 0.08)',
  },
  disclaimerText: { flex: 1 },
});
