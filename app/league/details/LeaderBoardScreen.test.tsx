import { trackInBothServices } from '@app/config/analytics';
import { rootStore } from '@app/store/rootStore';
import { SCREEN_WIDTH } from '@platform/core/screen';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Provider } from 'react-redux';
import LeaderBoardScreen from './LeaderBoardScreen';

jest.mock('@app/config/analytics');
jest.mock('@app/server/leagues');
jest.mock('../footer/ScreenFooter', () => ({ ScreenFooter: () => null }));
jest.mock('./LeaderboardHeader', () => ({ LeaderboardHeader: () => null }));
jest.mock('./LeaderboardDetails', () => ({ LeaderboardDetails: () => null }));
jest.mock('./LeaderboardStandings', () => ({ LeaderboardStandings: () => null }));

/** To these places, in pages. */
const scroll = (...places: number[]) => {
  for (const place of places) {
    act(() => {
      const contentOffset = { x: place * SCREEN_WIDTH };
      fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset } });
    });
  }
};
const chosen = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;

test('the tab follows the page, however it is moved', () => {
  render(
    <Provider store={rootStore}>
      <LeaderBoardScreen navigation={{} as never} route={{ params: { id: 1 } }} />
    </Provider>,
  );
  // By a trackpad, which touches nothing.
  scroll(0.2, 0.7, 1);
  expect(chosen()).toBe('Leaderboard');
  scroll(0.4, 0);
  expect(chosen()).toBe('Details');
  expect(trackInBothServices).toHaveBeenCalledTimes(2);

  // By a press, which the player takes back on the way.
  fireEvent.press(screen.getByLabelText('Leaderboard'));
  scroll(0.01, 0.4);
  expect(chosen()).toBe('Leaderboard');
  expect(trackInBothServices).toHaveBeenCalledTimes(2);
  scroll(0.3, 0);
  expect(chosen()).toBe('Details');
});
