/*
 * Turns the configured ways of proving an address into radio buttons, and explains why one of them
 * can't be chosen. Each option combines its configured texts, the PAN check on the workflow and a
 * possible incident of its method. The part for a selected option holds its button and, if
 * configured, a consent. The consent value flows from the check box through `Consent` to `Action`,
 * which disables the button without it. Selection and button press go up to the parent through
 * callbacks.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { BaseModal } from '@kyc/base/ui/BaseModal';
import { CheckBox } from '@kyc/base/ui/CheckBox';
import { Icon } from '@kyc/base/ui/Icon';
import { Breakline } from '@kyc/base/ui/layout';
import { Text } from '@kyc/base/ui/Text';
import { useLandingConfig } from '@kyc/engine/kycState';
import type { VerificationMethod, Workflow } from '@kyc/engine/types';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { type DocumentOption, RadioButton } from '@kyc/engine/ui/RadioButton';
import type { AddressOptionConfig, LandingConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus, DocumentType } from '@kyc/engine/vocabulary';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { trackWithDocuments } from './trackWithDocuments';

export interface AddressOption extends DocumentOption {
  key: VerificationMethod;
}

/** The Aadhaar card is compared with the PAN, so the user has to submit the PAN first. */
export const isAadharPrerequisiteConditionSatisfied = (workflow?: Workflow): boolean =>
  workflow?.workflowDetails.userDocuments.some(
    ({ documentType, documentStatus }) =>
      documentType === DocumentType.PAN &&
      [DocumentStatus.VERIFIED, DocumentStatus.VALIDATED].includes(documentStatus),
  ) ?? false;

/**
 * Returns undefined for 'bank', so callers need a fallback or optional access.
 */
const textsOf = (
  config: LandingConfig,
  key: VerificationMethod,
): AddressOptionConfig | undefined => (key === 'bank' ? undefined : config[key].mainScreen);

interface SelectionProps {
  workflowDetails: Workflow;
  onSelect: (option: AddressOption) => void;
  /** Called for the button of the selected option. */
  onButtonPress: () => void;
}

/** List of documents with which the user can prove an address. */
export function AddressProofSelectionComponent({
  workflowDetails: workflow,
  onSelect,
  onButtonPress,
}: SelectionProps) {
  // Keep the incidents of the moment when the list opened, so that it doesn't change during a tap.
  const [incidents] = useState(
    () => new Map(workflow.incidents?.map((incident) => [incident.method, incident])),
  );
  const config = useLandingConfig();
  const { options } = config.main_screen.categories.POA;
  return (
    <View>
      <Breakline style={styles.line} />
      <RadioButton
        containerStyle={styles.options}
        onSelectOption={onSelect}
        options={options.map(({ key, val, tag }): AddressOption => {
          const incident = incidents.get(key);
          // Checked against the current workflow on every render, unlike the incidents, so this
          // block ends as soon as the PAN is verified or validated.
          const isPanMissing =
            key === 'aadhar_lite' && !isAadharPrerequisiteConditionSatisfied(workflow);
          const { prerequisiteError } = textsOf(config, key) ?? {};
          // A missing PAN takes precedence over an incident. For 'aadhar_lite' without a PAN and
          // with an incident, the user sees the prerequisite text; once the PAN is accepted, the
          // incident's message takes its place.
          const errorText = isPanMissing ? prerequisiteError : incident?.alertMessage;
          // An incident blocks the option only with the status 'down'. With another status its
          // message is shown, but the option can still be selected.
          return {
            key,
            value: val,
            text: val,
            tag,
            disabled: isPanMissing || incident?.status === 'down',
            customComponent: errorText ? <ErrorLine text={errorText} /> : undefined,
            displayCustomComponentOnTop: isPanMissing,
            customComponentOnSelect: <Action onButtonPress={onButtonPress} optionKey={key} />,
          };
        })}
      />
    </View>
  );
}

