import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { Checkbox, Tick } from './Checkbox';
import { LINK } from './formStyles';

const text = textsOf('login');

interface Props {
  isLoading: boolean;
  /** The app was opened by an invitation, and the server has accepted its referral code. */
  isApplied: boolean;
  checked: boolean;
  onPress: () => void;
}

/**
 * Checkbox for players who have a referral code. While the code of an invitation is being checked,
 * and after it was accepted, shows that instead.
 */
export function ReferralRow({ isLoading, isApplied, checked, onPress }: Props) {
  if (isLoading || isApplied) {
    return (
      <View style={styles.row}>
        <VXText type={fontType.BC_12}>
          {text(isLoading ? 'referralApplyLoading' : 'referralApplySuccess')}
        </VXText>
        {isLoading ? null : <Tick color={LINK} />}
      </View>
    );
  }
  const [lead, code] = [text('referralPlaceholder1'), text('referralPlaceholder2')];
  return (
    <View style={styles.row}>
      <Checkbox checked={checked} label={lead + code} onPress={onPress} testID="referral-checkbox">
        <VXText type={fontType.BC_12} style={styles.label}>
          {lead}
          <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
            {code}
          </VXText>
        </VXText>
      </Checkbox>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: normalize(6),
    height: normalize(20),
    marginTop: normalize(20),
  },
  label: { color: PALETTE.quiet, marginLeft: normalize(10) },
});
