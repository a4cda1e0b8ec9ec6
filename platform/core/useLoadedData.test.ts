import { act, renderHook } from '@testing-library/react-native';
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
