/*
 * Renders the card with address status 5 and an almost empty store, then looks for the failure in
 * its accessibility label.
 */
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { AddressCard } from './AddressCard';

jest.mock('./actions', () => ({ verifyAddress: jest.fn() }));

test('screen readers say that the check of the address has failed', () => {
  const store = createStore(() => ({ splashStore: {} }));
  render(
    <Provider store={store}>
      <AddressCard address={{ addressStatus: 5 }} />
    </Provider>,
  );
  // The comma shows that the chip's text follows the title; `getByLabelText` throws if nothing
  // matches.
  screen.getByLabelText(/, .*failed/i);
});
