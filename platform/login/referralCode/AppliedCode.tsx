/*
 * Draws the card for a code that counts as accepted from the moment the screen opens, so it has no
 * input field. `ReferralCode` owns the flow and passes it in with its current state; the card
 * itself reads only the phone number from the store. Since the flow starts with
 * `referralCodeApplied` set here, the first press on the button already links the code instead of
 * checking it. If linking fails, the text arrives in `state.errorMessage` and the card stays, so
 * that another press tries again.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { FieldError } from '../FieldError';
import type { ReferralCodeFlow, ReferralCodeState } from './referralCodeFlow';

const text = textsOf('loginReferral');

/**
 * Shows the referral code of the invitation that opened the app. The player only has to press
 * "Continue".
 */
export function AppliedCode({ flow, state }: { flow: ReferralCodeFlow; state: ReferralCodeState }) {
  // `linkCode` reads the same field when it sends the request, so the player sees the number that
  // the code gets linked to.
  const mobile = useSelector(({ profileStore }: PlatformState) => profileStore.mobileNumber);
  return (
    <View style={styles.card}>
      <VXText color={COLORS.black17} type={fontType.BC_12}>
        {text('mobileNumber')}
        <VXText color={COLORS.black1} type={fontType.BC_12} weight={FONTS.semiBold}>
          {mobile}
        </VXText>
      </VXText>
      <View style={styles.box}>
        <VXText color={COLORS.black1} style={styles.code} type={fontType.BC_24} weight={FONTS.bold}>
          {state.code}
        </VXText>
        <View style={styles.divider} />
        <View style={styles.state}>
          <Image source={platformImages['update-check']} style={styles.tick} />
          <VXText color="#00753B" type={fontType.BC_12} weight={FONTS.medium}>
            {text('codeApplied')}
          </VXText>
        </View>
      </View>
      <FieldError testID="referral-error-message" text={state.errorMessage} />
      <GradientButtonWithLoader
        buttonLabel={text('continueBtnLabel')}
        customButtonContainerStyle={styles.button}
        disabled={state.buttonLoader}
        onButtonPress={() => void flow.submit()}
        showLoader={state.buttonLoader}
        testID="referral-continue-button"
      />
    </View>
  );
}

/**
 * The card centres its children, which shrinks them to their content. The box and the button
 * therefore stretch themselves to the full width, and the divider, which has no content, would
 * have no width at all without `alignSelf`.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    padding: normalize(16),
    borderRadius: normalize(10),
    backgroundColor: COLORS.white,
  },
  box: {
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: normalize(12),
    marginTop: normalize(12),
    padding: normalize(14),
    borderWidth: 1,
    borderColor: '#D9C8F5',
    borderRadius: normalize(10),
    backgroundColor: '#F6F1FC',
  },
  code: { letterSpacing: 1 },
  divider: { alignSelf: 'stretch', height: 1, backgroundColor: '#D3CBE0' },
  state: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  tick: { width: normalize(20), height: normalize(20) },
  button: { alignSelf: 'stretch', marginTop: normalize(16) },
});
