/*
 * Lists the steps of the referral program as numbered lines under a title. The steps come from the
 * caller as plain strings, and the brand name is filled into each one before it is drawn.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { getBrandName } from '@platform/core/utils/text';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { SectionTitle } from '../SectionTitle';

/**
 * Numbers follow the array order, starting with "1. " for index 0. The step text is also the React
 * key, so two equal steps would clash. Without steps the title remains alone.
 */
export function HowItWorks({ howItWorks = [] }: { howItWorks?: readonly string[] }) {
  return (
    <View style={styles.section}>
      <SectionTitle>{textsOf('referAndEarn')('howReferralWorks')}</SectionTitle>
      {howItWorks.map((step, index) => (
        <View key={step} style={styles.step}>
          <VXText color={PALETTE.dimmed} style={styles.number} type={fontType.BC_12}>
            {`${index + 1}. `}
          </VXText>
          <View style={styles.text}>
            <TextWithLogo
              logoStyle={styles.logo}
              text={getBrandName(step)}
              textColor={PALETTE.dimmed}
              textStyle={styles.line}
              type={fontType.BC_12}
            />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The fixed number width makes all the texts start at the same place, and the equal line heights
 * keep number and first line level.
 */
const styles = StyleSheet.create({
  section: { gap: normalize(4) },
  step: { flexDirection: 'row' },
  number: { width: normalize(16), lineHeight: normalize(18) },
  text: { flex: 1 },
  line: { lineHeight: normalize(18) },
  logo: { width: normalize(14), height: normalize(14), transform: [{ translateY: normalize(2) }] },
});
