/*
 * Tests the reaction to app state changes and the notification handler. Both work on fake sockets
 * that are put into the shared holders before each test, while mockRoute decides which screen the
 * mocked navigation reports.
 */
import type { NotificationBannerProps } from '@app/server/inAppNotifications';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { registerAreas } from '@platform/core/area';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { createAppStateReaction } from './appStateChanges';
import { InAppNotificationHandler } from './InAppNotificationHandler';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

/**
 * Jest moves jest.mock above the imports and lets its factory use only outer variables whose names
 * start with "mock". The mocked functions read the variable when called, so a test can still
 * change the route.
 */
let mockRoute = 'Lobby';
jest.mock('@platform/core/navigation', () => ({
  currentRoute: () => mockRoute,
  isRoute: (name: string) => name === mockRoute,
}));

function Banner({ onShown }: NotificationBannerProps) {
  // Runs after the banner has mounted, so a SEEN message proves that it was really rendered.
  useEffect(onShown, [onShown]);
  return <Text>You won</Text>;
}

const sendMessage = jest.fn();
const close = jest.fn();
const closeLobby = jest.fn();

beforeEach(() => {
  // The mocks are shared by the tests, so calls from one would otherwise count in the next.
  jest.clearAllMocks();
  const socket = {
    sendMessage,
    close,
    disposeWS: jest.fn(),
    onGameGone: jest.fn(),
    getP99: () => undefined,
  };
  gameTableVariables.GameTableWebsocketManager = socket;
  // The lobby has its own close mock, so that a test can tell which connection was closed.
  lobbyHolder.lobbyConnection = {
    ...socket,
    close: closeLobby,
    checkIfAlive: jest.fn(),
    reconnectWS: jest.fn(),
  };
});

test.each([
  ['Lobby', []],
  ['GameTable', [[1050]]],
])('returning from the background on "%s" reconnects', (route, closeCalls) => {
  mockRoute = route;
  const react = createAppStateReaction();
  // The reaction starts out as active, so this first report is no return and must close nothing.
  react('active');
  expect(closeLobby).not.toHaveBeenCalled();
  react('background');
  react('active');
  expect(close.mock.calls).toEqual(closeCalls);
  expect(closeLobby.mock.calls).toEqual([[1050]]);
});

test('a notification is shown, and marked as seen, only after the game', async () => {
  registerAreas({ notifications: { LeaderboardWinner: async () => ({ default: Banner }) } });
  mockRoute = 'GameTable';
  render(<InAppNotificationHandler />);
  act(() => {
    uiEventEmitter.emit(EM_UI_EVENTS.ON_LOBBY_FIRST_CONNECTION);
    uiEventEmitter.emit(EM_UI_EVENTS.IN_APP_NOTIFICATION, {
      notificationType: 'LeaderboardWinner',
      meta: { LeaderboardWinner: { playerRank: 1 } },
    });
  });
  // At the table the banner is held back. The only message so far is the request for pending
  // notifications, with no SEEN.
  expect(screen.queryByText('You won')).toBeNull();
  expect(sendMessage.mock.calls).toEqual([[23, { requestType: 'GET' }]]);

  // mockRoute still says GameTable here: this event alone announces the new screen.
  act(() =>
    uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen: 'Lobby', isGameTable: false }),
  );
  await screen.findByText('You won');
  expect(sendMessage).toHaveBeenLastCalledWith(23, {
    requestType: 'SEEN',
    notificationType: ['LeaderboardWinner'],
  });
});
