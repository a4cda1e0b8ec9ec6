/*
 * Runs one `DiceMachine` for each of two players against the real store and message processing.
 * The tests send server messages, let fake time pass with `settle`, and then check `view`, the
 * sent messages, the tips and the toasts. Sound and the websocket manager are replaced. Before
 * each test a game state is loaded in which `HOME` has turn 21 and hasn't rolled yet.
 */
import { CLIENT_MSG_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { DICE_STATE } from '@app/protocol/table/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { processGameTableMessages } from '../protocol/dispatch';
import { DiceMachine } from './DiceMachine';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

const HOME = 7;
const OPPONENT = 9;
/**
 * The server's variables arrive as strings, so "false" is a non-empty string and not a boolean.
 */
const FLAGS = { isDiceRevealed: 'false', isTurnProcessed: 'false', isPawnMovementPossible: 'true' };
const { NOT_SHOWN, ASKING_FOR_TAP, START_ROLL_ANIM, TURN_PROCESSED } = DICE_STATE;

const send = processGameTableMessages;
/**
 * Flags that are left out return to the values in `FLAGS`, so `sendFlags({})` clears a revealed
 * dice and a processed turn.
 */
const sendFlags = (flags: Partial<typeof FLAGS>) =>
  send(SERVER_MSG_TYPE.GameStateServVarUpdate, {
    timeElapsed: 0,
    servVars: { ...FLAGS, ...flags },
  });
const sendTurn = (playerId: number, turnId: number) =>
  send(SERVER_MSG_TYPE.TurnInfo, { playerId, turnId });
/**
 * The number goes first and the reveal second, so the roll is already known when the dice is
 * revealed.
 */
const sendRoll = (playerId: number, dieRoll: number) => {
  send(SERVER_MSG_TYPE.PlayerServVarUpdate, { playerId, servVars: { dieRoll: String(dieRoll) } });
  sendFlags({ isDiceRevealed: 'true' });
};
/**
 * A complete state, used for the start and for a reconnection. Both players already have a
 * `dieRoll`, but with the default flags it isn't revealed, so the dice must not show it.
 */
const sendState = (turnId: number, flags = {}) =>
  send(SERVER_MSG_TYPE.GameState, {
    gameState: 20,
    playerInfo: {
      playerId: HOME,
      players: [
        { playerId: HOME, playerState: 10, servVars: { color: 'greenPiece', dieRoll: '3' } },
        { playerId: OPPONENT, playerState: 10, servVars: { color: 'bluePiece', dieRoll: '4' } },
      ],
    },
    gameObject: [],
    turnInfo: { playerId: HOME, turnId },
    endGameInfo: '',
    gameConfig: {},
    servVars: { ...FLAGS, ...flags },
  });

let dice: DiceMachine;
let opponents: DiceMachine;
let endings: (() => void)[];
const sendMessage = jest.fn();
const tips: string[] = [];
const toasts: string[] = [];
/**
 * Counts just the requested actions, because other messages may go through the same mock.
 */
const rolls = () =>
  sendMessage.mock.calls.filter(([, type]) => type === CLIENT_MSG_TYPE.InvokeAction);
/** Gives the sent messages time to be handled. */
const settle = (ms = 50) => jest.advanceTimersByTime(ms);

beforeEach(() => {
  jest.useFakeTimers();
  sendMessage.mockClear();
  // Emptied in place, because the listeners push into these same arrays.
  tips.length = 0;
  toasts.length = 0;
  // This object is shared by all tests, and one of them switches auto-roll on.
  gameTableVariables.AutoRoll = false;
  gameTableVariables.GameTableWebsocketManager = {
    sendMessage,
    close: jest.fn(),
    disposeWS: jest.fn(),
    onGameGone: jest.fn(),
    getP99: () => undefined,
  };
  sendState(21);
  settle();
  dice = new DiceMachine(HOME);
  opponents = new DiceMachine(OPPONENT);
  endings = [
    dice.start(),
    opponents.start(),
    uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.TOOL_TIPS, ({ type }) => tips.push(type)),
    uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.TOAST, ({ type }) => toasts.push(type)),
  ];
});

// The store and the event bus outlive a test, so machines and listeners left running would react
// to the next one.
afterEach(() => {
  for (const end of endings) {
    end();
  }
  jest.useRealTimers();
});

