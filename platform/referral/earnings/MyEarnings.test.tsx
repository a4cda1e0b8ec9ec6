/*
 * Runs `MyEarnings` in a real tab navigator with mocked replies and checks the amount after each
 * visit. Leaving for the `Other` tab and coming back gives the page a new focus, which starts a
 * new request.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStaticNavigation, useNavigation } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { getMyEarnings } from '../referralApi';
import { MyEarnings } from './MyEarnings';

jest.mock('@platform/services/analytics/events');
jest.mock('@platform/core/store', () => ({
  ...jest.requireActual('@platform/core/store'),
  getPlatformState: () => ({ authStore: {} }),
}));
// Only the request is replaced, so the real `replyDataOf` still unpacks the replies.
jest.mock('../referralApi', () => ({
  ...jest.requireActual('../referralApi'),
  getMyEarnings: jest.fn(),
}));
// These components can be empty because the replies contain no activities and one active referral,
// and the sheet starts closed.
jest.mock('./activities', () => ({}));
jest.mock('./EarningsZeroState', () => ({}));
jest.mock('./FiveWaysToShareModal', () => ({}));
jest.mock('./HowToEarnCard', () => {
  const { Text } = jest.requireActual('react-native');
  return {
    HowToEarnCard: ({ pendingReward }: { pendingReward: number }) => <Text>{pendingReward}</Text>,
  };
});

/**
 * `Other` puts the navigator's function here when it renders, so the test can switch tabs from
 * outside.
 */
let goTo = (_: string) => {};
function Other() {
  const navigation = useNavigation();
  goTo = (name) => navigation.navigate(name as never);
  return null;
}

test('each visit shows the current earnings, and a failed one the last known', async () => {
  const answer = (pndRwrd: number) =>
    jest.mocked(getMyEarnings).mockResolvedValueOnce({
      success: true,
      status: 200,
      body: { data: { data: { actvRefCnt: 1, pndRwrd } } },
    });
  const Navigation = createStaticNavigation(
    createBottomTabNavigator({ screens: { Other, MyEarnings } }),
  );
  render(
    <Provider store={createStore(() => ({}))}>
      <Navigation />
    </Provider>,
  );
  const visit = async () => {
    await act(async () => goTo('Other'));
    await act(async () => goTo('MyEarnings'));
  };
  // The reply has to be queued before the visit, since focusing the tab requests it immediately.
  answer(30);
  await visit();
  screen.getByText('30');
  answer(20);
  await visit();
  screen.getByText('20');
  // This failure stays in place for all further calls, and the 20 from the second visit must
  // remain visible.
  jest.mocked(getMyEarnings).mockResolvedValue({
    success: false,
    error: { message: '' },
    errorMessage: '',
    errorCode: 400,
  });
  await visit();
  screen.getByText('20');
});
