/*
 * Mounts the container with one pending policy and checks that its popup stays hidden while a
 * dialog is open or the route is restricted. `goTo` changes the mocked route and reports the
 * change, while `Lobby` holds a dialog open as long as `isJoining` is true. After each step, the
 * popup's text tells whether it is on screen.
 */
import { useOpenDialog } from '@platform/core/dialogQueue';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { currentRoute } from '@platform/core/navigation';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import PolicyUpdatePopupContainer from './PolicyUpdatePopupContainer';

jest.mock('@platform/core/navigation', () => ({ currentRoute: jest.fn(() => 'Lobby') }));
jest.mock('./policyUpdates', () => ({
  ...jest.requireActual('./policyUpdates'),
  trackPolicies: jest.fn(),
  findPendingPolicies: async () => [{ policyType: 'Terms', link: '' }],
  getConfigData: () => ({ RESTRICTED_ROUTES: new Set(['GameTable']), INTERVAL_WAIT_TIME: 10_000 }),
}));

const sheet = () => screen.queryByText(/we have updated/);
const store = createStore(() => ({ authStore: { firstTimeUser: false } }));

function Lobby({ isJoining }: { isJoining: boolean }) {
  useOpenDialog(isJoining);
  return (
    <Provider store={store}>
      <PolicyUpdatePopupContainer />
    </Provider>
  );
}

async function goTo(route: string): Promise<void> {
  // The route has to change before the event, because the container reads `currentRoute` when the
  // event arrives.
  jest.mocked(currentRoute).mockReturnValue(route);
  await act(async () => {
    uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen: route, isGameTable: false });
    await jest.advanceTimersByTimeAsync(1000);
  });
}

test('new policies wait for an open dialog and for the game that follows it', async () => {
  jest.useFakeTimers();
  const { rerender } = render(<Lobby isJoining />);
  await goTo('Lobby');
  expect(sheet()).toBeNull();
  await goTo('GameTable');
  // The dialog closes only once the game table is the route, so there is no gap in which the popup
  // could open.
  rerender(<Lobby isJoining={false} />);
  await goTo('GameTable');
  expect(sheet()).toBeNull();
  await goTo('Lobby');
  expect(sheet()).not.toBeNull();
  // The player enters another game while the policies are open.
  await goTo('GameTable');
  expect(sheet()).toBeNull();
  jest.useRealTimers();
});
