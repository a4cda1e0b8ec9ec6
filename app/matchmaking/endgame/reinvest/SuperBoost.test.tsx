import { reinvestApi } from '@app/server/api';
import '@app/store/rootStore';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SuperBoost } from './SuperBoost';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.mock('@device/dialogs/toast');
jest.mock('@app/server/api');

const answer = (done: boolean) =>
  jest.mocked(reinvestApi).mockResolvedValueOnce({ isError: false, data: { data: { done } } });
function answerLater(result: Awaited<ReturnType<typeof reinvestApi>>): () => void {
  let finish = () => {};
  const answer = new Promise<typeof result>((resolve) => {
    finish = () => resolve(result);
  });
  jest.mocked(reinvestApi).mockReturnValueOnce(answer);
  return () => finish();
}
const press = (text: string) =>
  act(async () => {
    const [first] = screen.getAllByText(text);
    return first && fireEvent.press(first);
  });
const offer = { battleId: '42', winAmount: 90, extraReward: 25 };

beforeEach(() => jest.mocked(reinvestApi).mockReset());

test('the dialog’s decision shows on the result too', async () => {
  const onClose = jest.fn();
  render(
    <>
      <SuperBoost {...offer} fromSuperBoostModal showReInvestConfirmationModal onClose={onClose} />
      <SuperBoost {...offer} />
    </>,
  );
  await press('Yes, Boost!');
  expect(screen.getAllByText('Yes, Confirm')).toHaveLength(2);
  expect(reinvestApi).not.toHaveBeenCalled();
  answer(true);
  await press('Yes, Confirm');
  expect(jest.mocked(reinvestApi).mock.calls).toEqual([[{ tId: 'CG_42' }]]);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.getAllByText(/^You received/)).toHaveLength(2);
});

test('a card gives up after its second failure; a press while it waits sends nothing', async () => {
  render(<SuperBoost {...offer} />);
  answer(false);
  await press('Yes, Boost!');
  expect(screen.queryByText('Yes, Boost!')).not.toBeNull();

  const finish = answerLater({ isError: true, message: '' });
  const button = screen.getByLabelText('Yes, Boost!');
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  expect(reinvestApi).toHaveBeenCalledTimes(2);
  await act(async () => finish());
  expect(screen.queryByText('Yes, Boost!')).toBeNull();
});

test('an answer that comes late changes nothing in the next game', async () => {
  const onClose = jest.fn();
  const { unmount } = render(<SuperBoost {...offer} fromSuperBoostModal onClose={onClose} />);
  const finish = answerLater({ isError: false, data: { data: { done: true } } });
  await press('Yes, Boost!');
  unmount();
  render(<SuperBoost {...offer} battleId="43" />);
  await act(async () => finish());
  expect(screen.queryByText('Yes, Boost!')).not.toBeNull();
  expect(onClose).not.toHaveBeenCalled();
});

test('without winnings there is nothing to play on with', () => {
  render(<SuperBoost {...offer} winAmount={0} />);
  expect(screen.toJSON()).toBeNull();
});
