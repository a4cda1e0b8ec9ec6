/*
 * Each case dispatches a game result to the shared `rootStore` and reads the rows or the footnote
 * back with `readStandings`, so the store's handling of `GAME_STATE` is covered too.
 */
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { readStandings } from './standings';

const { WIN, LOST, TIE, FORFEIT, AUTO_FORFEIT } = BATTLE_RESULT_TYPE;

/** Returns the standings after a game. The players' ids are 1, 2, 3 …; 1 is the home player. */
function standingsOf(...results: [position: number, resultType: number][]) {
  // The order of the arguments gives the ids, not the ranks: `[2, FORFEIT], [1, WIN]` puts home
  // player 1 second, behind player 2.
  const endGameInfo = Object.fromEntries(
    results.map(([position, resultType], index) => [
      index + 1,
      { playerId: index + 1, position, resultType },
    ]),
  );
  rootStore.dispatch({
    type: 'GAME_STATE',
    payload: { userInfo: { playerId: 1 }, gameResult: { endGameInfo } },
  });
  return readStandings(rootStore.getState());
}

test('players are sorted by rank, and by id if they share a rank', () => {
  // Players 2 and 4 share rank 1. The sort compares positions only; ids decide because integer
  // keys are enumerated in ascending order and the sort is stable.
  const { rows } = standingsOf([3, LOST], [1, TIE], [4, LOST], [1, TIE]);
  expect(rows.map(({ playerId }) => playerId)).toEqual([2, 4, 1, 3]);
});

test.each([
  [
    'the opponent left',
    [
      [1, WIN],
      [2, FORFEIT],
    ],
    /left the game/,
  ],
  [
    'the opponent was idle',
    [
      [1, WIN],
      [2, AUTO_FORFEIT],
    ],
    /inactivity/,
  ],
  [
    'the game was played to its end',
    [
      [1, WIN],
      [2, LOST],
    ],
    undefined,
  ],
  [
    'the player left',
    [
      [2, FORFEIT],
      [1, WIN],
    ],
    undefined,
  ],
  [
    'one of three opponents left',
    [
      [1, WIN],
      [2, FORFEIT],
      [3, LOST],
      [4, LOST],
    ],
    undefined,
  ],
] as [string, [number, number][], RegExp | undefined][])(
  'the footnote explains a win only if the single opponent left or was idle: %s',
  (_, results, text) => {
    const { footnote } = standingsOf(...results);
    // Without a pattern, `&&` yields undefined, so there must be no footnote.
    expect(footnote).toEqual(text && expect.stringMatching(text));
  },
);
