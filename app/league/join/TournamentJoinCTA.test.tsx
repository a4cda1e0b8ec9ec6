import { LOBBY_APIS } from '@app/server/api';
import { rootStore } from '@app/store/rootStore';
import { configEntries } from '@platform/config/remoteConfig';
import { setUserData } from '@platform/core/actions/auth';
import { get, post } from '@platform/core/http';
import { dispatchAction } from '@platform/core/store';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { updateTournamentInfo } from '../leagues';
import { TournamentJoinCTA } from './TournamentJoinCTA';

jest.mock('@platform/location/LocationCheck', () => {
  const { useEffect } = jest.requireActual('react');
  return {
    LocationCheck: ({ onLocationValidated }: { onLocationValidated: (ok: boolean) => void }) =>
      useEffect(() => onLocationValidated(true), [onLocationValidated]),
  };
});
jest.mock('@platform/core/http', () => ({
  ...jest.requireActual('@platform/core/http'),
  get: jest.fn(),
  post: jest.fn(),
}));

const league = {
  status: 5,
  userState: 0,
  currentEntryFee: 30,
  isInsufficientFund: true,
  addCashRequired: 30,
  fillRate: { totalSeats: 50, totalFilledSeats: 9 },
};

test.each([
  ['who has enough money by now', 9001, 'loaded'],
  ['whose balance could not be loaded again', 9002, 'failed'],
  ['whose balance does not arrive', 9004, 'lost'],
])('a player %s can join a league without adding more', async (_, tournamentId, reply) => {
  jest.useFakeTimers();
  dispatchAction(setUserData({ userId: 1 }));
  updateTournamentInfo({ ...league, tournamentId });
  const tournamentInfo = { ...league, isInsufficientFund: false, addCashRequired: 0 };
  const body = { data: { tournamentInfo } };
  jest.mocked(get).mockImplementation(async ({ url }) => {
    const isForDetails = url.includes(LOBBY_APIS.TOURNAMENT_DETAILS_V2);
    if (isForDetails && reply === 'lost') {
      await new Promise(() => {});
    }
    const success = reply === 'loaded' || !isForDetails;
    return { success, status: 200, body, error: {} } as never;
  });
  jest
    .mocked(post)
    .mockClear()
    .mockReturnValue(new Promise(() => {}));
  render(
    <Provider store={rootStore}>
      <TournamentJoinCTA tournamentId={tournamentId} />
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText('Join for ₹30'));
  // The location check is rendered after the first step.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(rootStore.getState().modal.name).toBe('NONE');
  expect(post).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('a second press on Join that arrives after the entry opens the dialog about it, and starts no game', async () => {
  const config = { joinedModal: {} };
  configEntries.set('leaderboard_tournament_config', { config, brand: '', appType: '' });
  dispatchAction(setUserData({ userId: 1 }));
  updateTournamentInfo({ ...league, tournamentId: 9003, isInsufficientFund: false });
  const body = { data: { tournamentId: 9003, userState: 1, matchesLeft: 3, totalMatches: 3 } };
  jest.mocked(get).mockResolvedValue({ success: true, status: 200, body: {} } as never);
  jest.mocked(post).mockResolvedValue({ success: true, status: 200, body } as never);
  render(
    <Provider store={rootStore}>
      <TournamentJoinCTA tournamentId={9003} />
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText('Join for ₹30'));
  // Android would still read "Join for ₹30" if the button had no label now.
  await waitFor(() => fireEvent.press(screen.getByLabelText('Play')));
  await waitFor(() =>
    expect(rootStore.getState().modal.name).toBe('TOURNAMENT_JOINED_INFORMATION'),
  );
});
