import type { ScreenProps } from '@platform/core/area';
import type { PlatformState } from '@platform/core/slices';
import { useSelector } from 'react-redux';
import { AmountForm } from './AmountForm';
import { useTransfer } from './useTransfer';

const USUAL_AMOUNT = 100;

/** Starts with what is missing, in whole rupees as it was announced. */
export default function AddCash({ navigation, route: { params = {} } }: ScreenProps<'AddCash'>) {
  const { delta_amount, amount, successCallback } = params;
  const balance = useSelector(
    ({ profileStore }: PlatformState) => profileStore.depositBalance ?? 0,
  );
  const { transfer, ...state } = useTransfer('deposit', () => {
    // Who has gone back meanwhile has given up what the money was for.
    if (navigation.isFocused()) {
      navigation.goBack();
      // A link could only bring a text.
      if (typeof successCallback === 'function') {
        successCallback();
      }
    }
  });
  return (
    <AmountForm
      {...state}
      balance={balance}
      balanceLabel="Deposit balance"
      goBack={() => navigation.goBack()}
      note="No payment service is connected yet: this adds test money to your balance."
      onSubmit={transfer}
      startAmount={Math.ceil(Number(delta_amount || amount) || USUAL_AMOUNT)}
      title="Add Cash"
      verb="Add"
    />
  );
}
