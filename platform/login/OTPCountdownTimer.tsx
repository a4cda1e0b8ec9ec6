import { languagesJson } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXLinkText, VXText } from '@platform/ui/VXText';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

const OTP_TIME_LIMIT = 30;
const OTP_INTERVAL = 1000;

/** Offers another code once the last one has had its time to arrive. */
export function OTPCountdownTimer({ onResend }: { onResend: () => void }) {
  const [secondsLeft, setSecondsLeft] = useState(OTP_TIME_LIMIT);
  useEffect(() => {
    if (secondsLeft > 0) {
      const timer = setTimeout(() => setSecondsLeft(secondsLeft - 1), OTP_INTERVAL);
      return () => clearTimeout(timer);
    }
  }, [secondsLeft]);

  if (secondsLeft === 0) {
    return (
      <VXLinkText
        accessibilityRole="button"
        onPress={() => {
          onResend();
          setSecondsLeft(OTP_TIME_LIMIT);
        }}
        style={[styles.line, styles.link]}
        type={fontType.BC_12}
        weight={FONTS.semiBold}
      >
        {languagesJson.getValue('otp', 'resendOTP')}
      </VXLinkText>
    );
  }
  return (
    <VXText style={[styles.line, styles.quiet]} type={fontType.BC_12}>
      {languagesJson.getValue('otp', 'resendTimerPrefix')}{' '}
      <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
        {secondsLeft} {languagesJson.getValue('otp', 'second')}
      </VXText>
    </VXText>
  );
}

const styles = StyleSheet.create({
  line: { alignSelf: 'center', lineHeight: normalize(20), marginTop: normalize(15) },
  quiet: { color: 'rgba(255, 255, 255, 0.7)' },
  link: { color: '#4CE0A6', textDecorationLine: 'underline' },
});
