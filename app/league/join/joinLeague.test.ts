/*
 * Checks that a player pays once for an entry, whatever happens to the reply, the store or the
 * player's attention meanwhile. `press` sends each join through `joinOnce` and `joinLeague` with
 * the app's store, while server calls, navigation and toasts are mocks. The tests steer a join by
 * the mocked replies, by store updates and by `isWaiting`, then count requests, toasts and calls
 * of `resetToScreen`, which stand for started games. The last test checks the prices of
 * `offerSince` directly.
 */
import { resetToScreen } from '@app/navigation/actions';
import { getTournamentDetails, requestJoinTournamentV2 } from '@app/server/leagues';
import { rootStore } from '@app/store/rootStore';
import { configEntries } from '@platform/config/remoteConfig';
import { playerLifetime } from '@platform/core/lifetime';
import { ShowToast } from '@platform/core/utils/messages';
import { type LeagueId, readLeague, updateTournamentInfo } from '../leagues';
import type { ButtonState } from '../rules';
import { joinLeague } from './joinLeague';
import { joinOnce } from './joinsInProgress';
import { offerSince } from './offer';

jest.mock('@app/navigation/actions');
jest.mock('@app/server/leagues');
jest.mock('@platform/core/utils/messages');

const request = jest.mocked(requestJoinTournamentV2);
const NO_REPLY = { isError: true, message: '' } as const;
let tournamentId = 0;
let isWaiting: boolean;

/** Sets the details that the server returns for the league. Without them the request fails. */
function mockDetails(details?: object): void {
  // Writes to the store before it reports success, because `joinLeague` looks for the new entry in
  // the store after a refresh.
  jest.mocked(getTournamentDetails).mockImplementation(async () => {
    updateTournamentInfo({ tournamentId, ...details });
    return details !== undefined;
  });
}

/**
 * The defaults are evaluated at each call, so `league` is a snapshot of the store at the moment of
 * the press. `joinLeague` compares later entries with it.
 */
const press = (
  buttonState: ButtonState = 'REJOIN',
  id: LeagueId = tournamentId,
  league = readLeague(tournamentId),
) =>
  joinOnce(id, () =>
    joinLeague({
      tournamentId: id,
      league,
      buttonState,
      finalFee: 20,
      source: '',
      // Reads the variable only when asked, so a test can change the answer while a join is
      // running.
      isWaiting: () => isWaiting,
    }),
  );

beforeEach(() => {
  // Clears the recorded calls but not the mocked implementations, so a test has to set the replies
  // it depends on.
  jest.clearAllMocks();
  // A new id keeps a test apart from joins that earlier tests left unfinished or unanswered.
  tournamentId += 1;
  isWaiting = true;
  rootStore.dispatch({ type: 'CLEAR_STORE' });
  updateTournamentInfo({ tournamentId, status: 5, userState: 1, reJoinCount: 0 });
});

test('a double press buys only one entry', async () => {
  request.mockResolvedValue({ isError: false, data: { data: { tournamentId, reJoinCount: 1 } } });
  // The first press registers its id before it awaits anything, so the second one finds it and
  // returns.
  await Promise.all([press(), press()]);
  expect(request).toHaveBeenCalledTimes(1);
  expect(resetToScreen).toHaveBeenCalledTimes(1);
});

test('after a sign-out during a purchase, the next player can buy an entry', async () => {
  request.mockReturnValue(new Promise(() => {}));
  void press();
  // Empties the list of joins in progress. Otherwise the first join, which never settles, would
  // block the second press.
  playerLifetime.end();
  void press();
  expect(request).toHaveBeenCalledTimes(2);
});

test.each([
  [{ joinedModal: {} }, 0],
  [{ rejoinModal: {} }, 1],
])(
  'with the configuration %j, buying a first entry opens %i searches for a game',
  async (config, games) => {
    // Keeps the delayed dialog from opening, as its timer never fires here.
    jest.useFakeTimers();
    configEntries.set('leaderboard_tournament_config', { config, brand: '', appType: '' });
    request.mockResolvedValue({ isError: false, data: { data: { tournamentId, userState: 1 } } });
    await press('JOIN');
    expect(resetToScreen).toHaveBeenCalledTimes(games);
    jest.useRealTimers();
  },
);

