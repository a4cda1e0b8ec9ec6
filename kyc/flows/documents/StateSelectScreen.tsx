/*
 * Shows the configured states as radio options in a fullscreen modal, and hands the chosen name to
 * the caller only when the button is pressed. Until then the choice lives in `selectedState`,
 * while `isSaved` decides whether the button can be pressed. Both belong to this component, so
 * closing the modal alone resets neither.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { BaseModal } from '@kyc/base/ui/BaseModal';
import { Text } from '@kyc/base/ui/Text';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { RadioButton } from '@kyc/engine/ui/RadioButton';
import type { StateSelectConfig } from '@kyc/engine/uiConfig';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { sortStates } from './stateOptions';

interface StateSelectScreenProps {
  config: StateSelectConfig;
  showModal: boolean;
  closeModal: () => void;
  setSelectedValue: (state: string) => void;
}

/** Lets the user select their state. States in which paid games are not allowed are disabled. */
export function StateSelectScreen({
  config: { title, info, data, primaryCTA },
  showModal,
  closeModal,
  setSelectedValue,
}: StateSelectScreenProps) {
  const [selectedState, setSelectedState] = useState<string>();
  // Starts as true because there is nothing to save yet. A selection sets it to false, and
  // pressing the button sets it back, so the same choice is not saved twice.
  const [isSaved, setSaved] = useState(true);
  // The name is both key and value, so it has to be unique in the list. For an unrestricted state
  // the spread of a falsy value adds no properties.
  const options = sortStates(data).map(({ name, isRestricted }) => ({
    key: name,
    value: name,
    ...(isRestricted && {
      disabled: true,
      displayIconUri: data.restrictedStateIcon,
      customComponent: (
        <Text color="errorRed" variant="h4Medium">
          Restricted State
        </Text>
      ),
    }),
  }));
  return (
    <BaseModal onClose={closeModal} style={styles.page} type="fullscreen" visible={showModal}>
      <Text accessibilityRole="header" style={styles.title} variant="h2Bold">
        {title}
      </Text>
      <Text variant="h3Bold">{info.title}</Text>
      <Text color="tertiaryText" variant="h4Medium">
        {info.description}
      </Text>
      <RadioButton
        containerStyle={styles.list}
        defaultSelectedOption={selectedState}
        onSelectOption={({ value }) => {
          setSelectedState(value);
          setSaved(false);
        }}
        options={options}
      />
      <CustomButtonComponent
        buttonVariant="primaryButton"
        disabled={isSaved}
        onPress={() => {
          // `selectedState` is undefined until an option is chosen, and the caller accepts only a
          // string.
          if (selectedState) {
            setSelectedValue(selectedState);
          }
          closeModal();
          setSaved(true);
        }}
        title={primaryCTA}
      />
    </BaseModal>
  );
}

const styles = StyleSheet.create({
  page: { padding: responsivePX(16) },
  title: { marginRight: responsivePX(32), marginBottom: responsivePX(16) },
  list: { marginVertical: responsivePX(16), padding: responsivePX(16) },
});
