/*
 * Checks the offer card from the outside, by pressing its buttons and reading the texts, with the
 * transfer request replaced by a mock. Each test queues the replies it needs, renders one or more
 * cards and presses a button inside an asynchronous act, so that the replies are handled before
 * the checks run. Tests about toasts also render the overlays, because the toast is not part of
 * the card.
 */
import { reinvestApi } from '@app/server/api';
import '@app/store/rootStore';
import { DeviceOverlays } from '@device/dialogs/DeviceOverlays';
import { announce } from '@device/screen/announce';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SuperBoost } from './SuperBoost';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.mock('@app/server/api');
jest.mock('@device/screen/announce');

/**
 * Queues one reply for the next request. With done set to false the request itself succeeds, but
 * the transfer does not.
 */
const mockReply = (done: boolean) =>
  jest.mocked(reinvestApi).mockResolvedValueOnce({ isError: false, data: { data: { done } } });
/**
 * The request stays pending until the returned function is called, so a test can act in the middle
 * of a transfer.
 */
function mockLateReply(result: Awaited<ReturnType<typeof reinvestApi>>): () => void {
  let finish = () => {};
  const reply = new Promise<typeof result>((resolve) => {
    finish = () => resolve(result);
  });
  jest.mocked(reinvestApi).mockReturnValueOnce(reply);
  return () => finish();
}
/**
 * Two cards can show the same text, and then the first one is pressed. The query throws if there
 * is none, so a missing button fails the test.
 */
const press = (text: string) =>
  act(async () => {
    const [first] = screen.getAllByText(text);
    return first && fireEvent.press(first);
  });
const offer = { battleId: '42', winAmount: 90, extraReward: 25 };

// A reset also drops replies that were queued but not used, which would otherwise answer a request
// of the next test.
beforeEach(() => jest.mocked(reinvestApi).mockReset());

test('a choice in the dialog also changes the card on the result', async () => {
  const onClose = jest.fn();
  // Only the first card asks for confirmation, yet both must follow each step, which shows that
  // they share their state.
  render(
    <>
      <SuperBoost {...offer} fromSuperBoostModal showReInvestConfirmationModal onClose={onClose} />
      <SuperBoost {...offer} />
    </>,
  );
  await press('Yes, Boost!');
  expect(screen.getAllByText('Yes, Confirm')).toHaveLength(2);
  // The first press only leads to the question. The request belongs to the second press.
  expect(reinvestApi).not.toHaveBeenCalled();
  mockReply(true);
  await press('Yes, Confirm');
  expect(jest.mocked(reinvestApi).mock.calls).toEqual([[{ tId: 'CG_42' }]]);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.getAllByText(/^You received/)).toHaveLength(2);
  expect(jest.mocked(announce).mock.calls).toEqual([['You received 25 discount credits']]);
});

test('the card disappears after two failures, and ignores presses during a transfer', async () => {
  render(<SuperBoost {...offer} />);
  mockReply(false);
  await press('Yes, Boost!');
  // One failure leaves the offer open for another attempt.
  expect(screen.queryByText('Yes, Boost!')).not.toBeNull();

  const finish = mockLateReply({ isError: false, data: { data: { done: false } } });
  const button = screen.getByLabelText('Yes, Boost!');
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  // One request comes from the first attempt and one from the double press, so the second press of
  // the pair sent nothing.
  expect(reinvestApi).toHaveBeenCalledTimes(2);
  await act(async () => finish());
  expect(screen.queryByText('Yes, Boost!')).toBeNull();
});

test('a late reply changes nothing in the next game', async () => {
  const onClose = jest.fn();
  const { unmount } = render(<SuperBoost {...offer} fromSuperBoostModal onClose={onClose} />);
  const finish = mockLateReply({ isError: false, data: { data: { done: true } } });
  await press('Yes, Boost!');
  // The order matters: the old card goes and the card of battle 43 appears while the request for
  // battle 42 is still pending.
  unmount();
  render(<SuperBoost {...offer} battleId="43" />);
  await act(async () => finish());
  expect(screen.queryByText('Yes, Boost!')).not.toBeNull();
  expect(onClose).not.toHaveBeenCalled();
});

test('a new attempt closes the toast about the failed one', async () => {
  render(
    <>
      <SuperBoost {...offer} />
      <DeviceOverlays />
    </>,
  );
  mockReply(false);
  await press('Yes, Boost!');
  // The toast must be seen first, or its absence at the end would prove nothing.
  expect(screen.queryByText('Transfer Unsuccessful')).not.toBeNull();
  mockReply(true);
  await press('Yes, Boost!');
  expect(screen.queryByText('Transfer Unsuccessful')).toBeNull();
});

test('a refused transfer is unsuccessful, and is not sent again', async () => {
  render(
    <>
      <SuperBoost {...offer} />
      <DeviceOverlays />
    </>,
  );
  // The refusal is marked as answered, unlike the failures in the next test. It is set for all
  // calls, so a repeated request would get a reply too and show up in the count.
  const refusal = { isError: true, isAnswered: true, status: 400, message: '' } as const;
  jest.mocked(reinvestApi).mockResolvedValue(refusal);
  await press('Yes, Boost!');
  expect(reinvestApi).toHaveBeenCalledTimes(1);
  screen.getByText('Transfer Unsuccessful');
});

// Both rows expect a second request after a first one without an answer. They differ in how that
// second request ends.
test.each([
  ['has arrived, the second one confirms the transfer', true, /^You received/],
  ['may have arrived, the app does not call the transfer unsuccessful', false, /not confirmed/],
])('if a request without a reply %s', async (_, isAnsweredLater, text) => {
  render(
    <>
      <SuperBoost {...offer} />
      <DeviceOverlays />
    </>,
  );
  jest.mocked(reinvestApi).mockResolvedValue({ isError: true, message: '' });
  if (isAnsweredLater) {
    // Queued replies are used before the general one. In this row the requests get a failure and
    // then a success, and in the other row both get the general failure.
    jest.mocked(reinvestApi).mockResolvedValueOnce({ isError: true, message: '' });
    mockReply(true);
  }
  await press('Yes, Boost!');
  expect(reinvestApi).toHaveBeenCalledTimes(2);
  screen.getByText(text);
  expect(screen.queryByText('Transfer Unsuccessful')).toBeNull();
});

test('the card is not shown without a prize', () => {
  render(<SuperBoost {...offer} winAmount={0} />);
  expect(screen.toJSON()).toBeNull();
});
