/*
 * Feeds table states into the real `rootStore` and compares everything that the mocked `announce`
 * received, in order, so an unwanted or repeated message fails a test just as a missing one does.
 * Both tests set a starting state before rendering, because the component takes pawns that are
 * already killed at that point as known.
 */
import { rootStore } from '@app/store/rootStore';
import type { GameTableState } from '@app/store/table/types';
import { updateTable } from '@app/store/table/updateTable';
import { announce } from '@device/screen/announce';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { GameAnnouncements } from './GameAnnouncements';

jest.mock('@device/screen/announce');

const HOME = 7;
const OPPONENT = 9;

/**
 * `act` runs the effects before it returns, so the messages of one state are out before the next
 * state is set.
 */
const set = (change: Partial<GameTableState>) => act(() => updateTable('GAME_STATE', change));
const missMoves = (lost: string) => ({
  [HOME]: { playerState: 10, servVars: { missMoves: lost } },
});
const pause = (isGamePaused: string, extraTimeStartTime = '-1') => ({
  gameState: { servVars: { isGamePaused, extraTimeStartTime } },
});

// The tests share the mock, so without this the messages of one would be counted in the next.
beforeEach(() => jest.mocked(announce).mockClear());

test('the screen reader says once whose pawn was sent back', () => {
  const pawn = { owner: HOME, oldPositionId: 20, positionId: 1, servVars: { canSelect: 'false' } };
  const sentBack = { ...pawn, isKilled: true };
  set({ userInfo: { playerId: HOME }, turnInfo: {}, pawns: { r2: pawn, b1: pawn } });
  render(
    <Provider store={rootStore}>
      <GameAnnouncements />
    </Provider>,
  );
  set({ pawns: { r2: sentBack, b1: pawn } });
  // `r2` is still killed here and must not be announced again; only `b1` is new.
  set({ pawns: { r2: sentBack, b1: { ...sentBack, owner: OPPONENT } } });
  expect(jest.mocked(announce).mock.calls.flat()).toEqual([
    'Your red pawn 2 was sent back',
    'Opponent’s blue pawn 1 was sent back',
  ]);
});

test('the screen reader says when the home player’s extra time starts and when a life is lost', () => {
  set({ userInfo: { playerId: HOME }, players: missMoves('0'), ...pause('false') });
  // This `turnId` isn't 0, so the turn is announced on mounting. Of the 10,000 ms of extra time,
  // 4000 are over when the pause is set below, which leaves 6 seconds.
  set({ turnInfo: { playerId: HOME, turnId: 1, extraTime: 10_000 } });
  render(
    <Provider store={rootStore}>
      <GameAnnouncements />
    </Provider>,
  );
  // A part of the extra time is over if the app was restarted in the meantime.
  set(pause('true', String(Date.now() - 4000)));
  set({ players: missMoves('1'), ...pause('false') });
  set({ turnInfo: { playerId: OPPONENT, turnId: 2, extraTime: 10_000 } });
  // The turn is the opponent's, so `isOwnExtraTime` stays false and this pause adds no message.
  set(pause('true'));
  expect(jest.mocked(announce).mock.calls.flat()).toEqual([
    'Your turn',
    'Extra time: 6 seconds',
    '2 lives left',
    'Opponent’s turn',
  ]);
});
