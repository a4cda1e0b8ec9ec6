/*
 * Draws the form for the phone number from the state of the login flow and reports every input
 * back to that flow. Typed text goes to `flow.enterNumber` and returns as `phoneNumber`, so the
 * field shows what the flow has stored. The only state kept here is whether the field has the
 * focus.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { COLORS } from '@platform/ui/colors';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { FieldError } from './FieldError';
import { CARET, fieldEdge, formStyles } from './formStyles';
import type { LoginFlow } from './loginFlow';
import type { LoginState } from './loginState';
import { OneTapButton } from './OneTapButton';
import { isValidPhoneNumber } from './phoneNumber';
import { ReferralRow } from './ReferralRow';

const text = textsOf('login');

/**
 * The main button needs a valid number, accepted terms and no running request. The keyboard's
 * submit key calls the same `flow.submit` without these conditions, so the flow can't take them
 * for granted. The one-tap button is dimmed only while the terms aren't accepted; if just
 * `oneTapEnabled` is false, it ignores presses but keeps its full colour.
 */
export function LoginForm({ state, flow }: { state: LoginState; flow: LoginFlow }) {
  // An empty `problem` means that nothing is wrong: the edge is then not marked as wrong, and
  // `FieldError` renders nothing.
  const { phoneNumber, problem, tncAccepted, isRequesting } = state;
  const [isFocused, setFocused] = useState(false);
  const edge = fieldEdge({ isFocused, isFilled: phoneNumber !== '', isWrong: problem !== '' });
  return (
    <View>
      <VXText type={fontType.BC_20} weight={FONTS.semiBold} style={formStyles.heading}>
        {text('loginSignupTitle')}
      </VXText>
      <VXText type={fontType.BC_12} style={formStyles.instruction}>
        {text('enterMobileMsg')}
      </VXText>
      <View style={[formStyles.field, styles.field, edge]}>
        <VXText type={fontType.BC_16} color={PALETTE.link}>
          +91
        </VXText>
        <View style={styles.divider} />
        <TextInput
          allowFontScaling={false}
          accessibilityLabel="Mobile number"
          autoComplete="tel-national"
          inputMode="numeric"
          cursorColor={CARET}
          onBlur={() => setFocused(false)}
          onChangeText={flow.enterNumber}
          onFocus={() => setFocused(true)}
          onSubmitEditing={flow.submit}
          placeholder="Enter mobile number"
          placeholderTextColor={COLORS.white6}
          style={[formStyles.input, styles.input, phoneNumber !== '' && styles.filled]}
          testID="login-input"
          value={phoneNumber}
        />
      </View>
      <FieldError text={problem} />
      <GradientButtonWithLoader
        buttonLabel="Get Started"
        customButtonContainerStyle={formStyles.button}
        disabled={isRequesting || !isValidPhoneNumber(phoneNumber) || !tncAccepted}
        onButtonPress={flow.submit}
        showLoader={isRequesting}
        testID="login-button"
      />
      {state.showOneTap ? (
        <OneTapButton
          dimmed={!tncAccepted}
          enabled={state.oneTapEnabled && tncAccepted}
          onPress={flow.pressOneTap}
        />
      ) : null}
      <ReferralRow
        checked={state.haveReferral}
        isApplied={state.referralAutoApplied}
        isLoading={state.referralLoading}
        onPress={flow.toggleReferral}
      />
    </View>
  );
}

/**
 * `filled` stands after `input` in the style array and overrides its font. The placeholder
 * therefore has size 14, and the number has size 18, semi-bold and spaced, from the first
 * character on.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: normalize(18),
    paddingLeft: normalize(15),
  },
  divider: {
    width: 1,
    height: normalize(22),
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
    marginHorizontal: normalize(12),
  },
  input: { flex: 1, height: '100%', fontFamily: FONTS.regular, fontSize: normalize(14) },
  filled: { fontFamily: FONTS.semiBold, fontSize: normalize(18), letterSpacing: 1 },
});
