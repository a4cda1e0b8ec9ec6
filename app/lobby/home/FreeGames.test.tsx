/*
 * Verifies that `FreeGames` shows a late battle list in two passes. Recording mocks stand in for
 * the cards, and the real store receives the reply.
 */
import type { GameSelectResponse } from '@app/protocol/lobby/httpSchema';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { apiSucceeded } from '@app/store/apiActions';
import { rootStore } from '@app/store/rootStore';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { FreeGames } from './FreeGames';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: jest.fn(),
}));
jest.mock('../paidApp/PaidAppAd', () => ({ PaidAppAd: () => null }));
jest.mock('./PromotionalBarView', () => ({ PromotionalBarView: () => null }));

/**
 * The name needs its `mock` prefix, because Jest lets a hoisted factory refer only to outside
 * variables named that way. The arrow function below delays the access until a card renders.
 */
const mockCard = jest.fn<null, [{ battleId: number }]>(() => null);
jest.mock('./BattleItem', () => ({
  BattleItem: (card: { battleId: number }) => mockCard(card),
}));

jest.mock('@app/server/battles', () => ({ fetchGameDetail: jest.fn() }));

/**
 * Counts distinct ids, since a card that renders again adds another call.
 */
const renderedCards = () => new Set(mockCard.mock.calls.map(([{ battleId }]) => battleId)).size;

test('a battle list that arrives late is rendered in two steps', () => {
  jest.useFakeTimers();
  render(
    <Provider store={rootStore}>
      <FreeGames gameId={300} />
    </Provider>,
  );
  // Keeps the component mounted without a list for a second, so the two passes must start with the
  // list's arrival.
  act(() => jest.advanceTimersByTime(1000));
  const battleTileList = Array.from({ length: 9 }, (_, index) => ({ battleID: index + 1 }));
  const reply = { battleTileList } as GameSelectResponse;
  act(() => void rootStore.dispatch(apiSucceeded(LOBBY_ACTIONS.FETCH_GAME_DETAIL, reply)));
  expect(renderedCards()).toBe(2);
  act(() => jest.advanceTimersByTime(100));
  expect(renderedCards()).toBe(9);
});
