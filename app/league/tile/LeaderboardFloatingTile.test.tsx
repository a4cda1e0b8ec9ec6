/*
 * Runs the floating league tile with the real store and event bus, while the requests for league
 * details are mocked. A test announces leagues through the bus, lets the mocked request write
 * details into the store, and moves fake time forward to see which league is shown. The store is
 * shared and not reset, so the tests use different league ids. Announcements also live outside the
 * component, which is why some tests close the tile at their end.
 */
import type { LeaderboardInfo } from '@app/protocol/lobby/lobbySchema';
import {
  LEADERBOARD_TOURNAMENT_STATE,
  LEADERBOARD_TOURNAMENT_USER_STATE as USER_STATE,
} from '@app/protocol/lobby/vocabulary';
import { getTournamentDetails } from '@app/server/leagues';
import { rootStore } from '@app/store/rootStore';
import { uiEventEmitter } from '@platform/core/eventBus';
import { dataChanged } from '@platform/core/serverData';
import { sendAction } from '@platform/core/store';
import { FloatingTile } from '@platform/promotions/tile/FloatingTile';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AccessibilityInfo, Text } from 'react-native';
import { Provider } from 'react-redux';
import { updateTournamentInfo } from '../leagues';
import LeaderboardFloatingTile from './LeaderboardFloatingTile';

// The automatic mock returns undefined, but the tile calls then() on the result of
// getTournamentDetails, so beforeEach has to supply an implementation.
jest.mock('@app/server/leagues');
jest.mock('@app/ui/LottieView', () => ({ LottieView: () => null }));
/**
 * Jest moves the mock factories above the other code and lets them use outer variables only if the
 * name starts with "mock". The value is read at each call of the hook, so a test can change it
 * between renders.
 */
let mockIsHidden = false;
jest.mock('@app/navigation/restrictedRoutes', () => ({ useIsTileHidden: () => mockIsHidden }));

const MINUTE = 60_000;
/** Pause between two tiles. */
const TILE_PAUSE_MS = 5000;
/** Returns a league that starts and ends this many minutes from now. */
const leagueOf = (tournamentId: number, startsIn: number, endsIn: number) =>
  ({
    tournamentId,
    desc: { name: `League ${tournamentId}` },
    scheduleInfo: {
      leaderboardStartTime: String(Date.now() + startsIn * MINUTE),
      leaderboardEndTime: String(Date.now() + endsIn * MINUTE),
    },
  }) as LeaderboardInfo;

/**
 * The leagues travel as one array in one event. The async act also lets the mocked requests and
 * the effects that follow them finish.
 */
const announce = (...leagues: LeaderboardInfo[]) =>
  act(async () => uiEventEmitter.emit('LEADERBOARD_FLOATING_TILE', leagues));
const finishGames = (tournamentId: number) =>
  act(async () => updateTournamentInfo({ tournamentId, matchesLeft: 0 }));
/**
 * Finds the tile by the label of its image. The pattern is anchored and case-sensitive, so the
 * button "Close league" does not match. The result is undefined when no tile is visible.
 */
const shownLeague = () => screen.queryByLabelText(/^League/)?.props.accessibilityLabel;

// Fake timers also replace Date, so advancing them moves Date.now() towards the end times made by
// leagueOf.
beforeAll(() => jest.useFakeTimers());
beforeEach(() => {
  // A new tile appears only some time after the previous one has closed.
  jest.advanceTimersByTime(MINUTE);
  // Set again before each test, because the last one replaces it for good. Like a successful
  // request, it first writes to the store and then returns true, which the tile takes as loaded.
  jest.mocked(getTournamentDetails).mockImplementation(async ({ tournamentId }) => {
    updateTournamentInfo({ tournamentId, status: 5 });
    return true;
  });
});

async function openTile(other?: ReactNode) {
  render(
    <Provider store={rootStore}>
      {other}
      <LeaderboardFloatingTile />
    </Provider>,
  );
  await act(async () => {});
}

test('the first league that is not over is shown until it ends, and closing the tile closes the next one, too', async () => {
  await openTile();
  // League 1 is over and League 2 starts only in 30 minutes. Of the two that are running, League 3
  // started first and ends in one minute.
  await announce(leagueOf(1, -60, -1), leagueOf(2, 30, 60), leagueOf(3, -5, 1), leagueOf(4, -4, 9));
  expect(shownLeague()).toBe('League 3');
  // League 3 ends after 60 s and is forgotten a second later. At 60.5 s the tile is still there
  // and says "Ended".
  await act(async () => jest.advanceTimersByTime(MINUTE + 500));
  expect(screen.queryByText('Ended')).not.toBeNull();
  // Now at 62 s, the league has been forgotten. The pause is advanced in a separate act, so that
  // React can first remove the old tile.
  await act(async () => jest.advanceTimersByTime(1500));
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect(shownLeague()).toBe('League 4');
  fireEvent.press(screen.getByLabelText('Close league'));
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect(shownLeague()).toBeUndefined();
});

test('a league without games left is replaced by the next one, in which the player has games', async () => {
  // The league is announced before the code of the tile has loaded.
  await announce(leagueOf(5, -5, 20), leagueOf(6, -4, 20));
  await openTile();
  expect(shownLeague()).toBe('League 5');
  await finishGames(5);
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect(shownLeague()).toBe('League 6');
  await finishGames(6);
  expect(shownLeague()).toBeUndefined();
});

test('after a failed request the tile appears when the phone is online again', async () => {
  await openTile();
  // Holds for one call only. League 7 then has no status in the store, which keeps the tile from
  // being ready, and the request after 'online' gets the successful default again.
  jest.mocked(getTournamentDetails).mockResolvedValueOnce(false);
  await announce(leagueOf(7, -5, 20));
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect(shownLeague()).toBeUndefined();
  await act(async () => dataChanged('online'));
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect(shownLeague()).toBe('League 7');
});

