/*
 * Renders the referral rules as a table with three columns, a row of totals and a line about the
 * expiry. The rules take two paths: each one is formatted by itself for its row, and the whole
 * list is summed for the totals. A row shows one kind of reward but the sums include all kinds, so
 * the totals can be higher than the visible rows add up to. For example, rows showing 20 and 50
 * have a total of 90 if the second rule also grants 20 discount credits.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { getCommaSeparatedNumber } from '@platform/core/utils/format';
import { getRupeeText, stringFormatting } from '@platform/core/utils/text';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import type { RewardRule } from '../config';
import { formatReferralRuleData, getCumulativeReferralData, numberWithCommas } from '../rules';
import { SectionTitle } from '../SectionTitle';

const text = textsOf('referAndEarn');

interface Props {
  /** Number of days after the friend's registration in which rewards can be earned. */
  expiryDays?: number;
  /**
   * Put into the disclaimer unchanged, so the caller has to pass it already formatted for display.
   */
  expiryDate?: string;
  /**
   * Chooses the disclaimer with the date. If it is false or missing, the one with the number of
   * days is used.
   */
  showExpiryDate?: boolean;
  /**
   * If the list is omitted, the header and the totals still appear, with no rows between them.
   */
  referralRules?: readonly RewardRule[];
}

/** Table of the rewards for the player and the invited friend. */
export function ReferralRewards({ expiryDays, expiryDate, showExpiryDate, referralRules }: Props) {
  // The ?? operator replaces only a missing value by an empty string, so an expiryDays of 0 is
  // still printed as 0.
  return (
    <View>
      <SectionTitle>{text('referralRewardTitle')}</SectionTitle>
      <VXText color={PALETTE.dimmed} style={styles.subtitle} type={fontType.BC_12}>
        {text('referralRewardSubtitle')}
      </VXText>
      <RewardTable ruleTable={referralRules} />
      <VXText color={PALETTE.dimmed} style={styles.disclaimer} type={fontType.BC_10}>
        {showExpiryDate
          ? stringFormatting(text('rewardExpiryDateDisclaimer'), [expiryDate ?? ''])
          : stringFormatting(text('rewardExpiryDisclaimer'), [expiryDays ?? ''])}
      </VXText>
    </View>
  );
}

function RewardTable({ ruleTable = [] }: { ruleTable?: readonly RewardRule[] }) {
  // The sums come from the raw rules and not from the formatted rows, which would lose the kinds
  // of reward that a row leaves out.
  const { referrerAmt, refereeAmt } = getCumulativeReferralData(ruleTable);
  return (
    <>
      <View style={styles.table}>
        <View style={styles.header}>
          <HeaderCell label="If your friend does" />
          <HeaderCell label="You Get #dc#" />
          <HeaderCell label="Friend Gets #dc#" />
        </View>
        {ruleTable.map((rule, index) => {
          const { value1, desc1, value2, desc2, value3, desc3 } = formatReferralRuleData(rule);
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: the rules come as one whole.
            <View key={index} style={styles.rule}>
              <Cell detail={desc1} isFirst value={`₹${amount(value1)}`} />
              <Cell detail={desc2} value={getRupeeText() + amount(value2)} />
              <Cell detail={desc3} value={getRupeeText() + amount(value3)} />
            </View>
          );
        })}
      </View>
      <View style={styles.total}>
        <View style={styles.first}>
          <VXText color={PALETTE.dimmed} type={fontType.BC_14} weight={FONTS.semiBold}>
            Total
          </VXText>
        </View>
        <TotalCell value={referrerAmt} />
        <TotalCell value={refereeAmt} />
      </View>
    </>
  );
}

/**
 * The default turns an undefined amount into 0, so a cell shows a number even if the rule has no
 * value for it.
 */
function amount(value = 0): string {
  return getCommaSeparatedNumber(value, false);
}

function HeaderCell({ label }: { label: string }) {
  // The column's place is derived from the label: one without the "#dc#" marker becomes the wide,
  // left-aligned first column. Adding the marker to "If your friend does" would therefore also
  // make that header narrow and centred, out of line with the cells below it.
  const isFirst = !label.includes('#dc#');
  return (
    <View style={isFirst ? styles.first : styles.cell}>
      <TextWithLogo
        logoStyle={styles.headerLogo}
        text={label}
        textColor={PALETTE.dimmed}
        textStyle={!isFirst && styles.centred}
        type={fontType.BC_12}
        weight={FONTS.semiBold}
      />
    </View>
  );
}

/**
 * An empty detail adds no second line. This happens for rewards in plain discount credits, whose
 * description is ''.
 */
function Cell({ value, detail, isFirst }: { value: string; detail: string; isFirst?: boolean }) {
  return (
    <View style={isFirst ? styles.first : styles.cell}>
      <VXText type={fontType.BC_12} weight={isFirst ? FONTS.semiBold : FONTS.regular}>
        {value}
      </VXText>
      {detail ? (
        <VXText color={PALETTE.dimmed} type={fontType.BC_10}>
          {detail}
        </VXText>
      ) : null}
    </View>
  );
}

/**
 * The marker at the end of the text is drawn as the discount-credit logo, which the cells of the
 * single rules don't have.
 */
function TotalCell({ value }: { value: number }) {
  return (
    <View style={styles.cell}>
      <TextWithLogo
        logoStyle={styles.totalLogo}
        text={`${getRupeeText()}${numberWithCommas(value)} #dc#`}
        type={fontType.BC_14}
        weight={FONTS.semiBold}
      />
    </View>
  );
}

/**
 * Without "as const" the values would be widened to string, and the styles that spread this object
 * would no longer fit the style types.
 */
const row = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * The flex values 0.8, 0.6 and 0.6 add up to 2, so the columns take about 40, 30 and 30 percent of
 * the width. The header, rules and totals use the same two styles, which keeps their columns
 * aligned. The table rounds only its top corners and the totals only their bottom ones, so that
 * both look like one box.
 */
const styles = StyleSheet.create({
  subtitle: { marginTop: normalize(2), marginBottom: normalize(12) },
  table: {
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    backgroundColor: PALETTE.panel,
  },
  header: { ...row, minHeight: normalize(38) },
  rule: { ...row, minHeight: normalize(44), borderTopWidth: 1, borderColor: PALETTE.line },
  total: {
    ...row,
    minHeight: normalize(44),
    borderBottomLeftRadius: normalize(10),
    borderBottomRightRadius: normalize(10),
    backgroundColor: PALETTE.line,
  },
  first: { flex: 0.8, paddingLeft: normalize(13) },
  cell: { flex: 0.6, alignItems: 'center' },
  centred: { textAlign: 'center' },
  headerLogo: {
    width: normalize(12),
    height: normalize(12),
    transform: [{ translateY: normalize(2) }],
  },
  totalLogo: {
    width: normalize(16),
    height: normalize(16),
    transform: [{ translateY: normalize(3) }],
  },
  disclaimer: { marginTop: normalize(10), textAlign: 'center' },
});
