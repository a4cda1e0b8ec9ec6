/*
 * Lets the player withdraw winnings, with the whole withdrawable balance filled in at the start.
 * The form hands the chosen amount to `transfer`, and the callback runs once the server has
 * accepted it.
 */
import type { ScreenProps } from '@platform/core/area';
import { rupeeSymbol } from '@platform/core/constants';
import type { PlatformState } from '@platform/core/slices';
import { showToastMessage } from '@platform/core/utils/messages';
import { useSelector } from 'react-redux';
import { AmountForm } from './AmountForm';
import { useTransfer } from './useTransfer';

export default function WithdrawCash({ navigation }: ScreenProps<'WithdrawCash'>) {
  // Counts as 0 until the profile has a balance; the field then starts empty and the button
  // disabled.
  const balance = useSelector(
    ({ profileStore }: PlatformState) => profileStore.withdrawableBalance ?? 0,
  );
  // `state` holds `isBusy` and `problem`, which the form takes under the same names.
  const { transfer, ...state } = useTransfer('withdrawal', () => {
    // Shown even if the player has left the screen, since the transfer went through anyway.
    showToastMessage('Your winnings are on their way');
    // Without this check, a late answer would close whichever screen the player has opened since.
    if (navigation.isFocused()) {
      navigation.goBack();
    }
  });
  return (
    <AmountForm
      {...state}
      balance={balance}
      balanceLabel="Withdrawable winnings"
      goBack={() => navigation.goBack()}
      note={`No bank is connected yet: the amount leaves your balance as test money. From ${rupeeSymbol}1.`}
      onSubmit={transfer}
      startAmount={balance}
      title="Withdraw"
      verb="Withdraw"
    />
  );
}
