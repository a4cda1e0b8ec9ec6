/*
 * Lets the user type the PAN, checks it against the configured pattern and length, and sends it to
 * the gateway. The form doesn't judge the reply: it passes the reply and the input to
 * `onInputSubmit`, and the parent answers with new props or another view. An error from the parent
 * arrives as `errorText` and is copied into local state, so that typing can remove it while the
 * prop stays the same.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Text } from '@kyc/base/ui/Text';
import type { GatewayReply } from '@kyc/engine/gateway/calls';
import { minPOIInitiateVerification, type PartialVerification } from '@kyc/engine/gateway/numbers';
import { trackEvent } from '@kyc/engine/trackEvent';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { HeaderTextInput } from '@kyc/engine/ui/HeaderTextInput';
import { withoutBlanks } from '@kyc/engine/ui/inputFormat';
import type { MinPoiFormConfig } from '@kyc/engine/uiConfig';
import { regexMatch } from '@kyc/engine/validations';
import type { DocumentType } from '@kyc/engine/vocabulary';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Consent } from '../ui/Consent';

export interface InputDetails {
  /** As typed, so it can contain lower case. */
  documentNumber: string;
  isConsentGiven: boolean;
}

interface MinPOIInputFormProps {
  /**
   * Affects only the user events here. The texts of the two screens differ through `uiConfig`.
   */
  screen: 'inputScreen' | 'failureScreen';
  uiConfig: MinPoiFormConfig;
  documentType: DocumentType;
  inputDetails?: InputDetails;
  /** Shown instead of the subtitle until the user changes the number. */
  errorText: string;
  onInputSubmit: (
    input: InputDetails,
    reply: GatewayReply<PartialVerification> | undefined,
  ) => void;
}

const INVALID_NUMBER = 'Invalid Document Number';

export function MinPOIInputForm({
  screen,
  uiConfig: { title, subTitle, inputs, infoSection, consent, primaryCTAText },
  documentType,
  inputDetails,
  errorText,
  onInputSubmit,
}: MinPOIInputFormProps) {
  const { cardBackground, errorRed } = useTheme().colors;
  const field = inputs?.documentNumber;
  const [documentNumber, setDocumentNumber] = useState(inputDetails?.documentNumber ?? '');
  // Starts as false even if `inputDetails` has a number. After coming back from the confirmation
  // the user has to consent again, while a failed attempt keeps the consent because the form stays
  // mounted.
  const [isConsentGiven, setConsentGiven] = useState(false);
  const [inputError, setInputError] = useState('');
  const [shownError, setShownError] = useState(errorText);
  const isInputScreen = screen === 'inputScreen';
  // Runs on mount and after each attempt that leaves the form open. It reads `isInputScreen`
  // without making it a dependency of the effect.
  const showError = useEffectEvent((error: string) => {
    setShownError(error);
    if (isInputScreen) {
      trackEvent('MP_ENTERPANSCREEN_LOADED', { documentName: 'pan' });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies(inputDetails): shows the error again if the next attempt fails in the same way
  useEffect(() => showError(errorText), [inputDetails, errorText]);

  // The state keeps the text as typed, so it is converted here as it is for the request. With a
  // pattern like `^[A-Z]+$`, "abc" is tested as "ABC" and passes. Without a required pattern every
  // text passes, even an empty one, which is why `isReady` tests for that separately.
  const isValid = (text: string) =>
    !field?.isRegexCheckRequired || regexMatch(text.toUpperCase(), field.regex);

  const changeConsent = useCallback((isGiven: boolean) => {
    setConsentGiven(isGiven);
    if (isGiven) {
      trackEvent('MP_CONSENT_CLICKED', { documentName: 'pan' });
    }
  }, []);

  const submit = async () => {
    // Sent before the request. If the request fails, the parent sends the same event again with
    // the reason and the code.
    trackEvent('MP_ENTERPANSCREENSUBMIT_CLICKED', { documentName: 'pan' });
    // The gateway gets upper case, while the parent gets the text as typed: "abc" is sent as "ABC"
    // but restored as "abc". Both come from the render in which the button was pressed, so typing
    // during the request changes neither.
    const reply = await minPOIInitiateVerification(documentNumber.toUpperCase(), documentType);
    onInputSubmit({ documentNumber, isConsentGiven }, reply);
  };
  // If no maximum length is configured, the limit is 0. As an empty number is refused too, the
  // button then stays disabled.
  const isReady =
    isValid(documentNumber) &&
    documentNumber !== '' &&
    (isConsentGiven || !consent.displayConsent) &&
    documentNumber.length <= (field?.maxLength ?? 0);
  return (
    <View style={styles.form}>
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={styles.title} variant="h1Bold">
          {title}
        </Text>
        {shownError ? (
          <Text color="errorRed" role="alert">
            {shownError}
          </Text>
        ) : (
          <Text color="secondaryText">{subTitle}</Text>
        )}
      </View>
      <HeaderTextInput
        autoCapitalize="characters"
        backgroundColor={cardBackground}
        containerStyle={styles.field}
        defaultValue={documentNumber}
        errorText={inputError}
        format={withoutBlanks}
        maxLength={field?.maxLength}
        onChangeText={(text) => {
          // Every change removes the gateway's error, which belonged to the previous number, and
          // checks the new text. With a pattern for the complete number, the message therefore
          // also shows while the user is still typing.
          setDocumentNumber(text);
          setShownError('');
          setInputError(isValid(text) ? '' : INVALID_NUMBER);
        }}
        onTouchEnd={() => {
          if (isInputScreen) {
            trackEvent('MP_ENTERPANSCREENINPUTFIELD_CLICKED', { documentName: 'pan' });
          }
        }}
        placeholder={field?.placeholder}
        textInputStyle={shownError !== '' && { borderColor: errorRed }}
        title={field?.title}
      />
      {infoSection && (
        <Text color="secondaryText" variant="h4Regular">
          <Text color="errorRed" variant="h4Regular">
            {'Note: '}
          </Text>
          {infoSection.text}
        </Text>
      )}
      {consent.displayConsent && (
        <Consent message={consent.consentMessage} onChange={changeConsent} />
      )}
      <CustomButtonComponent
        buttonVariant="primaryButton"
        disabled={!isReady}
        onPress={submit}
        showLoader
        title={primaryCTAText}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: responsivePX(14) },
  field: { backgroundColor: 'transparent' },
  heading: { gap: responsivePX(4) },
  title: { marginRight: responsivePX(32) },
});
