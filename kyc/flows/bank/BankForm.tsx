/*
 * Lets the user type an account number twice and the IFSC of the branch, and nothing typed is kept
 * here. Each field starts from `account.entries` and hands its text to a handler of `account`, and
 * the resulting errors come back with the next render. Titles, placeholders and length limits come
 * from `config`. The button runs `account.handleValidate`, which either moves on to the progress
 * view or brings an error text back to the form.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Icon } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import { trackEvent } from '@kyc/engine/trackEvent';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { HeaderTextInput } from '@kyc/engine/ui/HeaderTextInput';
import { withoutBlanks } from '@kyc/engine/ui/inputFormat';
import type { BankConfig } from '@kyc/engine/uiConfig';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { describeDocuments } from '../describeDocuments';
import { SafeAreaScreen } from '../ui/SafeAreaScreen';
import { TermsLine } from '../ui/TermsLine';
import { TitleBar } from '../ui/TitleBar';
import type { useBankAccount } from './useBankAccount';

/**
 * `account` is the result of the caller's own `useBankAccount` call. Calling the hook again here
 * would create separate entries and errors that the other views wouldn't see.
 */
interface BankFormProps {
  account: ReturnType<typeof useBankAccount>;
  config: BankConfig;
  onBackPress: () => void;
}

/**
 * The form is unmounted while the state is STARTED and mounted again after an error. The entries
 * outlive this because the hook in the parent holds them, and `defaultValue` passes them to the
 * new fields.
 */
export function BankForm({ account, config, onBackPress }: BankFormProps) {
  const { entries, errors } = account;
  const { colors } = useTheme();
  const { mainScreen, fields, failureScreen } = config;
  // Called on touch, not on a change of text, so touching the same field twice sends two events.
  // The name sent is the field's configured title, so it changes along with that text.
  const trackInputFieldEvent = (inputFieldName: string) =>
    trackEvent('INPUT_FIELD_CARD_CLICKED', {
      ...describeDocuments(),
      inputFieldName,
      document: 'BANK',
    });
  // A mismatch is shown at the second number, as the first field gets no error text. While it is
  // shown, the first field takes the length limit of the second; editing either number clears the
  // error and restores the first field's own limit. The foot is outside the ScrollView, so it
  // doesn't scroll away with the fields.
  return (
    <SafeAreaScreen>
      <KeyboardAvoidingView behavior="padding" style={styles.filling}>
        <ScrollView keyboardShouldPersistTaps="handled">
          <TitleBar onBackPress={onBackPress} title={mainScreen.title} />
          <View style={styles.form}>
            {errors.submission ? (
              <View style={[styles.error, { borderColor: colors.errorRed }]}>
                <Icon src={{ uri: failureScreen.icon }} variant="xs" />
                <Text color="errorRed" role="alert" style={styles.filling} variant="h4Medium">
                  {errors.submission}
                </Text>
              </View>
            ) : null}
            <HeaderTextInput
              defaultValue={entries.accountNumber}
              format={withoutBlanks}
              keyboardType="number-pad"
              maxLength={
                errors.confirmation
                  ? fields.confirmedDocumentNumber.maxLength
                  : fields.documentNumber.maxLength
              }
              onChangeText={account.handleAccountNumberChange}
              onTouchStart={() => trackInputFieldEvent(fields.documentNumber.title)}
              placeholder={fields.documentNumber.placeholder}
              secureTextEntry
              title={fields.documentNumber.title}
            />
            <HeaderTextInput
              defaultValue={entries.confirmed}
              errorText={errors.confirmation}
              format={withoutBlanks}
              keyboardType="number-pad"
              maxLength={fields.confirmedDocumentNumber.maxLength}
              onChangeText={account.handleConfirmedAccountNumberChange}
              onTouchStart={() => trackInputFieldEvent(fields.confirmedDocumentNumber.title)}
              placeholder={fields.confirmedDocumentNumber.placeholder}
              title={fields.confirmedDocumentNumber.title}
            />
            <HeaderTextInput
              autoCapitalize="characters"
              defaultValue={entries.ifsc}
              errorText={errors.ifsc}
              format={withoutBlanks}
              maxLength={fields.ifsc.maxLength}
              onChangeText={account.handleIFSCChange}
              onTouchStart={() => trackInputFieldEvent(fields.ifsc.title)}
              placeholder={fields.ifsc.placeholder}
              title={fields.ifsc.title}
            />
          </View>
        </ScrollView>
        <View style={styles.foot}>
          <TermsLine {...mainScreen} />
          <CustomButtonComponent
            buttonVariant="primaryButton"
            disabled={account.isSubmitDisabled}
            onPress={account.handleValidate}
            showLoader
            title={mainScreen.primaryCTA}
          />
        </View>
      </KeyboardAvoidingView>
    </SafeAreaScreen>
  );
}

/**
 * `filling` has two uses: it stretches the keyboard-avoiding view over the screen, and it gives
 * the error text the width left beside the icon.
 */
const styles = StyleSheet.create({
  filling: { flex: 1 },
  form: { gap: responsivePX(14), paddingHorizontal: responsivePX(16), paddingBottom: 16 },
  error: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(8),
    borderWidth: 1,
    borderRadius: responsivePX(8),
    padding: responsivePX(11),
  },
  foot: { padding: responsivePX(16) },
});
