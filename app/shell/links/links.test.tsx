/*
 * Tests how links from outside the app are resolved, turned into routes, and opened or kept until
 * the home screen is ready. Navigation, short links, incoming links and the running game are
 * mocked; the store and the check for the latest press are real. `links.ts` keeps its links in
 * module variables, so these and the store carry over from one test to the next. Tests therefore
 * reset what they depend on, such as `isPlaying` or the calls of `openRoute`, and the order of the
 * tests matters.
 */
import { startPress } from '@app/battles/join/latestPress';
import { SUPPORTED_PREFIX } from '@app/config/links';
import { openRoute } from '@app/navigation/actions';
import { rootStore } from '@app/store/rootStore';
import { getFirstLink, onLink } from '@device/links/links';
import { shortLinks } from '@device/links/shortLinks';
import { actionTypes, loginFinished, logoutUser, setUserData } from '@platform/core/actions/auth';
import { registerAreas } from '@platform/core/area';
import { isPlaying } from '@platform/core/runningGame';
import { act, renderHook } from '@testing-library/react-native';
import { onReceiveURL, useLinks } from './links';
import { findFinalLink } from './resolve';
import { getNavRouteFromLink } from './route';

jest.mock('@app/navigation/actions');
jest.mock('@device/links/links');
jest.mock('@platform/core/runningGame');
// `useLinks` calls the returned function when it unmounts, so the mock has to return one.
jest.mock('@device/messages/pushMessages', () => ({ onMessageTap: () => () => {} }));
jest.mock('@device/links/shortLinks', () => ({ shortLinks: { resolve: jest.fn() } }));

const { webLink, pageLink } = SUPPORTED_PREFIX;

// `constructor` is a name that plain objects inherit. A lookup that doesn't check for own keys
// would find a function there instead of falling back to the lobby.
test.each([
  ['raratarvine://app/addcash?amount=50', 'AddCash', { amount: '50' }],
  [`${webLink}/app/kyc`, 'KycUpdate', {}],
  ['raratarvine://app/leaderboard/7?id=7', 'Leaderboard', {}],
  ['raratarvine://app/constructor', 'Lobby', {}],
  ['raratarvine://app', 'Lobby', {}],
  ['raratarvine://app/offers?onLanding=1&onPressPlayGame=x&tab=2', 'EarnCash', { tab: '2' }],
  ['raratarvine://app/missions?isFromPokerHeader=1', 'Missions', {}],
])('the link %s opens the screen %s', async (url, route, params) => {
  const link = await findFinalLink(url);
  expect(getNavRouteFromLink(link)).toMatchObject({ route, params });
});

test('links to other sites and endless short links are ignored', async () => {
  // The address starts with the accepted prefix, but its host goes on after it, so comparing only
  // the start of the text would let it through.
  expect(await findFinalLink(`${webLink}.evil.example/kyc`)).toBe('');
  expect(await findFinalLink('javascript:alert(1)')).toBe('');
  // This short link leads to itself.
  jest.mocked(shortLinks.resolve).mockImplementation(async (link) => link);
  expect(await findFinalLink(`${pageLink}/abc`)).toBe('');
  // Each reply is one character longer than the link before it, so no link ever repeats. Only a
  // limit on the number of steps ends this chain.
  jest.mocked(shortLinks.resolve).mockImplementation(async (link) => `${link}x`);
  expect(await findFinalLink(`${pageLink}/abc`)).toBe('');
  // A short link may lead to another one: the first reply has to be resolved again, and the second
  // is the final link.
  const steps = [`${pageLink}/?link=1`, 'raratarvine://app/missions'];
  jest.mocked(shortLinks.resolve).mockImplementation(async () => steps.shift() ?? '');
  expect(await findFinalLink(`${pageLink}/abc`)).toBe('raratarvine://app/missions');
});

test('an invitation that opens the app without a connection still counts for the sign-up', async () => {
  jest.useFakeTimers();
  jest
    .mocked(shortLinks.resolve)
    .mockRejectedValueOnce(new Error('offline'))
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue('raratarvine://app/login?reco=RARA7');
  // Not awaited yet: the retries wait on fake timers, which stand still until the next line moves
  // them. The retries come from `findFinalLink`, because the extra request after 4 s needs a
  // mounted home screen.
  const received = onReceiveURL(`${pageLink}/abc`);
  await jest.advanceTimersByTimeAsync(7000);
  await received;
  expect(rootStore.getState().authStore.autoAppliedReferralCode).toBe('RARA7');
  jest.useRealTimers();
});

