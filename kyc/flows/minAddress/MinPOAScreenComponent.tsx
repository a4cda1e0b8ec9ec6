/*
 * Lets the user choose a document, shows the matching number form, and replaces everything with
 * the success screen once that form reports success. On opening it first asks whether the user is
 * already verified, and only if not loads the service statuses that order and disable the choices.
 * The selected option lives here and decides which form is mounted, while the typed number and its
 * errors live in the form.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Text } from '@kyc/base/ui/Text';
import { withGlobalConfig } from '@kyc/engine/context';
import { getMinPOAServiceStatus, getMinPOAVerificationStatus } from '@kyc/engine/gateway/numbers';
import { useMinPoaConfig } from '@kyc/engine/kycState';
import { SCREENS } from '@kyc/engine/screens';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { NumberedDocument } from '@kyc/engine/uiConfig';
import { useScreenName } from '@kyc/engine/useScreenName';
import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { completeAfter } from '../screenHooks';
import { SafeAreaScreen } from '../ui/SafeAreaScreen';
import { TitleBar } from '../ui/TitleBar';
import { AadharScreen } from './AadharScreen';
import { DrivingLicenseScreen } from './DrivingLicenseScreen';
import { DropDownOptionComponent } from './DropDownOptionComponent';
import type { FormProps, SuccessParent } from './NumberForm';
import { SuccessScreen } from './SuccessScreen';
import { type ServiceStatuses, sortOptions, statusesOf } from './serviceStatus';
import { VoterIdScreen } from './VoterIdScreen';

/**
 * The declared type allows a lookup with any string and makes the caller handle undefined, while
 * `satisfies` makes the compiler demand an entry for every `NumberedDocument`.
 */
const FORMS: Readonly<Record<string, ComponentType<FormProps> | undefined>> = {
  aadhar: AadharScreen,
  voter: VoterIdScreen,
  drivingLicense: DrivingLicenseScreen,
} satisfies Record<NumberedDocument, unknown>;

/** Verifies an address by the number of a document, without pictures. */
function MinPOA() {
  const navigation = useNavigation();
  const uiConfig = useMinPoaConfig();
  const { title, subTitle, dropdown } = uiConfig.verificationScreen;
  const [firstOption] = dropdown.options;
  // Without any configured option the key is empty, no form matches and only the title and
  // subtitle appear.
  const [selected, setSelected] = useState({
    key: firstOption?.componentKey ?? '',
    text: firstOption?.text ?? '',
  });
  // Empty until the statuses arrive. `sortOptions` leaves out documents without a status, so the
  // list has no entries until then, although the form of the selected document already works.
  const [statuses, setStatuses] = useState<ServiceStatuses>({});
  const [success, setSuccess] = useState<SuccessParent>();
  // The form receives the object inside this ref, which stays the same across renders, so a
  // function stored on it further down can be called from here.
  const refToChildFunctionOfDropdown = useRef<{ setCloseDropdown?: () => void }>({});
  useScreenName(SCREENS.MIN_POA_SCREEN);

  // As an effect event this sees the current configuration although the effect below runs only on
  // mount. `isMounted` is a function so that its value is read after the wait, not before it.
  const loadStatuses = useEffectEvent(async (isMounted: () => boolean) => {
    const profile = await getMinPOAVerificationStatus();
    if (!isMounted() || profile.status.code !== 200) {
      return;
    }
    // A user who is already verified is finished at once: no landing event is sent and no statuses
    // are requested.
    if (profile.data?.isVerified) {
      completeAfter(0);
      return;
    }
    trackEvent('NUMBER_BASED_FLOW_LANDING_SCREEN_LOADED', {
      documentList: dropdown.options.map(({ text }) => text),
    });
    const { status, data } = await getMinPOAServiceStatus();
    if (status.code === 200 && data) {
      setStatuses(statusesOf(data.verificationMethods, uiConfig.frontEndBackEndMapping));
    }
  });
  useEffect(() => {
    let isMounted = true;
    // If a request fails, the user can still use the form of the first document.
    loadStatuses(() => isMounted).catch(() => {});
    return () => {
      isMounted = false;
    };
  }, []);

  // Must stay below all hooks, since React needs the same hooks to run in each render.
  if (success) {
    return <SuccessScreen successScreenParent={success} />;
  }
  const customOptionComponents = sortOptions(dropdown.options, statuses).map((option) => {
    const { componentKey: key, text } = option;
    const { FLUCTUATING, DOWN } = uiConfig.serviceStatusErrors;
    // For example, with "DOWN" the entry is disabled and shows the error text, with "FLUCTUATING"
    // it stays selectable and shows the warning, and with "UP" it shows neither.
    const disabled = statuses[key] === 'DOWN';
    return {
      key,
      text,
      disabled,
      customComponent: (
        <DropDownOptionComponent
          disabled={disabled}
          errorText={disabled ? DOWN : ''}
          isSelected={text === selected.text}
          text={text}
          warningText={statuses[key] === 'FLUCTUATING' ? FLUCTUATING : ''}
        />
      ),
    };
  });
  // Each document has its own component type, so choosing another one unmounts the old form and
  // drops its number, errors and consent choice.
  const Form = FORMS[selected.key];
  return (
    <SafeAreaScreen
      // Called for every touch that no child handles, so this closes the drop-down list.
      onStartShouldSetResponder={() => {
        refToChildFunctionOfDropdown.current.setCloseDropdown?.();
        // Declines the touch, so this view doesn't take over the gesture.
        return false;
      }}
    >
      <KeyboardAvoidingView behavior="padding" style={styles.filling}>
        <TitleBar
          onBackPress={() => {
            trackEvent('NB_BACK_BUTTON_CLICKED');
            navigation.goBack();
          }}
          title={title}
        />
        <Text color="tertiaryText" style={styles.subTitle}>
          {subTitle}
        </Text>
        {Form && (
          <Form
            customOptionComponents={customOptionComponents}
            defaultSelectedOption={selected}
            onSelectOption={(option) => {
              trackEvent('NB_DOCUMENT_DROPDOWN_OPTION_CLICKED', { optionSelected: option.key });
              setSelected(option);
            }}
            refToChildFunctionOfDropdown={refToChildFunctionOfDropdown.current}
            successCallback={({ successScreenParent }) => setSuccess(successScreenParent)}
            uiConfig={uiConfig}
          />
        )}
      </KeyboardAvoidingView>
    </SafeAreaScreen>
  );
}

export const MinPOAScreenComponent = withGlobalConfig(MinPOA);

const styles = StyleSheet.create({
  filling: { flex: 1 },
  subTitle: { paddingHorizontal: responsivePX(16) },
});
