import { act, renderHook } from '@testing-library/react-native';
import { dataChanged } from './serverData';
import { useLoadedData } from './useLoadedData';

test('the late failure of an earlier request does not hide newer data', async () => {
  const pendingRequests: ((record?: string) => void)[] = [];
  const request = () => new Promise<string | undefined>((done) => pendingRequests.push(done));
  const { result } = renderHook(() => useLoadedData(request));
  act(() => result.current.retry());
  await act(async () => pendingRequests[1]?.('new'));
  await act(async () => pendingRequests[0]?.());
  expect(result.current).toMatchObject({ record: 'new', hasFailed: false });
});

test('after a failed request that an event has caused, the data stays until the next event', async () => {
  const request = jest.fn(async (): Promise<string | undefined> => 'old');
  const { result } = renderHook(() => useLoadedData(request, { reloadAfter: ['newDay'] }));
  await act(async () => {});
  request.mockResolvedValueOnce(undefined);
  await act(async () => dataChanged('newDay'));
  expect(result.current).toMatchObject({ record: 'old', hasFailed: false });
  request.mockResolvedValueOnce('new');
  await act(async () => dataChanged('online'));
  expect(result.current).toMatchObject({ record: 'new', hasFailed: false });
});
