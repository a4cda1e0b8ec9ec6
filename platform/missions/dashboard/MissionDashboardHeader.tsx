/*
 * Draws the top of the missions screen in one of two forms. The normal form shows the total that
 * the player has earned beside a picture; the rakeback form shows only a banner and leaves the
 * total out. The amount passes through `earnedText` once, and the result serves the visible
 * figure, the choice of font and the spoken label.
 */
import { textsOf } from '@platform/config/languages';
import { WalletSwitchConfig } from '@platform/core/constants';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { formatIndianNumber, getFormattedAmount } from '@platform/core/utils/format';
import { getRupeeText } from '@platform/core/utils/text';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { Image } from '@platform/ui/Image';
import { DCSLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';

interface Props {
  /**
   * Undefined until the amount is known, which differs from 0: undefined hides the figure, 0 is
   * shown.
   */
  total?: number;
  isRakeback: boolean;
  onBack: () => void;
}

const text = textsOf('missions');

/** Longer amounts, such as 1,00,000.00, are shown in a smaller font. */
const MAX_LARGE_LENGTH = 10;

/** Returns "2,350.50", for example, but "0" without decimals. */
function earnedText(total?: number): string {
  // The empty text has a length of 0 and is falsy, and the component relies on both for the font
  // and the label.
  if (total === undefined) {
    return '';
  }
  if (total === 0) {
    return '0';
  }
  // Only the whole part gets Indian grouping; the decimals are put back as text, so a trailing
  // zero survives. For 100000, "100000.00" splits into "100000" and "00" and ends as
  // "1,00,000.00". This needs an amount with a decimal point and no separators in its whole part.
  const [whole = '', decimals] = getFormattedAmount(total).split('.');
  return `${formatIndianNumber(Number(whole))}.${decimals}`;
}

export function MissionDashboardHeader({ total, isRakeback, onBack }: Props) {
  const earned = earnedText(total);
  // The `&&` keeps an unknown amount empty, so a screen reader doesn't hear "discount credits"
  // without a number.
  const spokenEarned = earned && `${earned} discount credits`;
  // The currency sign isn't counted for the font size: "99,999.00" has 9 characters and stays
  // large, "1,00,000.00" has 11 and gets the smaller font.
  return (
    <View style={styles.header}>
      <DefaultHeader goBack={onBack} pageNameCt={text(isRakeback ? 'rakeback' : 'missions')} />
      {isRakeback ? (
        <>
          <View style={styles.line} />
          <Image source={{ uri: CdnImages.rakebackHeader }} style={styles.rakeback} />
        </>
      ) : (
        <>
          <View style={styles.row}>
            <View aria-label={`Total Earned ${spokenEarned}`} accessible style={styles.earned}>
              <View style={[styles.amount, total === undefined && styles.unknown]}>
                <VXText
                  color={COLORS.yellow3}
                  numberOfLines={1}
                  style={styles.figure}
                  type={earned.length > MAX_LARGE_LENGTH ? fontType.BC_24 : fontType.BC_32}
                  weight={FONTS.bold}
                >
                  {getRupeeText() + earned}
                </VXText>
                {WalletSwitchConfig.getWalletSwitchEnable() && <DCSLogo logoStyle={styles.logo} />}
              </View>
              <VXText color={COLORS.white14} type={fontType.BC_12}>
                Total Earned
              </VXText>
            </View>
            <Image source={{ uri: CdnImages.missionDashboardHeader }} style={styles.picture} />
          </View>
          <View style={styles.line} />
        </>
      )}
    </View>
  );
}

/**
 * `figure` has the same minimum height and line height for both font sizes, so the header keeps
 * its height when the amount arrives or changes font.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: COLORS.bodyColor },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: normalize(16),
    paddingBottom: normalize(12),
  },
  earned: { flexShrink: 1 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: normalize(10) },
  // Hides the amount until it is loaded, but reserves its space.
  unknown: { opacity: 0 },
  figure: { flexShrink: 1, minHeight: normalize(42), lineHeight: normalize(42) },
  logo: { width: normalize(27), height: normalize(27) },
  picture: { width: normalize(110), height: normalize(76) },
  line: { height: 1, backgroundColor: COLORS.white8 },
  rakeback: {
    alignSelf: 'center',
    width: SCREEN_WIDTH - 16,
    height: 130,
    marginTop: normalize(8),
    borderTopLeftRadius: normalize(12),
    borderTopRightRadius: normalize(12),
  },
});
