/*
 * Renders the low-balance dialog on the real store and changes the deposit balance under it, to
 * check that the offered amount and the automatic closing follow. The mocked sheet passes its
 * children straight through, so the button's text can be found without the real sheet.
 */
import { rootStore } from '@app/store/rootStore';
import { ActionTypes } from '@platform/core/actions/profile';
import { act, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import GSTLowBalance from './GSTLowBalance';

jest.mock('@app/ui/dialogs/ClosableSheet', () => ({
  ClosableSheet: ({ children }: { children: ReactNode }) => children,
}));

test('the offer to add money follows the balance, and closes without a join if nothing is missing', () => {
  const [onClose, onAddCashReturn] = [jest.fn(), jest.fn()];
  // Reads the store at call time, so each balance received gives a new shortfall: 300 - 50 = 250.
  const findMissingMoney = () => 300 - rootStore.getState().profileStore.depositBalance;
  const info = { addCashRequired: 300, findMissingMoney, onAddCashReturn };
  render(
    <Provider store={rootStore}>
      <GSTLowBalance info={info} onClose={onClose} />
    </Provider>,
  );
  const receive = (dCBl: number) =>
    act(() => {
      rootStore.dispatch({ type: ActionTypes.FETCH_CURRENT_BALANCE_SUCCESS, balance: { dCBl } });
    });
  screen.getByText('Add ₹300');
  receive(50);
  screen.getByText('Add ₹250');
  expect(onClose).not.toHaveBeenCalled();
  receive(300);
  expect([onClose, onAddCashReturn].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
});
