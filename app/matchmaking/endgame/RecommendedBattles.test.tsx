/*
 * Checks with a fake clock that RecommendedBattles leaves out a battle that is over, and removes
 * another one when its end passes without any update of the store. The cards are replaced by a
 * mock that records which battle ids were rendered.
 */
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { rootStore } from '@app/store/rootStore';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { RecommendedBattles } from './RecommendedBattles';

/**
 * The name must start with "mock", because Jest moves jest.mock above the imports and its factory
 * may only refer to such variables.
 */
const mockCards = jest.fn<null, [{ battleId: number }]>(() => null);
jest.mock('@app/battles/cards/BattleInfo', () => ({
  BattleInfo: (card: { battleId: number }) => mockCards(card),
}));

const [OPEN, ENDING, OVER] = [1, 2, 3];

test('recommended battles disappear when their time is over', () => {
  jest.useFakeTimers();
  const now = Date.now();
  // Builds a tile whose server time equals the fake current time, so that only endTime decides.
  const scheduled = (battleID: number, endTime: number) => ({
    battleID,
    isScheduled: true,
    currentTime: String(now),
    endTime: String(endTime),
    arrivedAt: performance.now(),
  });
  const offers = [
    { battleID: OPEN },
    scheduled(ENDING, now + 5000),
    scheduled(OVER, now - 1),
  ] as BattleTile[];
  rootStore.dispatch({ type: 'UPDATE_BATTLE_TILES', payload: offers });
  render(
    <Provider store={rootStore}>
      <RecommendedBattles battleIds={[OPEN, ENDING, OVER]} onPressCallback={() => {}} />
    </Provider>,
  );
  const shown = () => mockCards.mock.calls.map(([{ battleId }]) => battleId);
  expect(shown()).toEqual([OPEN, ENDING]);
  // Forgets the first render, so that the next check sees only the cards rendered after the clock
  // moved.
  mockCards.mockClear();
  // 6000 ms is past the end at 5000 ms; act applies the resulting render before the check.
  act(() => jest.advanceTimersByTime(6000));
  expect(shown()).toEqual([OPEN]);
});
