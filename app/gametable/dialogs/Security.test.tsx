/*
 * Renders the security page with the flag of the free build and checks that the withdrawal item is
 * absent.
 */
import { rootStore } from '@app/store/rootStore';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import Security from './Security';

// Jest moves this call above the imports, so `Security` is loaded with the replaced flag.
jest.mock('@app/config/environment', () => ({
  ...jest.requireActual('@app/config/environment'),
  IS_FREE_APP: true,
}));

test('the free build promises no withdrawal', () => {
  render(
    <Provider store={rootStore}>
      <Security info={undefined} onClose={() => {}} />
    </Provider>,
  );
  // Finding this item first shows that the page was drawn at all, so the next check can't pass on
  // an empty screen.
  expect(screen.queryByText('ISO Certified')).not.toBeNull();
  expect(screen.queryByText('Withdrawal')).toBeNull();
});