test('the dice goes through all its states from the tap until the next player has the turn', () => {
  // A `face` of 0 means that no number is shown.
  expect(dice.view.get()).toMatchObject({ state: ASKING_FOR_TAP, isPlaying: true, face: 0 });
  expect(opponents.view.get().isVisible).toBe(false);
  dice.onTap();
  expect(rolls()).toHaveLength(1);
  expect(rootStore.getState().gameTable.diceRolled).toBe(true);

  sendRoll(HOME, 5);
  settle();
  // After 50 ms the roll is known but the animation still hides it. The face appears within the
  // next 500 ms.
  expect(dice.view.get()).toMatchObject({ state: START_ROLL_ANIM, face: 0 });
  settle(500);
  expect(dice.view.get().face).toBe(5);

  sendFlags({ isDiceRevealed: 'true', isTurnProcessed: 'true' });
  settle();
  expect(dice.view.get()).toMatchObject({ state: TURN_PROCESSED, isPlaying: false, face: 5 });
  // Clearing the flags alone doesn't start a turn. The dice waits for the `TurnInfo` message.
  sendFlags({});
  settle();
  expect(dice.view.get().state).toBe(TURN_PROCESSED);

  sendTurn(OPPONENT, 22);
  settle();
  // The dice that was just used stays visible after its turn, unlike the opponent's dice at the
  // start, which hasn't been used.
  expect(dice.view.get()).toMatchObject({ state: NOT_SHOWN, isVisible: true, isUserTurn: false });
  expect(opponents.view.get()).toMatchObject({ state: ASKING_FOR_TAP, isVisible: true });
  dice.onTap();
  opponents.onTap();
  // The count stays at 1: a tap on one's own dice out of turn and a tap on the opponent's dice
  // both send no request.
  expect(rolls()).toHaveLength(1);
  expect(tips.at(-1)).toBe('WAIT_FOR_TURN');
});

test('the dice shows no roll if the time is over before the player has rolled', () => {
  sendFlags({ isTurnProcessed: 'true' });
  settle();
  expect(dice.view.get()).toMatchObject({ state: TURN_PROCESSED, isRolling: false, face: 0 });
});

test('auto-roll requests one roll at the start of each turn, extra turns included', () => {
  gameTableVariables.AutoRoll = true;
  // Turn 21 ends without a roll and turn 22 is the opponent's, so the single request expected
  // below belongs to turn 23.
  sendFlags({ isTurnProcessed: 'true' });
  sendFlags({});
  sendTurn(OPPONENT, 22);
  sendFlags({});
  sendTurn(HOME, 23);
  settle();
  expect(rolls()).toHaveLength(1);
  // The ring runs, and another tap repeats the request, which may have been lost.
  expect(dice.view.get()).toMatchObject({ state: ASKING_FOR_TAP, isRollRequested: true });
  expect(tips).toEqual([]);
  sendRoll(HOME, 6);
  sendFlags({ isDiceRevealed: 'true', isTurnProcessed: 'true' });
  sendFlags({});
  // Turn 24 follows turn 23 for the same player, which makes it an extra turn: a second request is
  // sent and `extraTurnCount` becomes 1.
  sendTurn(HOME, 24);
  settle();
  expect(rolls()).toHaveLength(2);
  expect(dice.view.get()).toMatchObject({ extraTurnCount: 1, isPlaying: true });
});

test('after a reconnection the player can continue the interrupted turn', () => {
  dice.onTap();
  sendRoll(HOME, 3);
  settle(600);
  // The same turn comes back with the dice already revealed. `diceRolled` is false at first and
  // becomes true again once the roll has been replayed, so that the player can move.
  sendState(21, { isDiceRevealed: 'true' });
  settle();
  expect(rootStore.getState().gameTable.diceRolled).toBe(false);
  settle(500);
  expect(dice.view.get()).toMatchObject({ state: START_ROLL_ANIM, face: 3 });
  expect(rootStore.getState().gameTable.diceRolled).toBe(true);

  const { extraTurnCount } = dice.view.get();
  sendState(23);
  settle();
  expect(dice.view.get().state).toBe(ASKING_FOR_TAP);
  // The ring that shows the time left starts again, because the turn is a new one.
  expect(dice.view.get().extraTurnCount).toBeGreaterThan(extraTurnCount);
});

test('a player who picks a pawn during the roll animation is not asked to pick again', () => {
  dice.onTap();
  sendRoll(HOME, 2);
  // Stops in the middle of the animation, so that the pawn is picked before the roll has finished.
  settle(200);
  rootStore.dispatch({ type: 'UPDATE_DICE_ROLLED', payload: { diceRolled: false } });
  settle(400);
  expect(dice.view.get().face).toBe(2);
  // The end of the animation must not set the flag to true again, because the pick has already
  // used the roll.
  expect(rootStore.getState().gameTable.diceRolled).toBe(false);
});

test('a toast says for 3 s that a roll allows no move', () => {
  dice.onTap();
  // No new number is sent, so the `dieRoll` of 3 from the loaded state applies. The toast depends
  // on the movement flag.
  sendFlags({ isDiceRevealed: 'true', isPawnMovementPossible: 'false' });
  settle(600);
  expect(toasts).toEqual(['NO_MOVE_POSSIBLE']);
  // The toast is removed by a second event of type `NONE`, not by the listener.
  settle(3000);
  expect(toasts).toEqual(['NO_MOVE_POSSIBLE', 'NONE']);
});
