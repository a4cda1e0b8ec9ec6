/*
 * Renders a two-part card: the reward message on top and a pressable row below. `HowToEarnCard`
 * separates `onPress` from the remaining props, so the amounts go to `UpperSection` and the
 * handler only to `BottomSection`. The wording for the amounts is chosen by `getTopCardMessages`.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { getBrandName } from '@platform/core/utils/text';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { Image, StyleSheet, View } from 'react-native';
import { CardBackground } from '../CardBackground';
import { getTopCardMessages } from '../rules';

/**
 * Both values are optional and are passed on unchanged, so `getTopCardMessages` has to deal with
 * missing ones.
 */
interface Rewards {
  pendingReward?: number;
  activeReferrals?: number;
}

/** Shows the reward that the player can still earn. A press lists ways to refer friends. */
export function HowToEarnCard({ onPress, ...rewards }: Rewards & { onPress: () => void }) {
  return (
    <CardBackground>
      <UpperSection {...rewards} />
      <BottomSection onPress={onPress} />
    </CardBackground>
  );
}

/**
 * The reward comes first and the count second in the call. Both are numbers, so the compiler
 * wouldn't notice if they were swapped.
 */
function UpperSection({ pendingReward, activeReferrals }: Rewards) {
  const { title, subtitle } = getTopCardMessages(pendingReward, activeReferrals);
  return (
    <View style={styles.upper}>
      <TextWithLogo text={title} type={fontType.BC_16} weight={FONTS.semiBold} />
      <VXText color={PALETTE.quiet} type={fontType.BC_12}>
        {subtitle}
      </VXText>
    </View>
  );
}

/**
 * Only this row reacts to a press, not the upper part. The same label is shown and read aloud, so
 * the two can't drift apart.
 */
function BottomSection({ onPress }: { onPress: () => void }) {
  const label = getBrandName(textsOf('newReferral')('howToEarnCardLabel3DCS'));
  return (
    <RippleSurface accessibilityLabel={label} onPress={onPress} style={styles.bottom}>
      <VXText style={styles.label} type={fontType.BC_10} weight={FONTS.medium}>
        {label}
      </VXText>
      <Image
        source={platformImages.arrow_right_white}
        style={styles.arrow}
        tintColor={COLORS.yellow3}
      />
    </RippleSurface>
  );
}

/**
 * The row has a minimum height instead of a fixed one, so a label that wraps can make it taller.
 */
const styles = StyleSheet.create({
  upper: { gap: normalize(6), padding: normalize(12) },
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: normalize(44),
    paddingLeft: normalize(12),
    paddingRight: normalize(8),
    backgroundColor: 'rgba(23, 12, 41, 0.35)',
  },
  label: { flex: 1 },
  arrow: { width: normalize(16), height: normalize(16) },
});
