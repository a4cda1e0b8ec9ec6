import { rootStore } from '@app/store/rootStore';
import { setUserData } from '@platform/core/actions/auth';
import { get, post } from '@platform/core/http';
import { dispatchAction } from '@platform/core/store';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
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
  tournamentId: 9001,
  status: 5,
  userState: 0,
  currentEntryFee: 30,
  isInsufficientFund: true,
  addCashRequired: 30,
  fillRate: { totalSeats: 50, totalFilledSeats: 9 },
};

test('a player who has enough money by now can join a league without adding more', async () => {
  dispatchAction(setUserData({ userId: 1 }));
  updateTournamentInfo(league);
  const tournamentInfo = { ...league, isInsufficientFund: false, addCashRequired: 0 };
  const body = { data: { tournamentInfo } };
  jest.mocked(get).mockResolvedValue({ success: true, status: 200, body } as never);
  jest.mocked(post).mockReturnValue(new Promise(() => {}));
  render(
    <Provider store={rootStore}>
      <TournamentJoinCTA tournamentId={9001} />
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText('Join for ₹30'));
  await act(() => new Promise(setImmediate));
  await act(() => new Promise(setImmediate));
  expect(rootStore.getState().modal.name).toBe('NONE');
  expect(post).toHaveBeenCalledTimes(1);
});
