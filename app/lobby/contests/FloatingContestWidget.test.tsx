import { useRestrictedRoutesHook } from '@app/navigation/restrictedRoutes';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { CONTEST_STATUS, CONTEST_TYPE, MessageType } from '@app/protocol/lobby/vocabulary';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { rootStore } from '@app/store/rootStore';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { sendAction } from '@platform/core/store';
import { PopupProvider, PopupWrap } from '@platform/ui/popups';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import FloatingContestWidget from './FloatingContestWidget';

jest.mock('@app/battles/join/PlayButton', () => ({ PlayButton: () => null }));
jest.mock('@app/ui/LottieView', () => ({ LottieView: () => null }));
jest.mock('@platform/core/navigation', () => ({ currentRoute: () => 'Lobby' }));
jest.mock('@device/vibration');

const INSTANT = '5202';
const POOL = '5201';
const sendMessage = jest.fn();

const tile = (battleID: string, type: number, endTime = 0): BattleTile =>
  ({
    battleID: Number(battleID),
    battleType: 1,
    numberOfPlayers: 2,
    winnerCount: 1,
    winnerPrizeAmount: 1500,
    entryValue: 20,
    tags: [],
    prizeBreakup: [],
    contestDetails: {
      type,
      status: CONTEST_STATUS.CREATED,
      startTime: '0',
      endTime: String(endTime),
    },
  }) as unknown as BattleTile;

const status = (templateId: string) => ({
  [templateId]: { templateId, field: 'status', value: 'Instant Match', displayTime: 60 },
});
const push = (templateId: string) =>
  act(() => sendAction(LOBBY_ACTIONS.SET_TEMPLATE_ID_FOR_WIDGET, templateId));
const goTo = (route: string) =>
  act(() => uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen: route, isGameTable: false }));
const floating = () => rootStore.getState().cashGame.activeTemplateIdForWidget;
const seen = () => sendMessage.mock.calls.length;

/** Comes and goes with the screens, as the tile of a league does. */
function League() {
  const { isInRestrictedRoute } = useRestrictedRoutesHook('NOTIFS');
  return isInRestrictedRoute ? null : <PopupWrap priority={-1} />;
}
const lobby = ({ hasLeague = false } = {}) => (
  <Provider store={rootStore}>
    <PopupProvider>
      <FloatingContestWidget />
      {hasLeague && <League />}
    </PopupProvider>
  </Provider>
);

beforeEach(() => {
  jest.useFakeTimers();
  sendMessage.mockClear();
  gameLobbyVariables.lobbyConnection = { sendMessage } as never;
  sendAction('FETCH_GAME_DETAIL_SUCCEEDED', {
    battleTileList: [
      tile(INSTANT, CONTEST_TYPE.INSTANT),
      tile(POOL, CONTEST_TYPE.POOLING, Date.now() + 60_000),
    ],
  } as never);
  render(lobby());
});
afterEach(() => jest.useRealTimers());

test('an instant match floats while somebody waits for it, but not over a search', () => {
  push(INSTANT);
  expect(screen.queryByText('Available')).toBeNull();
  act(() => sendAction(LOBBY_ACTIONS.UPDATE_TEMPLATE_STATUS, status(INSTANT)));
  expect(screen.getByText('Available')).toBeTruthy();
  expect(sendMessage.mock.calls).toEqual([[MessageType.CONTEST_FLOATING_TILE_SEEN]]);
  goTo('GameSearch');
  expect(screen.queryByText('Available')).toBeNull();
  expect(floating()).toBe(INSTANT);
  goTo('Lobby');
  expect(seen()).toBe(2);
  act(() => sendAction(LOBBY_ACTIONS.REMOVE_TEMPLATE_STATUS, INSTANT));
  expect(floating()).toBe('');
});

test('a contest with a window floats until it closes, or the player closes it', () => {
  push(POOL);
  expect(screen.getByText('₹1,500')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Close the contest'));
  expect(floating()).toBe('');
  push(POOL);
  expect(seen()).toBe(2);
  act(() => jest.advanceTimersByTime(62_000));
  expect(floating()).toBe('');
  push(POOL);
  expect(seen()).toBe(2);
  expect(floating()).toBe(POOL);
});

test('behind the tile of a league it counts as seen only once that is gone', () => {
  screen.rerender(lobby({ hasLeague: true }));
  push(INSTANT);
  act(() => sendAction(LOBBY_ACTIONS.UPDATE_TEMPLATE_STATUS, status(INSTANT)));
  goTo('GameSearch');
  goTo('Lobby');
  expect(seen()).toBe(0);
  screen.rerender(lobby());
  expect(seen()).toBe(1);
});
