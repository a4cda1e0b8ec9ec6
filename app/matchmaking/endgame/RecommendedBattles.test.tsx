import { rootStore } from '@app/store/rootStore';
import { act, render, screen } from '@testing-library/react-native';
import { RecommendedBattles } from './RecommendedBattles';

interface Card {
  battleId: number;
  whenBattleEnds: () => void;
}

const mockCards = jest.fn<null, [Card]>(() => null);
jest.mock('@app/battles/cards/BattleInfo', () => ({
  BattleInfo: (card: Card) => mockCards(card),
}));

const [OPEN, ENDING, OVER] = [1, 2, 3];

test('recommended battles disappear when their time is over', () => {
  const now = Date.now();
  const scheduled = (endTime: number) => ({
    isScheduled: true,
    currentTime: String(now),
    endTime: String(endTime),
  });
  const battles = {
    [OPEN]: { isScheduled: false },
    [ENDING]: scheduled(now + 5000),
    [OVER]: scheduled(now - 1),
  };
  jest.spyOn(rootStore, 'getState').mockReturnValue({ cashGame: { battles } } as never);
  render(<RecommendedBattles battleIds={[OPEN, ENDING, OVER]} onPressCallback={() => {}} />);
  const cards = mockCards.mock.calls.map(([card]) => card);
  expect(cards.map(({ battleId }) => battleId)).toEqual([OPEN, ENDING]);

  mockCards.mockClear();
  act(() => cards[1]?.whenBattleEnds());
  expect(mockCards.mock.calls.map(([{ battleId }]) => battleId)).toEqual([OPEN]);
  act(() => cards[0]?.whenBattleEnds());
  expect(screen.toJSON()).toBeNull();
});
