/*
 * Turns the list from `getMethodsToReferOnKivora` into numbered rows under a heading. The list
 * drives everything: its length is the large number in the heading, and its order gives the badges
 * and the option numbers. Each row hands its type and number to `ReferralShareSection`, which
 * provides the share buttons.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { getBrandName } from '@platform/core/utils/text';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { getMethodsToReferOnKivora } from './methods';
import { ReferralShareSection } from './ReferralShareSection';

const text = textsOf('newReferral');

/** Lists the ways to refer friends, each with its share buttons. */
export function FiveWaysToShare() {
  // The component's name has no influence on the count. With four entries the heading says 4 and
  // the badges run from 1 to 4. Each `referType` may occur only once, because it is the React key
  // of its row.
  const methods = getMethodsToReferOnKivora();
  // Badge and `option` both use `index + 1`, so they have to be changed together. Reordering the
  // methods also changes the option number that a method passes on.
  return (
    <View>
      <View style={styles.heading}>
        <VXText color={PALETTE.link} style={styles.count} weight={FONTS.bold}>
          {methods.length}
        </VXText>
        <View>
          <VXText style={styles.title} type={fontType.BC_16} weight={FONTS.semiBold}>
            {text('waystoRefer')}
          </VXText>
          <TextWithLogo
            logoStyle={styles.logo}
            text={getBrandName(text('makeDCS'))}
            textColor={PALETTE.quiet}
            type={fontType.BC_12}
          />
        </View>
      </View>
      {methods.map(({ highlightTxt, normalTxt, referType }, index) => (
        <View key={referType} style={styles.method}>
          <ReferActivityCount index={index + 1} />
          <View style={styles.way}>
            <VXText color={PALETTE.quiet} style={styles.text} type={fontType.BC_12}>
              <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
                {highlightTxt}
              </VXText>
              {normalTxt}
            </VXText>
            <ReferralShareSection option={index + 1} referralType={referType} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Expects the number to show, already counted from 1.
 */
function ReferActivityCount({ index }: { index: number }) {
  return (
    <View style={styles.badge}>
      <VXText type={fontType.BC_12} weight={FONTS.bold}>
        {index}
      </VXText>
    </View>
  );
}

/**
 * The heading number sets its own font size and line height instead of using a `fontType`. The
 * badge is a circle because its radius of 14 is half its side of 28.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(18),
    paddingBottom: normalize(8),
  },
  count: { fontSize: normalize(66), lineHeight: normalize(70) },
  title: { lineHeight: normalize(21) },
  logo: { width: normalize(14), height: normalize(14), transform: [{ translateY: normalize(3) }] },
  method: {
    flexDirection: 'row',
    gap: normalize(12),
    paddingVertical: normalize(12),
    borderTopWidth: 1,
    borderColor: PALETTE.line,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(28),
    height: normalize(28),
    borderWidth: 1,
    borderColor: '#6B4E99',
    borderRadius: normalize(14),
    backgroundColor: PALETTE.line,
  },
  way: { flex: 1, gap: normalize(10) },
  text: { lineHeight: normalize(18) },
});
