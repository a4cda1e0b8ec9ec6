import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PopupProvider, PopupWrap } from './popups';

test('of several popups the highest is seen, until it goes', () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => {});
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
  const seen = () => ['Low', 'High'].filter((text) => screen.queryByText(text));
  render(popups(true));
  expect(seen()).toEqual(['High']);
  screen.rerender(popups(false));
  expect(seen()).toEqual(['Low']);
  // Here React tells of popups that change the provider without end.
  expect(report).not.toHaveBeenCalled();
});
