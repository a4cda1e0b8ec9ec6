/*
 * Shows the form for a UPI id, or a view of the running or finished verification in its place.
 * `useUpiId` owns the typed text, the error and the payout state, and this component chooses what
 * to render from them. Typing, suggestions and handle buttons all go through `handleUpiChange`, so
 * each of them also clears the old error. The button at the bottom starts the verification, whose
 * state changes then switch the view.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Icon } from '@kyc/base/ui/Icon';
import { Breakline } from '@kyc/base/ui/layout';
import { Text } from '@kyc/base/ui/Text';
import { useUpiConfig } from '@kyc/engine/kycState';
import { trackEvent } from '@kyc/engine/trackEvent';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { HeaderTextInput } from '@kyc/engine/ui/HeaderTextInput';
import { withoutBlanks } from '@kyc/engine/ui/inputFormat';
import { useNavigation } from '@react-navigation/native';
import { Fragment, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PayoutState } from '../payoutState';
import { InProgressScreen, PendingScreen, SuccessScreen } from '../ui/resultViews';
import { SafeAreaScreen } from '../ui/SafeAreaScreen';
import { TermsLine } from '../ui/TermsLine';
import { TitleBar } from '../ui/TitleBar';
import { HowToFindUpi } from './HowToFindUpi';
import { suggestionsFor, withHandle } from './upiIds';
import { useUpiId } from './useUpiId';

/** Verifies the UPI id to which winnings are paid. */
export function UpiScreen() {
  const config = useUpiConfig();
  const { mainScreen, fields, commonlyUsedVpaFamilies, progressScreen, successScreen } = config;
  // `upi` keeps the rest of what the hook returns: the error text, the validity and the function
  // that starts the verification.
  const { state, upiId, handleUpiChange, ...upi } = useUpiId(config);
  const { colors } = useTheme();
  const navigation = useNavigation();
  // Kept here and not in the sheet, because the link in the form opens the sheet and the sheet's
  // own controls close it.
  const [isHelping, setHelping] = useState(false);

  // The views below replace the whole form, including the text input. After a failure the form is
  // mounted again and gets the id back through `defaultValue`, because the hook has kept it. These
  // returns must stay below all hooks.
  if (state === PayoutState.STARTED) {
    const { text, subText, icon } = progressScreen;
    return <InProgressScreen iconUri={icon} subTitle={subText} title={text} />;
  }
  // The icon comes from `config.icons` and not from `successScreen`, because `SuccessScreen` can
  // only play an animation.
  if (state === PayoutState.SUCCESS) {
    const { text, subText } = successScreen;
    return <SuccessScreen iconUri={config.icons.successLottie} subTitle={subText} title={text} />;
  }
  // Uses the icon of the progress view, while the texts are fixed in `PendingScreen`.
  if (state === PayoutState.PENDING) {
    return <PendingScreen iconUri={progressScreen.icon} />;
  }
  const suggestions = suggestionsFor(upiId, commonlyUsedVpaFamilies);
  return (
    <SafeAreaScreen>
      <TitleBar onBackPress={() => navigation.goBack()} title={mainScreen.title} />
      <KeyboardAvoidingView behavior="padding" style={styles.filling}>
        <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
          <View style={styles.row}>
            <Text style={styles.filling} variant="h3Bold">
              {mainScreen.headingLeftText}
            </Text>
            <TouchableOpacity
              accessibilityLabel={mainScreen.headingRightText}
              accessibilityRole="button"
              hitSlop={responsivePX(12)}
              onPress={() => {
                // Sent by the link only; the tabs and the closing of the sheet have their own
                // events.
                trackEvent('UPI_HOWTOFINDUPI_CLICKED', { fieldName: 'How_to_find_upi_id' });
                setHelping(true);
              }}
            >
              <Text color="primary" style={styles.underlined} variant="h4Medium">
                {mainScreen.headingRightText}
              </Text>
            </TouchableOpacity>
          </View>
          <View style={styles.raised}>
            <HeaderTextInput
              autoCapitalize="none"
              autoCorrect={false}
              defaultValue={upiId}
              errorText={upi.errorText}
              format={withoutBlanks}
              keyboardType="email-address"
              onChangeText={handleUpiChange}
              placeholder={fields.documentNumber.placeholder}
              title={fields.documentNumber.title}
            />
            {suggestions.length > 0 && (
              <View
                style={[
                  styles.suggestions,
                  { borderColor: colors.stroke, backgroundColor: colors.cardBackground },
                ]}
              >
                {suggestions.map((suggestion, index) => (
                  <Fragment key={suggestion}>
                    {index > 0 && <Breakline />}
                    <TouchableOpacity
                      accessibilityRole="button"
                      onPress={() => handleUpiChange(suggestion)}
                      style={styles.suggestion}
                    >
                      <Text>{suggestion}</Text>
                    </TouchableOpacity>
                  </Fragment>
                ))}
              </View>
            )}
          </View>
          <View style={styles.chips}>
            {commonlyUsedVpaFamilies.map((option) => (
              <TouchableOpacity
                key={option}
                accessibilityRole="button"
                onPress={() => {
                  // Contains the handle only, not the name that the user has typed.
                  trackEvent('UPI_UPITAG_CLICKED', { option });
                  handleUpiChange(withHandle(upiId, option));
                }}
                style={[styles.chip, { borderColor: colors.tertiaryText }]}
              >
                <Text variant="h4Medium">{option}</Text>
              </TouchableOpacity>
            ))}
          </View>
          <View style={styles.row}>
            <Icon src={{ uri: mainScreen.consentIcon }} variant="xxs" />
            <Text color="secondaryText" style={styles.filling} variant="h4Regular">
              {mainScreen.consentMessage}
            </Text>
          </View>
        </ScrollView>
        <View style={styles.foot}>
          <TermsLine {...mainScreen} />
          <CustomButtonComponent
            buttonVariant="primaryButton"
            disabled={!upi.isValid}
            onPress={upi.handleVerifyUpi}
            showLoader
            title={mainScreen.primaryCTA}
          />
        </View>
      </KeyboardAvoidingView>
      <HowToFindUpi
        onClose={() => {
          // Sent for both ways of closing, since the sheet uses the same `onClose` for its own
          // control and for its button.
          trackEvent('UPI_HOWTOFINDUPI_CLOSE_CLICKED');
          setHelping(false);
        }}
        texts={config.findUpiSection}
        visible={isHelping}
      />
    </SafeAreaScreen>
  );
}

/**
 * `suggestions` is positioned absolutely, so the list covers the handle buttons below the input
 * instead of pushing them down. Its `top` is measured from the `raised` view around the input and
 * has to change if the height of the input does. `filling` takes the remaining width in a row, and
 * the remaining height when it is used for the keyboard view.
 */
const styles = StyleSheet.create({
  filling: { flex: 1 },
  form: { gap: responsivePX(16), padding: responsivePX(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: responsivePX(8) },
  underlined: { textDecorationLine: 'underline' },
  // Shows the suggestions above the elements that follow.
  raised: { zIndex: 1 },
  suggestions: {
    position: 'absolute',
    top: responsivePX(62),
    left: 0,
    right: 0,
    borderWidth: 1,
    borderRadius: responsivePX(8),
  },
  suggestion: {
    justifyContent: 'center',
    minHeight: responsivePX(44),
    paddingHorizontal: responsivePX(12),
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: responsivePX(8) },
  chip: {
    justifyContent: 'center',
    minHeight: responsivePX(36),
    borderWidth: 1,
    borderRadius: responsivePX(18),
    paddingHorizontal: responsivePX(14),
  },
  foot: { padding: responsivePX(16) },
});