test('an entry whose reply was lost is found in the league details and not bought again', async () => {
  // With neither a reply nor details, the first press marks the league as unanswered. The second
  // one then tries the details first, fails again and sends no request.
  request.mockResolvedValue(NO_REPLY);
  mockDetails();
  await press();
  expect(ShowToast).toHaveBeenCalledWith('Sorry, join failed');
  // After a link the league id is a string.
  await press('REJOIN', String(tournamentId));
  expect(request).toHaveBeenCalledTimes(1);
  mockDetails({ userState: 2, reJoinCount: 1 });
  await press();
  expect(request).toHaveBeenCalledTimes(1);
  expect(resetToScreen).toHaveBeenCalledTimes(1);
});

test('an entry that arrives in the store can be played without waiting for the reply to the join', async () => {
  request.mockReturnValue(new Promise(() => {}));
  // `press` has subscribed to the store by the time it returns, so the update below ends the wait.
  const join = press();
  updateTournamentInfo({ tournamentId, userState: 2, reJoinCount: 1 });
  await join;
  expect(resetToScreen).toHaveBeenCalledTimes(1);

  // The entry of the next player is not mistaken for this one.
  void press();
  playerLifetime.end();
  updateTournamentInfo({ tournamentId, userState: 2, reJoinCount: 2 });
  // Pending promise callbacks run before this resolves, so a wrongly started game would be counted
  // below.
  await new Promise(setImmediate);
  expect(resetToScreen).toHaveBeenCalledTimes(1);
});

test('an entry that an earlier join has bought during the checks is not bought again', async () => {
  const before = readLeague(tournamentId);
  updateTournamentInfo({ tournamentId, userState: 2, reJoinCount: 1 });
  await press('REJOIN', tournamentId, before);
  expect(request).not.toHaveBeenCalled();
  expect(resetToScreen).toHaveBeenCalledTimes(1);
});

test.each([
  ['JOIN', 'during the purchase'],
  ['REJOIN', 'during the purchase'],
  ['JOIN', 'just before the dialog opens'],
] as const)(
  'after %s, a player who does something else %s is told about the entry, and no game starts',
  async (buttonState, moment) => {
    // A re-join opens no dialog, so only JOIN has the second moment. There the toast comes from
    // the dialog's timer, which `runAllTimers` fires after `isWaiting` has become false.
    jest.useFakeTimers();
    configEntries.set('leaderboard_tournament_config', {
      config: { joinedModal: {} },
      brand: '',
      appType: '',
    });
    updateTournamentInfo({ tournamentId, desc: { name: 'Mega League' } });
    request.mockResolvedValue({ isError: false, data: { data: { tournamentId, userState: 2 } } });
    isWaiting = moment !== 'during the purchase';
    await press(buttonState);
    isWaiting = false;
    jest.runAllTimers();
    expect(jest.mocked(ShowToast).mock.calls).toEqual([['You have joined Mega League']]);
    expect(rootStore.getState().modal.name).toBe('NONE');
    expect(resetToScreen).not.toHaveBeenCalled();
    jest.useRealTimers();
  },
);

test('an unclear purchase is not repeated if the player stops waiting during its check', async () => {
  request.mockResolvedValue(NO_REPLY);
  mockDetails();
  await press();
  // The details now load but show no new entry. A player who still waited would send a second
  // request here.
  mockDetails({});
  isWaiting = false;
  await press();
  expect(request).toHaveBeenCalledTimes(1);
});

test("a refused join shows the server's message and reloads the league", async () => {
  request.mockResolvedValue({ isError: false, data: { err: true, error: 'League is full' } });
  mockDetails({ status: 6 });
  await press();
  expect(ShowToast).toHaveBeenCalledWith('League is full');
  expect(readLeague(tournamentId).status).toBe(6);
  expect(resetToScreen).not.toHaveBeenCalled();
});

// A newer entry keeps the pressed fee of 20, and so does a league without a status. With an equal
// number of entries the new fee of 30 counts, and all of it is missing.
test('an entry that has arrived since the press leaves nothing to pay', () => {
  const league = { ...readLeague(tournamentId), currentEntryFee: 20 };
  const newer = { ...league, reJoinCount: 1, currentEntryFee: 30, isInsufficientFund: true };
  expect(offerSince(league, newer)).toMatchObject({ finalFee: 20, missingMoney: 0 });
  expect(offerSince(league, {})).toMatchObject({ finalFee: 20, missingMoney: 0 });
  expect(offerSince(league, { ...newer, reJoinCount: 0 })).toMatchObject({
    finalFee: 30,
    missingMoney: 30,
  });
});