function ErrorLine({ text }: { text: string }) {
  const { icons } = useLandingConfig().main_screen;
  return (
    <View style={styles.error}>
      <Icon src={{ uri: icons.errorExclamation }} variant="xxs" />
      <Text color="errorRed" style={styles.filling} variant="h4Regular">
        {text}
      </Text>
    </View>
  );
}

interface ActionProps {
  optionKey: VerificationMethod;
  onButtonPress: () => void;
}

function Action({ optionKey, onButtonPress }: ActionProps) {
  const texts = textsOf(useLandingConfig(), optionKey);
  // Starts true because an option without `consentDetails` renders no `Consent` that could change
  // it, and its button must still work.
  const [hasConsent, setConsent] = useState(true);
  return (
    <View style={styles.action}>
      {texts?.consentDetails && (
        <Consent onChange={setConsent} optionKey={optionKey} texts={texts.consentDetails} />
      )}
      <CustomButtonComponent
        buttonVariant="secondaryButton"
        disabled={!hasConsent}
        onPress={onButtonPress}
        title={texts?.primaryCTA}
      />
    </View>
  );
}

interface ConsentProps {
  optionKey: VerificationMethod;
  texts: NonNullable<AddressOptionConfig['consentDetails']>;
  /** Called after the first render, at each change, and when another function is passed. */
  onChange: (hasConsent: boolean) => void;
}

function Consent({ optionKey, texts, onChange }: ConsentProps) {
  // Must agree with `defaultCheck` below: with false here, the box would look checked while the
  // button is disabled.
  const [consentValue, setValue] = useState(true);
  const [isSheetOpen, setSheetOpen] = useState(false);
  // Clearing the box sets `consentValue` to false, and this effect then passes it to `Action` and
  // tracks it. The first run also sends the event, without a tap. `Action` passes its state
  // setter, which React keeps identical between renders; an inline function would repeat the event
  // whenever `Action` renders.
  useEffect(() => {
    onChange(consentValue);
    trackWithDocuments('AADHAR_CONSENT_CARD_CLICKED', { optionClicked: optionKey, consentValue });
  }, [consentValue, onChange, optionKey]);
  // Closing the sheet leaves the consent as it is; just the check box changes it.
  const close = () => setSheetOpen(false);
  const { title, content, primaryCTA } = texts.modal;
  return (
    <View style={styles.consent}>
      <CheckBox
        accessibilityLabel={texts.consentMessage}
        containerStyle={styles.box}
        defaultCheck
        onCheck={setValue}
      />
      <View style={styles.filling}>
        <Text variant="h5Regular">{texts.consentMessage}</Text>
        <Text
          accessibilityRole="button"
          color="primary"
          onPress={() => setSheetOpen(true)}
          style={styles.link}
          variant="h4Bold"
        >
          {texts.linkText}
        </Text>
      </View>
      <BaseModal onClose={close} style={styles.sheet} visible={isSheetOpen}>
        <Text accessibilityRole="header" style={styles.title} variant="h1Bold">
          {title}
        </Text>
        <Text>{content}</Text>
        <CustomButtonComponent buttonVariant="primaryButton" onPress={close} title={primaryCTA} />
      </BaseModal>
    </View>
  );
}

/**
 * `filling` gives the text beside an icon or a check box the remaining width, so that long texts
 * wrap within the row.
 */
const styles = StyleSheet.create({
  line: { marginTop: responsivePX(8), marginBottom: responsivePX(12) },
  options: { borderWidth: 0 },
  error: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(8),
    marginVertical: responsivePX(4),
  },
  filling: { flex: 1 },
  action: { gap: responsivePX(12), marginTop: responsivePX(8) },
  consent: { flexDirection: 'row', gap: responsivePX(8) },
  box: { marginHorizontal: 0 },
  link: { alignSelf: 'flex-start', textDecorationLine: 'underline' },
  sheet: { gap: responsivePX(16), padding: responsivePX(16), paddingBottom: responsivePX(20) },
  title: { marginRight: responsivePX(32) },
});
