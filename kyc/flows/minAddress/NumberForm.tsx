import { responsivePX } from '@kyc/base/theme/responsivePX';
import { DropDown, type DropDownOption } from '@kyc/base/ui/DropDown';
import { HyperLink } from '@kyc/base/ui/Text';
import { getErrorReasonByCode } from '@kyc/engine/details';
import type { GatewayReply } from '@kyc/engine/gateway/calls';
import { trackEvent } from '@kyc/engine/trackEvent';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { HeaderTextInput, type HeaderTextInputProps } from '@kyc/engine/ui/HeaderTextInput';
import { withoutBlanks } from '@kyc/engine/ui/inputFormat';
import type { MinPoaConfig, NumberedDocument } from '@kyc/engine/uiConfig';
import { type ReactNode, useCallback, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Consent } from '../ui/Consent';

export type SuccessParent = keyof MinPoaConfig['successScreenMessage'];

/** Properties that the screen passes to the form of each document type. */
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
  /** Name of the document in user events. */
  documentInEvents: string;
  successScreenParent: SuccessParent;
  field: Pick<HeaderTextInputProps, 'defaultValue' | 'keyboardType' | 'autoCapitalize' | 'format'>;
  onChangeNumber: (text: string) => void;
  numberError: string;
  setNumberError: (text: string) => void;
  /** Whether all fields are filled in. The consent is checked separately. */
  isComplete: boolean;
  /** Returns whether the input is valid, and otherwise shows an error. Called before it is sent. */
  check: () => boolean;
  send: (consent: boolean) => Promise<GatewayReply | undefined>;
  /** Shown below the number. */
  children?: ReactNode;
}

/** Form for all document types: selection of the document, its number, consent and button. */
export function NumberForm({
  document,
  documentInEvents,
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
  /** Error text if there was no reply. The user can then send the same number again. */
  const [failure, setFailure] = useState('');
  /**
   * Whether the user has changed the number since it was sent. A refusal of the old number is then
   * not shown.
   */
  const hasChanged = useRef(false);
  const changeConsent = useCallback(
    (consentValue: boolean) => {
      setConsentGiven(consentValue);
      trackEvent('NB_CONSENT_CLICKED', { consentValue, document: documentInEvents });
    },
    [documentInEvents],
  );

  const verify = async () => {
    trackEvent('NUMBER_BASED_FLOW_VERIFY_BUTTON_CLICKED', { document: documentInEvents });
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
          format={withoutBlanks}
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
              documentType: documentInEvents,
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
  // Shows the open list above the elements that follow.
  raised: { zIndex: 1 },
  form: { gap: responsivePX(16), flexGrow: 1, padding: responsivePX(16) },
  foot: { padding: responsivePX(16) },
});
