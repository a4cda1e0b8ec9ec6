/*
 * Lets the player type a code and shows how far the flow has got with it. Each change of the text
 * goes to `flow.enter`, and the cleaned code comes back through `state`, so the input never holds
 * a text of its own. The button and the keyboard's submit key share one action: it checks the code
 * at first and links it once `referralCodeApplied` is set, which also locks the input and changes
 * the button's label. The only state kept here is the focus, which affects nothing but the field's
 * edge.
 */
import { TapBlocker } from '@device/dialogs/TapBlocker';
import { isIos } from '@device/phone/platform';
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { COLORS } from '@platform/ui/colors';
import { TextInput } from '@platform/ui/fields';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { FieldError } from '../FieldError';
import { CARET, fieldEdge, formStyles, LINK } from '../formStyles';
import type { ReferralCodeFlow, ReferralCodeState } from './referralCodeFlow';

const text = textsOf('loginReferral');

interface Props {
  flow: ReferralCodeFlow;
  state: ReferralCodeState;
}

/**
 * `flow.enter` and `flow.skip` are handed over as bare functions. That works because the flow
 * keeps its data in a closure; methods that use `this` would break here.
 */
export function ReferralCodeForm({ flow, state }: Props) {
  const { code, referralCodeApplied, buttonLoader, errorMessage } = state;
  const [isFocused, setFocused] = useState(false);
  // An accepted code counts as focused, so the field keeps its highlighted edge after the input
  // has lost the focus and become read-only.
  const edge = fieldEdge({
    isFocused: isFocused || referralCodeApplied,
    isFilled: Boolean(code),
    isWrong: Boolean(errorMessage),
  });
  // The keyboard's key can call this with an empty field or during a request, when the button
  // wouldn't help. `flow.submit` returns early in both cases, so no check is needed here.
  const submit = () => void flow.submit();
  return (
    <View>
      <VXText style={formStyles.heading} type={fontType.BC_20} weight={FONTS.semiBold}>
        {text('label')}
      </VXText>
      <View style={[formStyles.field, styles.field, edge]}>
        <TextInput
          accessibilityLabel={text('label')}
          autoCapitalize="characters"
          autoCorrect={false}
          editable={!referralCodeApplied}
          keyboardType={isIos() ? 'default' : 'visible-password'}
          onBlur={() => setFocused(false)}
          onChangeText={flow.enter}
          onFocus={() => setFocused(true)}
          onSubmitEditing={submit}
          placeholder={text('placeHolder')}
          placeholderTextColor={PALETTE.dimmed}
          selectionColor={CARET}
          style={[
            formStyles.input,
            styles.input,
            Boolean(code) && styles.code,
            referralCodeApplied && styles.applied,
          ]}
          testID="referral-input"
          value={code}
        />
        {referralCodeApplied && (
          <Image
            accessibilityLabel={text('codeApplied')}
            source={platformImages['update-check']}
            style={styles.tick}
          />
        )}
      </View>
      <FieldError testID="referral-error-message" text={errorMessage} />
      <GradientButtonWithLoader
        buttonLabel={text(referralCodeApplied ? 'continueBtnLabel' : 'applyButton')}
        customButtonContainerStyle={formStyles.button}
        disabled={!code}
        onButtonPress={submit}
        showLoader={buttonLoader}
        testID="referral-button"
      />
      <View>
        <RippleSurface onPress={flow.skip} style={styles.skip} testID="referral-skip-button">
          <VXText type={fontType.BC_14} weight={FONTS.semiBold}>
            {textsOf('common')('skip')}
          </VXText>
        </RippleSurface>
        {/* The app may open this screen by itself, while the player is about to press "Verify" there. */}
        <TapBlocker blocks="earlyTaps" />
      </View>
    </View>
  );
}

/**
 * The input's styles are applied in the order `input`, `code`, `applied`, and later ones win. An
 * accepted code thus gets the semi-bold font and link colour from `applied`, but keeps the size of
 * 16 and the letter spacing from `code`.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: normalize(20),
    paddingHorizontal: normalize(16),
  },
  input: { flex: 1, height: '100%', fontSize: normalize(14) },
  code: { fontFamily: FONTS.medium, fontSize: normalize(16), letterSpacing: 1 },
  applied: { color: LINK, fontFamily: FONTS.semiBold },
  tick: { width: normalize(26), height: normalize(26) },
  skip: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    width: '50%',
    height: normalize(44),
    marginTop: normalize(16),
    borderWidth: 1.5,
    borderColor: PALETTE.fieldLine,
    borderRadius: normalize(22),
    backgroundColor: COLORS.transparent,
  },
});
