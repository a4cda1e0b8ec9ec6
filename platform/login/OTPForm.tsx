/*
 * Draws the form for the code from the SMS. It keeps no state of its own: digits go to
 * `flow.enterCode` and come back in `state.code`, and the other controls call the flow to verify,
 * to request another code or to change the number.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXLinkText, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { FieldError } from './FieldError';
import { formStyles, LINK } from './formStyles';
import { OTPCountdownTimer } from './OTPCountdownTimer';
import { OTPInput } from './OTPInput';
import type { createOTPFlow, OTPState } from './otpFlow';

interface Props {
  mobileNumber: string;
  state: OTPState;
  /**
   * Its methods are passed on as bare functions, so they must work without `this`.
   */
  flow: ReturnType<typeof createOTPFlow>;
}

const text = textsOf('otp');

/**
 * `state.problem` has two effects: its text appears under the input, and its presence marks the
 * input as wrong, which also moves the focus back to the first field. `canVerify` alone disables
 * the button, while `isBusy` only shows the loader, so the flow has to keep the two consistent.
 * The countdown restarts itself on a press, without waiting for the result of `flow.resend`.
 */
export function OTPForm({ mobileNumber, state, flow }: Props) {
  return (
    <View>
      <VXText style={formStyles.heading} type={fontType.BC_20} weight={FONTS.semiBold}>
        {text('title')}
      </VXText>
      <VXText style={formStyles.instruction} type={fontType.BC_12}>
        {text('enterOTPInstruction1')}
        {'\n'}
        {text('enterOTPInstruction2')}{' '}
        <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
          {mobileNumber}
        </VXText>
        .{' '}
        <VXLinkText
          accessibilityRole="link"
          onPress={flow.edit}
          style={styles.edit}
          type={fontType.BC_12}
          weight={FONTS.semiBold}
        >
          {text('edit')}
        </VXLinkText>
      </VXText>
      <OTPInput code={state.code} isWrong={Boolean(state.problem)} onEnter={flow.enterCode} />
      <FieldError testID="otp-error-message" text={state.problem} />
      <GradientButtonWithLoader
        buttonLabel={text('verify')}
        customButtonContainerStyle={[formStyles.button, styles.button]}
        disabled={!state.canVerify}
        onButtonPress={flow.verify}
        showLoader={state.isBusy}
        testID="otp-button"
      />
      <OTPCountdownTimer onResend={flow.resend} />
    </View>
  );
}

/**
 * `button` follows `formStyles.button` in the style array, so its top margin wins.
 */
const styles = StyleSheet.create({
  edit: { color: LINK, textDecorationLine: 'underline' },
  button: { marginTop: normalize(20) },
});