test('the newest link opens after the sign-in, but not during a game', async () => {
  // `useLinks` calls `then` on the result, so the mock needs a promise even when no link started
  // the app.
  jest.mocked(getFirstLink).mockResolvedValue(null);
  jest.mocked(onLink).mockReturnValue(() => {});
  const { rerender } = renderHook(
    ({ isHomeOpen }: { isHomeOpen: boolean }) => useLinks(isHomeOpen),
    { initialProps: { isHomeOpen: false } },
  );
  // Both links arrive before the sign-in. The second replaces the first as the waiting link, so
  // only `Missions` opens later.
  await onReceiveURL('raratarvine://app/kyc');
  await onReceiveURL('raratarvine://app/missions?page=1');
  expect(openRoute).not.toHaveBeenCalled();
  rootStore.dispatch(loginFinished());
  // A press made before the home screen is ready doesn't stop the link, because its wait starts
  // anew at that moment. Opening the link then counts as a newer press, which makes this one
  // outdated.
  const isPressLatest = startPress();
  await act(async () => rerender({ isHomeOpen: true }));
  expect(isPressLatest()).toBe(false);
  expect(jest.mocked(openRoute).mock.calls).toEqual([
    ['Missions', { page: '1', linkRoute: 'missions?page=1' }],
  ]);

  // The first link is still being resolved when the second one arrives.
  let resolve = (_link: string) => {};
  jest.mocked(shortLinks.resolve).mockReturnValue(
    new Promise((done) => {
      // The promise runs this function at once, so `resolve` is the real one before the link below
      // arrives.
      resolve = done;
    }),
  );
  const slow = onReceiveURL(`${pageLink}/abc`);
  await onReceiveURL('raratarvine://app/kyc');
  // The reply for the older link comes last and must not open the profile, because `newestLink` is
  // now the other link.
  resolve('raratarvine://app/myprofile');
  await slow;
  const opened = () => jest.mocked(openRoute).mock.calls.map(([route]) => route);
  expect(opened()).toEqual(['Missions', 'KycUpdate']);

  // The player presses Play before the link is resolved.
  const late = onReceiveURL(`${pageLink}/abc`);
  // The promise above is already fulfilled, but its reply is handled only after this line, since
  // nothing is awaited in between. The press therefore comes first.
  const isPlayLatest = startPress();
  await late;
  expect([opened().length, isPlayLatest()]).toEqual([2, true]);

  // Any result except false means that the area has handled the link, so no screen opens for it.
  const showLeague = jest.fn(() => true);
  registerAreas({ links: { league: showLeague } });
  await onReceiveURL('raratarvine://app/league?id=7');
  expect(showLeague).toHaveBeenCalledWith({ id: '7' });
  jest.mocked(isPlaying).mockReturnValue(true);
  await onReceiveURL('raratarvine://app/missions');
  expect(openRoute).toHaveBeenCalledTimes(2);
});

test('a link that waits for its next attempt opens at once when the home screen is ready', async () => {
  jest.useFakeTimers();
  // The test before this one leaves a game running, during which links would be ignored.
  jest.mocked(isPlaying).mockReturnValue(false);
  jest.mocked(openRoute).mockClear();
  const { rerender, unmount } = renderHook(
    ({ isHomeOpen }: { isHomeOpen: boolean }) => useLinks(isHomeOpen),
    { initialProps: { isHomeOpen: false } },
  );
  jest.mocked(shortLinks.resolve).mockRejectedValueOnce(new Error('offline'));
  // Returns while the link still waits for its next attempt; awaiting the link itself would block
  // on the fake timers.
  await act(async () => void onReceiveURL(`${pageLink}/abc`));
  jest.mocked(shortLinks.resolve).mockResolvedValue('raratarvine://app/kyc');
  rootStore.dispatch(loginFinished());
  await act(async () => rerender({ isHomeOpen: true }));
  // No time has passed since the home screen became ready, so the link was opened by the new
  // request, not by the pending retry.
  expect(jest.mocked(openRoute).mock.calls.map(([route]) => route)).toEqual(['KycUpdate']);
  // Gives the earlier request time to finish as well. Its reply must not count, because the link
  // already has its `finalLink`.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(openRoute).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
  unmount();
});

