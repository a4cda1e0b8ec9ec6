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

const OTP_TIME_LIMIT_MS = 30_000;
const OTP_INTERVAL_MS = 1000;

/** Counts down 30 s for the SMS to arrive, then shows a link that requests another code. */
export function OTPCountdownTimer({ onResend }: { onResend: () => void }) {
  const [start, setStart] = useState(monotonicNow);
  const [now, setNow] = useState(start);
  // Calculated from the current time, because timers stop while the player reads the SMS in another
  // app.
  const secondsLeft = Math.max(0, Math.ceil((start + OTP_TIME_LIMIT_MS - now) / OTP_INTERVAL_MS));
  const isOver = secondsLeft === 0;
  useEffect(() => {
    if (!isOver) {
      const timer = setInterval(() => setNow(monotonicNow()), OTP_INTERVAL_MS);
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
  // Fixed width, so that the text doesn't move when the number changes.
  figures: { width: normalize(24), textAlign: 'center' },
  link: { lineHeight: normalize(20), color: LINK, textDecorationLine: 'underline' },
});