test('an offer makes room for a paid league whose details arrive later, after a failed request', async () => {
  await openTile();
  const details = jest.mocked(getTournamentDetails);
  // The three one-time replies are used in order: League 11, League 12, then the repeated request
  // for League 12. Integer keys are listed in ascending order, so League 11 asks first.
  details.mockImplementationOnce(async ({ tournamentId }) => {
    updateTournamentInfo({ tournamentId, status: LEADERBOARD_TOURNAMENT_STATE.PRE_REGISTER });
    return true;
  });
  details.mockImplementationOnce(async ({ tournamentId }) => {
    // Stores the failure as well as returning false, since the tile also has a retry that follows
    // the league's stored details.
    sendAction('UPDATE_LB_TOURNAMENT_DETAIL', { tournamentId, failures: 1 });
    return false;
  });
  details.mockImplementationOnce(async ({ tournamentId }) => {
    const entry = { userState: USER_STATE.JOINED, matchesLeft: 2 };
    const status = LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_STARTED;
    updateTournamentInfo({ tournamentId, status, ...entry });
    return true;
  });
  await announce(leagueOf(11, -9, 20), leagueOf(12, -5, 20));
  await act(async () => jest.advanceTimersByTime(1000));
  expect(shownLeague()).toBe('League 11');
  // The paid league replaces League 11 within this second, without the pause of TILE_PAUSE_MS,
  // because its arrival triggers a new selection and playable leagues have priority.
  await act(async () => jest.advanceTimersByTime(1000));
  expect(shownLeague()).toBe('League 12: 2 games left to play');
  fireEvent.press(screen.getByLabelText('Close league'));
});

test('a league appears again if the player has bought another entry on another phone', async () => {
  await openTile();
  // The store already says that no games are left when League 8 is announced. If the tile forgot
  // the league before the reply with three games, it would not appear.
  await finishGames(8);
  jest.mocked(getTournamentDetails).mockImplementationOnce(async ({ tournamentId }) => {
    updateTournamentInfo({ tournamentId, status: 5, matchesLeft: 3 });
    return true;
  });
  await announce(leagueOf(8, -9, 20));
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect(shownLeague()).toBe('League 8');
});

test('a league in which the player has games left comes before contests and other leagues', async () => {
  await openTile(
    <FloatingTile subject="contest" isHeldBack={false} width={100} height={100}>
      {(isShown) => isShown && <Text>Contest</Text>}
    </FloatingTile>,
  );
  const isContestShown = () => screen.queryByText('Contest') !== null;
  // League 9 has no paid games, so it has no priority and the contest keeps the place.
  await announce(leagueOf(9, -30, 20));
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect([shownLeague(), isContestShown()]).toEqual([undefined, true]);

  const status = LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_STARTED;
  const entry = { userState: USER_STATE.JOINED, matchesLeft: 2 };
  // Written before the announcement, so that League 10 is playable as soon as the tile selects a
  // league.
  updateTournamentInfo({ tournamentId: 10, status, ...entry });
  await announce(leagueOf(10, -5, 20));
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect([shownLeague(), isContestShown()]).toEqual(['League 10: 2 games left to play', false]);
  // Without its priority, the visible tile stays until it closes.
  await act(async () =>
    updateTournamentInfo({
      tournamentId: 10,
      status: LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_ENDED,
    }),
  );
  // An ended league is not "over" for the tile while games are left, so it stays. Its label loses
  // the number of games, which is spoken only in the states PLAY and JOINED.
  expect([shownLeague(), isContestShown()]).toEqual(['League 10', false]);
  fireEvent.press(screen.getByLabelText('Close league'));
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect([shownLeague(), isContestShown()]).toEqual([undefined, true]);
});

test('the tile is announced when it appears and when its games change, but not at each visit to the lobby', async () => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibility).mockClear();
  // Reading also empties the list of calls, so each use returns only what was said since the
  // previous one.
  const said = () => say.mock.calls.splice(0).flat();
  const setGames = (matchesLeft: number) =>
    act(async () =>
      updateTournamentInfo({
        tournamentId: 13,
        status: LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_STARTED,
        userState: USER_STATE.JOINED,
        matchesLeft,
      }),
    );
  await openTile();
  const visitOtherTab = async (work?: () => Promise<void>) => {
    // Hides the tile and shows it again. The work runs in both rounds, so setGames(1) is called
    // twice, yet the new text must be spoken once.
    for (const isHidden of [true, false]) {
      mockIsHidden = isHidden;
      // Another announcement makes the tile render again.
      await announce(leagueOf(13, -5, 20));
      await work?.();
    }
  };
  // Leaves the store alone, unlike the default reply, so that the league's data comes from
  // setGames only.
  jest.mocked(getTournamentDetails).mockResolvedValue(true);
  await setGames(2);
  await announce(leagueOf(13, -5, 20));
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect(said()).toEqual(['League 13: 2 games left to play']);
  await visitOtherTab();
  expect([shownLeague(), said()]).toEqual(['League 13: 2 games left to play', []]);
  await visitOtherTab(() => setGames(1));
  expect(said()).toEqual(['League 13: 1 game left to play']);

  fireEvent.press(screen.getByLabelText('Close league'));
  // After closing, a new announcement makes the tile appear afresh, so the same text is spoken
  // again although the number of games is unchanged.
  await announce(leagueOf(13, -5, 20));
  await act(async () => jest.advanceTimersByTime(TILE_PAUSE_MS));
  expect(said()).toEqual(['League 13: 1 game left to play']);
});
