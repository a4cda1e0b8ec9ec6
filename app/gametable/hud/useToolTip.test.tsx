/*
 * Tests the choice of the tooltip by driving the real store and event emitter and reading what the
 * hook returns. The helpers imitate server updates, touches and the passing of time, each inside
 * `act` so that effects and renders are finished before the next check. The store outlives a
 * single test, so the setup before each test writes the state that the checks rely on.
 */
import { rootStore } from '@app/store/rootStore';
import { autoRoll } from '@app/store/table/tableSettings';
import type { GameTableState } from '@app/store/table/types';
import { updateTable } from '@app/store/table/updateTable';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { DiceWalkthroughController } from '../dice/DiceWalkthroughController';
import type { TouchTip } from '../vocabulary';
import { useToolTip } from './useToolTip';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

const HOME = 7;
const OPPONENT = 9;

const set = (change: Partial<GameTableState>) => act(() => updateTable('GAME_STATE', change));
const setFlags = (servVars: Record<string, string>) =>
  act(() =>
    updateTable('GAME_STATE_SERV_VARS_UPDATE', {
      gameState: { servVars },
      gameTimer: { timeElapsed: 0 },
    }),
  );
/**
 * The flags are cleared before the new turn is written, so nothing from the previous turn affects
 * its first tooltip. By default the opponent had the previous turn; passing the same player twice
 * makes an extra turn.
 */
const startTurn = (playerId: number, turnId: number, previous = OPPONENT) => {
  setFlags({ isDiceRevealed: 'false', isTurnProcessed: 'false', isGamePaused: 'false' });
  set({ turnInfo: { playerId, turnId }, prevTurnInfo: { playerId: previous }, diceRolled: false });
};
/**
 * Also fixes the number of players at two, from which the hook computes its limits for rounds.
 */
const loseLives = (missMoves: string) =>
  set({
    players: {
      [HOME]: { playerState: 10, servVars: { missMoves } },
      [OPPONENT]: { playerState: 10 },
    },
  });
const touch = (type: TouchTip) =>
  act(() => uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.TOOL_TIPS, { type }));
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * A function rather than a value, because `result.current` changes with each render.
 */
let shown: () => string;

beforeEach(() => {
  jest.useFakeTimers();
  // An active walkthrough would show its own tooltip whenever the home player has to roll.
  DiceWalkthroughController.completeWalkthrough();
  autoRoll.value = false;
  updateTable('GAME_STATE', { userInfo: { playerId: HOME }, stopGameAnimationAndSound: false });
  loseLives('0');
  // Turn 20 is past the fifth round, so waiting for the opponent shows no hint about auto-roll.
  startTurn(OPPONENT, 20);
  const { result } = renderHook(() => useToolTip(), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={rootStore}>{children}</Provider>
    ),
  });
  shown = () => result.current.toolTip;
});

afterEach(() => jest.useRealTimers());

test('the tooltip about auto-roll is shown during the opponent’s turn in the fifth round', () => {
  // With two players the hint is limited to turns 9 and 10. Turn 9 is in the range but belongs to
  // the home player, so only turn 10 shows it.
  startTurn(HOME, 9);
  expect(shown()).toBe('NONE');
  startTurn(OPPONENT, 10, HOME);
  expect(shown()).toBe('AUTO_ROLL');
  act(() => {
    autoRoll.value = true;
  });
  expect(shown()).toBe('NONE');
});

test('"lives left" is shown for 3 s, and its end hides no other tooltip', () => {
  loseLives('1');
  startTurn(HOME, 21);
  // The 3 s run from the loss of the life, not from the start of the turn. At 2.9 s the game is
  // paused; 0.1 s later the pause's tooltip, which has lower priority, becomes visible.
  pass(2900);
  expect(shown()).toBe('LIVES_LEFT');
  setFlags({ isGamePaused: 'true' });
  pass(100);
  expect(shown()).toBe('EXTRA_TIME');
  startTurn(OPPONENT, 22, HOME);
  expect(shown()).toBe('NONE');
});

test('the tooltips of a turn follow from what the player has to do', () => {
  startTurn(HOME, 4, HOME);
  expect(shown()).toBe('EXTRA_TURN');
  startTurn(HOME, 5);
  touch('ROLL_THE_DICE');
  expect(shown()).toBe('ROLL_THE_DICE');
  // The requested tooltip goes away without any time passing, because the task is now to move and
  // no longer to roll.
  set({ diceRolled: true });
  expect(shown()).toBe('NONE');
  setFlags({ isDiceRevealed: 'true' });
  // Turn 5 is within the first three rounds, which end at turn 6 with two players. Later turns
  // don't show this tooltip.
  expect(shown()).toBe('TAP_PAWN');
  set({ diceRolled: false });
  expect(shown()).toBe('NONE');
  // The server clears the flags before it sends the next turn.
  set({ prevTurnInfo: { playerId: HOME } });
  setFlags({ isTurnProcessed: 'true' });
  setFlags({ isDiceRevealed: 'false', isTurnProcessed: 'false' });
  expect(shown()).toBe('NONE');
});

test('"Wait for your turn" ends after 2 s, or as soon as the own turn starts', () => {
  touch('WAIT_FOR_TURN');
  pass(1900);
  expect(shown()).toBe('WAIT_FOR_TURN');
  pass(100);
  expect(shown()).toBe('NONE');
  touch('WAIT_FOR_TURN');
  // No time passes after the second touch, so it is the change of task that hides the tooltip and
  // not the timer.
  startTurn(HOME, 21);
  expect(shown()).toBe('NONE');
});
