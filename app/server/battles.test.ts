/*
 * Checks when the list of battles is requested, shared and repeated, and what a refusal leaves in
 * the store. The HTTP call is mocked and the timers are fake, so the tests count calls to `post`
 * while they move the clock.
 */
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { post } from '@platform/core/http';
import { playerLifetime } from '@platform/core/lifetime';
import { isRoute } from '@platform/core/navigation';
import { fetchGameDetail, reloadBattles } from './battles';
import { getEncodedPayload } from './codec';

jest.mock('@platform/core/http', () => ({
  ...jest.requireActual('@platform/core/http'),
  post: jest.fn(),
}));
jest.mock('@platform/core/navigation', () => ({
  ...jest.requireActual('@platform/core/navigation'),
  isRoute: jest.fn(),
}));

/**
 * The refusal is in the message header: the HTTP request itself succeeds with status 200.
 */
const refusal = getEncodedPayload('QX.ProtocolMessage.QRLMessage', {
  resHeader: { isError: true },
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(isRoute).mockReturnValue(false);
  // `clearAllMocks` resets the call counts but keeps implementations, so the default reply is set
  // again for each test.
  jest.mocked(post).mockResolvedValue({ success: true, status: 200, body: refusal } as never);
});
afterEach(() => playerLifetime.end());

test('a refused request for the battles without a text counts as failed', async () => {
  await reloadBattles();
  expect(rootStore.getState().cashGame).toMatchObject({
    isLoading: false,
    errorMessage: expect.stringMatching(/./),
  });
});

test('a failed request for the battles is repeated for a contest that a link has opened on another screen', async () => {
  // `isRoute` returns false here, so only this open dialog makes the list needed.
  updateDialogAction('CONTEST_CONFIRMATION', { battleId: 7, source: '' });
  await reloadBattles();
  await jest.advanceTimersByTimeAsync(2000);
  expect(post).toHaveBeenCalledTimes(2);
});

test('the lobby uses the battles that were requested at the start, and requests them at each later visit', async () => {
  const body = getEncodedPayload('QX.ProtocolMessage.QRLMessage', { resHeader: {} });
  jest.mocked(post).mockResolvedValue({ success: true, status: 200, body } as never);
  const requests: number[] = [];
  for (const _ of ['start', 'lobby', 'first connection', 'second visit', 'third visit']) {
    // With two counts stored, the third pass reloads, as the first connection does.
    await (requests.length === 2 ? reloadBattles() : fetchGameDetail(1));
    requests.push(jest.mocked(post).mock.calls.length);
    // The lobby's load comes 4 s after the first request, within the 10 s of `START_TIMEOUT_MS`,
    // so the count stays at 1.
    await jest.advanceTimersByTimeAsync(4000);
  }
  expect(requests).toEqual([1, 1, 2, 3, 4]);
});
