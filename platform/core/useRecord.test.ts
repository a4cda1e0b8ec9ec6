import { act, renderHook } from '@testing-library/react-native';
import { useRecord } from './useRecord';

test('a request that fails late hides nothing that was asked for after it', async () => {
  const answers: ((record?: string) => void)[] = [];
  const request = () => new Promise<string | undefined>((done) => answers.push(done));
  const { result } = renderHook(() => useRecord(request));
  act(() => result.current.retry());
  await act(async () => answers[1]?.('new'));
  await act(async () => answers[0]?.());
  expect(result.current).toMatchObject({ record: 'new', hasFailed: false });
});
