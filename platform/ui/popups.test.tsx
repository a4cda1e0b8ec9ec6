/*
 * Checks the arbitration between two popups under one provider, first with both open and then with
 * the higher one closed. Both stay mounted throughout; only their display changes.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PopupProvider, PopupWrap } from './popups';

test('only the popup with the highest priority is visible, until it closes', () => {
  // The spy has to be in place before the first render, so that it also records errors from the
  // effects that register the popups.
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
  // "Low" has the default priority 0 and "High" has 2. With `isHighOpen` false, "High" withdraws
  // its priority, so 0 becomes the highest.
  const popups = (isHighOpen: boolean) => (
    <PopupProvider>
      <PopupWrap>
        <Text>Low</Text>
      </PopupWrap>
      <PopupWrap visible={isHighOpen} priority={2}>
        <Text>High</Text>
      </PopupWrap>
    </PopupProvider>
  );
  // `queryByText` returns null where `getByText` would throw. The list relies on the query
  // skipping text under `display: 'none'`, because the hidden popup is still in the tree.
  const visible = () => ['Low', 'High'].filter((text) => screen.queryByText(text));
  render(popups(true));
  expect(visible()).toEqual(['High']);
  screen.rerender(popups(false));
  expect(visible()).toEqual(['Low']);
  // React reports an error if popups and their provider keep updating each other.
  expect(consoleError).not.toHaveBeenCalled();
});
