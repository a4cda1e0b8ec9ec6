import { monotonicNow } from '@device/tools/monotonic';
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXLinkText, VXText } from '@platform/ui/VXText';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LINK } from './formStyles';

const text = textsOf('otp');

const OTP_TIME_LIMIT = 30_000;
const OTP_INTERVAL = 1000;

/** Offers another code once the last one has had its time to arrive. */
export function OTPCountdownTimer({ onResend }: { onResend: () => void }) {
  const [start, setStart] = useState(monotonicNow);
  const [now, setNow] = useState(start);
  // By the clock, since nothing ticks while the player looks for the SMS in another app.
  const secondsLeft = Math.max(0, Math.ceil((start + OTP_TIME_LIMIT - now) / OTP_INTERVAL));
  const isOver = secondsLeft === 0;
  useEffect(() => {
    if (!isOver) {
      const timer = setInterval(() => setNow(monotonicNow()), OTP_INTERVAL);
      return () => clearInterval(timer);
    }
  }, [isOver]);

  if (isOver) {
    return (
      <VXLinkText
        accessibilityRole="button"
        onPress={() => {
          onResend();
          setStart(monotonicNow());
          setNow(monotonicNow());
        }}
        style={[styles.line, styles.link]}
        type={fontType.BC_12}
        weight={FONTS.semiBold}
      >
        {text('resendOTP')}
      </VXLinkText>
    );
  }
  return (
    <View style={[styles.line, styles.row]}>
      <VXText style={styles.quiet} type={fontType.BC_12}>
        {text('resendTimerPrefix')}
      </VXText>
      <VXText style={styles.figures} type={fontType.BC_12} weight={FONTS.semiBold}>
        {secondsLeft}
      </VXText>
      <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
        {text('second')}
      </VXText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { alignSelf: 'center', marginTop: normalize(15) },
  row: { flexDirection: 'row' },
  quiet: { color: PALETTE.quiet },
  // The line stands still while they change.
  figures: { width: normalize(24), textAlign: 'center' },
  link: { lineHeight: normalize(20), color: LINK, textDecorationLine: 'underline' },
});
