import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Icon } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { ExitDialog } from '@kyc/engine/landing/ExitDialog';
import { navigateToMainScreen } from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { HeaderTextInput } from '@kyc/engine/ui/HeaderTextInput';
import type { BankConfig, BankWorkflowConfig, LandingConfig } from '@kyc/engine/uiConfig';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useBack } from '../screenHooks';
import { Frame } from '../ui/Frame';
import { FailureScreen, InProgressScreen, SuccessScreen } from '../ui/resultViews';
import { TermsLine } from '../ui/TermsLine';
import { TitleBar } from '../ui/TitleBar';
import { useAskToLeave } from '../ui/useAskToLeave';
import { BankFailure } from './BankFailure';
import { describeDocuments } from './bankEvents';
import { BankState } from './bankRules';
import { type BankParams, useBankAccount } from './useBankAccount';

/** The account to which winnings are paid. */
export function BankScreen({ route }: { route: { params?: BankParams } }) {
  const params = route.params ?? {};
  const uiConfig = Bootstrap.getUIConfig<LandingConfig & BankWorkflowConfig>();
  const config: BankConfig = params.flow === 'parallel' ? uiConfig.bank : uiConfig;
  const account = useBankAccount(params, config);
  const { isParallelFlow, state, entries, errors, areDetailsFilled } = account;
  const { colors } = useTheme();
  const navigation = useNavigation();
  const leave = () => {
    if (isParallelFlow) {
      navigateToMainScreen({ reload: true });
    } else {
      navigation.goBack();
    }
  };
  const exit = useAskToLeave(leave);
  const onBackButtonPress = areDetailsFilled ? exit.request : exit.leave;
  const { isAsking } = exit;
  useEffect(() => {
    if (isAsking) {
      trackEvent('EXIT_MODAL_LOADED');
    }
  }, [isAsking]);
  useBack(onBackButtonPress);

  if (state === BankState.STARTED) {
    const { text, subText, icon } = config.progressScreen;
    return <InProgressScreen iconUri={icon} subTitle={subText} title={text} />;
  }
  if (state === BankState.SUCCESS) {
    const { text, subText } = config.successScreen;
    return <SuccessScreen iconUri={config.icons.successLottie} subTitle={subText} title={text} />;
  }
  if (state !== BankState.NOT_STARTED) {
    return isParallelFlow ? (
      <FailureScreen {...config.failureScreen.failureScreen} />
    ) : (
      <BankFailure
        account={account}
        onBackPress={() => navigation.goBack()}
        texts={config.failureScreen}
      />
    );
  }

  const { mainScreen, fields, failureScreen } = config;
  const trackInputFieldEvent = (inputFieldName: string) =>
    trackEvent('INPUT_FIELD_CARD_CLICKED', {
      ...describeDocuments(),
      inputFieldName,
      document: 'BANK',
    });
  return (
    <Frame>
      <KeyboardAvoidingView behavior="padding" style={styles.filling}>
        <ScrollView keyboardShouldPersistTaps="handled">
          <TitleBar onBackPress={onBackButtonPress} title={mainScreen.title} />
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
      <ExitDialog exit={exit} texts={uiConfig.exitModalConfig} />
    </Frame>
  );
}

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
