import { openRoute } from '@app/navigation/actions';
import { rootStore } from '@app/store/rootStore';
import { getFirstLink, onLink } from '@device/links';
import { loginFinished } from '@platform/core/actions/auth';
import { join } from '@platform/core/area';
import { renderHook } from '@testing-library/react-native';
import { useLinks } from './links';
import { getNavRouteFromLink } from './route';

jest.mock('@app/navigation/actions');
jest.mock('@device/links');

test.each([
  ['raratarvine://app/addcash?amount=50', 'AddCash', { amount: '50' }],
  ['https://raratarvine.example/app/kyc', 'KycUpdate', {}],
  ['raratarvine://app/constructor', 'Lobby', {}],
  ['raratarvine://app', 'Lobby', {}],
])('%s leads to %s', (address, route, params) => {
  expect(getNavRouteFromLink(address)).toMatchObject({ route, params });
});

test('a link of another app or site leads nowhere', () => {
  expect(getNavRouteFromLink('https://raratarvine.example.com/kyc')).toBeUndefined();
});

test('a link waits for the sign-in, the last one wins; an area may act on its own', () => {
  jest.mocked(getFirstLink).mockResolvedValue(null);
  let receive = (_address: string) => {};
  jest.mocked(onLink).mockImplementation((listener) => {
    receive = listener;
    return () => {};
  });
  const { rerender } = renderHook(
    ({ isHomeOpen }: { isHomeOpen: boolean }) => useLinks(isHomeOpen),
    {
      initialProps: { isHomeOpen: false },
    },
  );
  receive('raratarvine://app/kyc');
  receive('raratarvine://app/missions?page=1');
  expect(openRoute).not.toHaveBeenCalled();
  rootStore.dispatch(loginFinished());
  rerender({ isHomeOpen: true });
  expect(jest.mocked(openRoute).mock.calls).toEqual([
    ['Missions', { page: '1', linkRoute: 'missions?page=1' }],
  ]);

  const showLeague = jest.fn();
  join({ links: { league: showLeague } });
  receive('raratarvine://app/league?id=7');
  expect(showLeague).toHaveBeenCalledWith({ id: '7' });
  expect(openRoute).toHaveBeenCalledTimes(1);
});
