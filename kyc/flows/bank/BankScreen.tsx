/*
 * Connects the state of `useBankAccount` with the view for it and with the rules for leaving. The
 * hook is called once here and its result goes down to the form and the failure view, so both act
 * on the same entries. One back handler serves the title bar and `useBack`; it decides from the
 * state whether to reopen the form, ask first or leave.
 */
import { useBack } from '@device/screen/useBack';
import { useBankConfig } from '@kyc/engine/kycState';
import { navigateToMainScreen } from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { BankConfig } from '@kyc/engine/uiConfig';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { PayoutState } from '../payoutState';
import { ExitDialog } from '../ui/ExitDialog';
import { FailureScreen, InProgressScreen, SuccessScreen } from '../ui/resultViews';
import { useAskToLeave } from '../ui/useAskToLeave';
import { BankFailure } from './BankFailure';
import { BankForm } from './BankForm';
import { type BankParams, useBankAccount } from './useBankAccount';

/**
 * Verifies the bank account to which winnings are paid. This is either a workflow of its own, or
 * opened from the landing screen as one of several documents.
 */
export function BankScreen({ route }: { route: { params?: BankParams } }) {
  const params = route.params ?? {};
  const uiConfig = useBankConfig(params.flow === 'parallel');
  // The configuration has two shapes, with the bank texts either under `bank` or directly at the
  // top. The texts of the exit dialog are at the top in both, so they are read from `uiConfig`.
  const config = 'bank' in uiConfig ? uiConfig.bank : uiConfig;
  const account = useBankAccount(params, config);
  const { isParallelFlow, state, areDetailsFilled, returnToForm } = account;
  const navigation = useNavigation();
  const exit = useAskToLeave(() => {
    if (isParallelFlow) {
      navigateToMainScreen({ reload: true });
    } else {
      navigation.goBack();
    }
  });
  const isUnderWay = state === PayoutState.NOT_STARTED || state === PayoutState.STARTED;
  // After a refusal without landing screen, back reopens the form with its entries kept. Before a
  // result, the dialog asks first if any entry is filled in. Otherwise the user leaves at once.
  // For example, NOT_STARTED with just an IFSC typed asks, while PENDING leaves.
  const onBackButtonPress = () => {
    if (state === PayoutState.FAILED && !isParallelFlow) {
      returnToForm();
    } else if (isUnderWay && areDetailsFilled) {
      exit.request();
    } else {
      exit.leave();
    }
  };
  const { isAsking } = exit;
  useEffect(() => {
    if (isAsking) {
      trackEvent('EXIT_MODAL_LOADED');
    }
  }, [isAsking]);
  useBack(onBackButtonPress);

  return (
    <>
      <BankView account={account} config={config} onBackPress={onBackButtonPress} />
      <ExitDialog exit={exit} texts={uiConfig.exitModalConfig} />
    </>
  );
}

interface BankViewProps {
  account: ReturnType<typeof useBankAccount>;
  config: BankConfig;
  onBackPress: () => void;
}

function BankView({ account, config, onBackPress }: BankViewProps) {
  const { progressScreen, successScreen, failureScreen, icons } = config;
  switch (account.state) {
    case PayoutState.NOT_STARTED:
      return <BankForm account={account} config={config} onBackPress={onBackPress} />;
    case PayoutState.STARTED: {
      const { text, subText, icon } = progressScreen;
      return <InProgressScreen iconUri={icon} subTitle={subText} title={text} />;
    }
    case PayoutState.SUCCESS: {
      const { text, subText } = successScreen;
      return <SuccessScreen iconUri={icons.successLottie} subTitle={subText} title={text} />;
    }
    // In the parallel flow just FAILED gets here, because on a pending decision the hook returns
    // to the landing screen without setting PENDING. In the other flow both states show
    // `BankFailure`, but back reopens the form after FAILED and leaves after PENDING.
    case PayoutState.PENDING:
    case PayoutState.FAILED:
      return account.isParallelFlow ? (
        <FailureScreen {...failureScreen.failureScreen} />
      ) : (
        <BankFailure account={account} onBackPress={onBackPress} texts={failureScreen} />
      );
  }
}