// Delays are in milliseconds after the home screen is ready, for the first and the second request;
// undefined means that no reply comes. In the last row, the replies come after 8.5 s and 9 s, past
// the limit of 8 s.
test.each([
  ['opens with the reply to the first request', [1000, undefined], 1],
  ['opens with the reply to the second request, if the first one is lost', [undefined, 1000], 1],
  ['opens only once', [1000, 2000], 1],
  ['does not open when the player has been there for some time', [8500, 9000], 0],
])(
  'a link that is being resolved when the home screen is ready %s',
  async (_, delays, openings) => {
    jest.useFakeTimers();
    jest.mocked(openRoute).mockClear();
    const { rerender, unmount } = renderHook(
      ({ isHomeOpen }: { isHomeOpen: boolean }) => useLinks(isHomeOpen),
      { initialProps: { isHomeOpen: false } },
    );
    // Replies are handed out in the order of the requests: the first on arrival, the second when
    // the home screen is ready. Their timers all start here, before the link arrives.
    for (const delay of delays) {
      const reply = new Promise<string>((done) => {
        if (delay !== undefined) {
          // The home screen is ready 6 s after the link's arrival.
          setTimeout(done, 6000 + delay, 'raratarvine://app/kyc');
        }
      });
      jest.mocked(shortLinks.resolve).mockReturnValueOnce(reply);
    }
    // This older link is already waiting, but the newer one displaces it for good: `Missions`
    // doesn't open even in the last row, where nothing else does.
    await onReceiveURL('raratarvine://app/missions');
    void onReceiveURL(`${pageLink}/abc`);
    await jest.advanceTimersByTimeAsync(6000);
    await act(async () => rerender({ isHomeOpen: true }));
    await jest.advanceTimersByTimeAsync(10_000);
    expect(jest.mocked(openRoute).mock.calls.map(([route]) => route)).toEqual(
      Array(openings).fill('KycUpdate'),
    );
    jest.useRealTimers();
    unmount();
  },
);

test('a short link opens in the running app even if the first reply is lost', async () => {
  jest.useFakeTimers();
  jest.mocked(openRoute).mockClear();
  const { unmount } = renderHook(() => useLinks(true));
  // The first request never gets a reply. The second starts after 4 s, within the 5 s that pass
  // below.
  jest
    .mocked(shortLinks.resolve)
    .mockReturnValueOnce(new Promise(() => {}))
    .mockResolvedValueOnce('raratarvine://app/kyc');
  void onReceiveURL(`${pageLink}/abc`);
  await jest.advanceTimersByTimeAsync(5000);
  expect(openRoute).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
  unmount();
});

test.each([
  ['an expired session opens again', true, 1, 1],
  ['an expired session of another player does not open', true, 2, 0],
  ['a session that the player has ended does not open', false, 1, 0],
])('after the next sign-in, a link from %s', async (_, sessionExpired, nextPlayer, openings) => {
  jest.mocked(isPlaying).mockReturnValue(false);
  rootStore.dispatch(setUserData({ userId: 1 }));
  rootStore.dispatch(loginFinished());
  const { rerender, unmount } = renderHook(
    ({ isHomeOpen }: { isHomeOpen: boolean }) => useLinks(isHomeOpen),
    { initialProps: { isHomeOpen: true } },
  );
  await onReceiveURL('raratarvine://app/kyc');
  // Leaves only openings after the next sign-in to be counted.
  jest.mocked(openRoute).mockClear();
  // When the player ends the session, `forgetAtSignOut` has to drop the opened link while
  // `logoutInProgress` is set. An expired session must keep it.
  rootStore.dispatch(logoutUser(sessionExpired));
  rootStore.dispatch({ type: actionTypes.LOGOUT_USER_SUCCEEDED });
  // Without a signed-in player, this render turns the link opened moments ago into the waiting
  // one.
  rerender({ isHomeOpen: false });
  // The link still carries the id 1 of the player for whom it opened. With `nextPlayer` 2 the ids
  // differ, so it is dropped.
  rootStore.dispatch(setUserData({ userId: nextPlayer }));
  rootStore.dispatch(loginFinished());
  await act(async () => rerender({ isHomeOpen: true }));
  expect(openRoute).toHaveBeenCalledTimes(openings);
  unmount();
});
