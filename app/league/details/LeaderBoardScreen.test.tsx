/*
 * Renders the real screen and tab bar in front of mocked server calls and analytics, and checks
 * which tab is selected. The helpers render the screen with link parameters, send scroll events in
 * units of one page, and read the label of the selected tab.
 */
import { trackInBothServices } from '@app/config/analytics';
import { getTournamentDetails } from '@app/server/leagues';
import { rootStore } from '@app/store/rootStore';
import { SCREEN_WIDTH } from '@platform/core/screen';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Provider } from 'react-redux';
import LeaderBoardScreen from './LeaderBoardScreen';

jest.mock('@app/config/analytics');
jest.mock('@app/server/leagues');
// The content of the pages, the header and the footer render nothing, so the pager is left as the
// only ScrollView, which `scrollTo` needs to find it.
jest.mock('../footer/ScreenFooter', () => ({ ScreenFooter: () => null }));
jest.mock('./LeaderboardHeader', () => ({ LeaderboardHeader: () => null }));
jest.mock('./LeaderboardDetails', () => ({ LeaderboardDetails: () => null }));
jest.mock('./LeaderboardStandings', () => ({ LeaderboardStandings: () => null }));

/** Scrolls to these positions, one after the other. 0 is the first page, 1 the second one. */
const scrollTo = (...positions: number[]) => {
  // Each event gets its own `act`, because the scroll handler compares with the tab selected in
  // the last render.
  for (const position of positions) {
    act(() => {
      const contentOffset = { x: position * SCREEN_WIDTH };
      fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset } });
    });
  }
};
/**
 * Each call creates a new `route`, as a new link does.
 */
const showLeague = (params: { id: number; sectionType?: 'Leaderboard' }) => (
  <Provider store={rootStore}>
    <LeaderBoardScreen navigation={{} as never} route={{ params }} />
  </Provider>
);
const selectedTab = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;

test('the selected tab matches the visible page after scrolling and after a press', () => {
  // From page 0, 0.2 still rounds to Details and 0.7 rounds to Leaderboard. The step to 1
  // approaches the selected page and changes nothing.
  render(showLeague({ id: 1 }));
  // A trackpad scrolls without touch events.
  scrollTo(0.2, 0.7, 1);
  expect(selectedTab()).toBe('Leaderboard');
  scrollTo(0.4, 0);
  expect(selectedTab()).toBe('Details');
  expect(trackInBothServices).toHaveBeenCalledTimes(2);

  // The player presses a tab, but scrolls back before its page has arrived.
  fireEvent.press(screen.getByLabelText('Leaderboard'));
  // Both positions are nearer to page 1 than the one before, so the press still counts. Going back
  // to 0.3 moves away from it and selects Details.
  scrollTo(0.01, 0.4);
  expect(selectedTab()).toBe('Leaderboard');
  expect(trackInBothServices).toHaveBeenCalledTimes(2);
  scrollTo(0.3, 0);
  expect(selectedTab()).toBe('Details');
});

test('a link loads its league and keeps the selected tab while the screen is open', () => {
  render(showLeague({ id: 1, sectionType: 'Leaderboard' }));
  fireEvent.press(screen.getByLabelText('Details'));
  for (const id of [1, 1, 2]) {
    // Forgets earlier calls, so that the count covers this link alone.
    jest.mocked(getTournamentDetails).mockClear();
    screen.rerender(showLeague({ id, sectionType: 'Leaderboard' }));
    expect(getTournamentDetails).toHaveBeenCalledTimes(1);
    expect(selectedTab()).toBe('Details');
  }
});
