import { responsivePX } from '@kyc/base/theme/responsivePX';
import { DropDown, type DropDownOption } from '@kyc/base/ui/DropDown';
import { HyperLink } from '@kyc/base/ui/Text';
import { getErrorReasonByCode } from '@kyc/engine/details';
import type { GatewayReply } from '@kyc/engine/gateway/calls';
import { trackEvent } from '@kyc/engine/trackEvent';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { HeaderTextInput, type HeaderTextInputProps } from '@kyc/engine/ui/HeaderTextInput';
import type { MinPoaConfig, NumberedDocument } from '@kyc/engine/uiConfig';
import { type ReactNode, useCallback, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Consent } from '../ui/Consent';

export type SuccessParent = keyof MinPoaConfig['successScreenMessage'];

/** What the screen gives to the form of each document. */
export interface FormProps {
  uiConfig: MinPoaConfig;
  successCallback: (success: { successScreenParent: SuccessParent }) => void;
  onSelectOption: (option: Pick<DropDownOption, 'key' | 'text'>) => void;
  customOptionComponents: readonly DropDownOption[];
  defaultSelectedOption: Pick<DropDownOption, 'key' | 'text'>;
  refToChildFunctionOfDropdown: { setCloseDropdown?: () => void };
}

interface NumberFormProps extends FormProps {
  document: NumberedDocument;
  /** What the document is called in events. */
  eventName: string;
  successScreenParent: SuccessParent;
  field: Pick<HeaderTextInputProps, 'defaultValue' | 'keyboardType' | 'autoCapitalize'>;
  onChangeNumber: (text: string) => void;
  numberError: string;
  setNumberError: (text: string) => void;
  /** Whether all but the consent is there. */
  isComplete: boolean;
  /** Says what is wrong and answers no, or lets the request go. */
  check: () => boolean;
  send: (consent: boolean) => Promise<GatewayReply | undefined>;
  /** Under the number. */
  children?: ReactNode;
}

/** What the forms of all documents have in common. */
export function NumberForm({
  document,
  eventName,
  successScreenParent,
  uiConfig,
  field,
  onChangeNumber,
  numberError,
  setNumberError,
  isComplete,
  check,
  send,
  children,
  successCallback,
  onSelectOption,
  customOptionComponents,
  defaultSelectedOption,
  refToChildFunctionOfDropdown,
}: NumberFormProps) {
  const { inputs, consent, primaryCTAText } = uiConfig.verificationScreen[document];
  const { title, placeholder, maxLength } = inputs.documentNumber;
  const [isConsentGiven, setConsentGiven] = useState(true);
  /** There was no answer: the number may be sent again as it stands. */
  const [failure, setFailure] = useState('');
  /** Since it was sent: a refusal says nothing about what was typed later. */
  const hasChanged = useRef(false);
  const changeConsent = useCallback(
    (consentValue: boolean) => {
      setConsentGiven(consentValue);
      trackEvent('NB_CONSENT_CLICKED', { consentValue, document: eventName });
    },
    [eventName],
  );

  const verify = async () => {
    trackEvent('NUMBER_BASED_FLOW_VERIFY_BUTTON_CLICKED', { document: eventName });
    if (!check()) {
      return;
    }
    setFailure('');
    hasChanged.current = false;
    const status = (await send(isConsentGiven))?.status;
    if (status?.code === 200) {
      successCallback({ successScreenParent });
    } else if (!status) {
      setFailure(uiConfig.errorCodeMapping.default ?? '');
    } else if (!hasChanged.current) {
      setNumberError(getErrorReasonByCode(status.code, uiConfig.errorCodeMapping) ?? '');
    }
  };
  return (
    <>
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        <View style={styles.raised}>
          <DropDown
            customOptionComponents={customOptionComponents}
            defaultSelectedOption={{ ...defaultSelectedOption, customComponent: null }}
            onClickedOption={() =>
              trackEvent('NB_DOCUMENT_DROPDOWN_CLICKED', {
                existingOption: defaultSelectedOption.key,
              })
            }
            onSelectOption={onSelectOption}
            refToChildFunction={refToChildFunctionOfDropdown}
          />
        </View>
        <HeaderTextInput
          {...field}
          errorText={numberError || failure}
          maxLength={maxLength}
          onChangeText={(text) => {
            hasChanged.current = true;
            setFailure('');
            onChangeNumber(text);
          }}
          onFocus={() => refToChildFunctionOfDropdown.setCloseDropdown?.()}
          onTouchStart={() =>
            trackEvent('INPUT_FIELD_CARD_CLICKED', {
              documentType: eventName,
              inputFieldName: title,
            })
          }
          placeholder={placeholder}
          title={title}
        />
        {children}
        <Consent isGivenAtFirst message={consent.consentMessage} onChange={changeConsent}>
          <HyperLink url={consent.consentReadMoreUrl} variant="h4Regular">
            {consent.consentReadMoreText}
          </HyperLink>
        </Consent>
      </ScrollView>
      <View style={styles.foot}>
        <CustomButtonComponent
          buttonVariant="primaryButton"
          disabled={!isComplete || numberError !== '' || !isConsentGiven}
          onPress={verify}
          showLoader
          title={primaryCTAText}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  // The open list lies over all that follows.
  raised: { zIndex: 1 },
  form: { gap: responsivePX(16), flexGrow: 1, padding: responsivePX(16) },
  foot: { padding: responsivePX(16) },
});
