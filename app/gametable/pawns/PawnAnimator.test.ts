/*
 * Tests `PawnAnimator` together with the real store and message handling. Server messages go in
 * through `send`, the store changes, and the animator calls the `PawnRecorder`, which stands in
 * for the views and keeps moves, cells and effects. Fake timers drive both the moves and the
 * animator's settle delay, so each test decides how far a move has got when the next message
 * comes. Positions in messages are those of the server, while the animator reports cells as drawn
 * for the blue home player: 30, 33 and 41 become 4, 7 and 15.
 */
import { SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { absolutePositions, pawnIdConversonAccordingToUser } from '@app/store/table/geometry';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { processGameTableMessages } from '../protocol/dispatch';
import { HIDDEN, type PawnAppearance } from './appearance';
import { PawnAnimator, type PawnMove } from './PawnAnimator';

// Jest hoists this above the imports, so the sound module is already replaced when the animator's
// imports load it.
jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

/**
 * Player ids. The first letter of a pawn id selects its colour and so its owner: `b1` belongs to
 * player 3.
 */
const COLOURS = { g: 1, y: 2, b: 3, r: 4 } as const;
const NAMES = { g: 'greenPiece', y: 'yellowPiece', b: 'bluePiece', r: 'redPiece' } as const;
type Colour = keyof typeof COLOURS;

const send = processGameTableMessages;

/** Sends the full state of a game with four players. The home player is blue. */
function sendState(cells: Readonly<Record<string, number>>, gameState = 20): void {
  send(SERVER_MSG_TYPE.GameState, {
    gameState,
    playerInfo: {
      playerId: COLOURS.b,
      players: (Object.keys(COLOURS) as Colour[]).map((colour) => ({
        playerId: COLOURS[colour],
        playerState: 10,
        servVars: { color: NAMES[colour] },
      })),
    },
    gameObject: Object.entries(cells).map(([id, cell]) => ({
      id,
      owner: COLOURS[id.charAt(0) as Colour],
      servVars: { pathIndex: String(cell), canSelect: 'false' },
    })),
    endGameInfo: '',
    gameConfig: {},
    servVars: { isPawnMovementPossible: 'true' },
  });
}

/**
 * With the message `isKilled`, `cell` is the place to which the killed pawn returns, not the one
 * where it was killed.
 */
function sendMove(id: string, cell: number, message = ''): void {
  send(SERVER_MSG_TYPE.ForcedPositionUpdate, {
    gameObjects: [
      { id, owner: COLOURS[id.charAt(0) as Colour], message, props: { pathIndex: String(cell) } },
    ],
  });
}

/** Replaces the pawn views: records every move and ends it after its duration. */
class PawnRecorder {
  readonly moves: (PawnMove & { id: string })[] = [];
  readonly cells = new Map<string, number>();
  readonly effects: UiEventPayloads['GAME_ANIMATION'][] = [];
  readonly animator = new PawnAnimator();
  /**
   * Has to stay below `animator` and `effects`, because fields are initialised in order and this
   * one starts the animator at once.
   */
  private readonly cleanups = [
    this.animator.start(),
    uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.GAME_ANIMATION, (effect) =>
      this.effects.push(effect),
    ),
  ];

  constructor(ids: string[]) {
    for (const id of ids) {
      let running: ReturnType<typeof setTimeout> | undefined;
      this.animator.attach(id, {
        place: (cell) => {
          // Drops the pending end of the move, so `onEnd` is not called for it. The animator has
          // already dealt with the old travel by itself.
          clearTimeout(running);
          this.cells.set(id, cell);
        },
        move: (move, onEnd) => {
          this.moves.push({ id, ...move });
          clearTimeout(running);
          running = setTimeout(() => {
            // The appearance holds the destination from the start of the move, but the cell is
            // recorded only now, when the pawn would have arrived.
            this.cells.set(id, this.appearanceOf(id).cell);
            onEnd(true);
          }, move.duration);
        },
      });
    }
  }

  appearanceOf(id: string): PawnAppearance {
    return this.animator.appearances.get()[id] ?? HIDDEN;
  }

  stop(): void {
    for (const cleanUp of this.cleanups) {
      cleanUp();
    }
  }
}

/**
 * Chosen for the tests: `b1` is three steps behind `b2`, `b2` three steps behind `r1`, and `g1`
 * and `g2` share a cell.
 */
const START = { g1: 4, g2: 4, y1: 20, y2: 14, b1: 27, b2: 30, r1: 33, r2: 40 };
const IDS = Object.keys(START);
let recorder: PawnRecorder;

beforeEach(() => {
  // Comes first, so that every timer of the messages and the animator is a fake one.
  jest.useFakeTimers();
  gameTableVariables.CellWidth = 20;
  gameTableVariables.GameBoardAbsolutePositions = absolutePositions(20);
  sendState(START);
  // Lets the full state take effect before the recorder exists, so each test begins with pawns at
  // rest and no recorded moves.
  jest.runAllTimers();
  recorder = new PawnRecorder(IDS);
});

afterEach(() => {
  // The store outlives the test. An animator that is still subscribed would react to the messages
  // of the next one.
  recorder.stop();
  jest.useRealTimers();
});

test('two pawns of one colour are shown as one safe pawn once the second has arrived', () => {
  sendMove('b1', 30);
  jest.advanceTimersByTime(100);
  expect(recorder.moves).toMatchObject([{ id: 'b1', steps: 3, duration: 600 }]);
  expect(recorder.appearanceOf('b1')).toMatchObject({ isMoving: true, count: 0 });
  expect(recorder.appearanceOf('b2')).toMatchObject({ isShown: true, count: 1, hasLabel: false });

  // 700 ms in total: `b1` arrives after 3 × 200 = 600 ms and settles 50 ms later, at 650.
  jest.advanceTimersByTime(600);
  expect(recorder.appearanceOf('b1')).toMatchObject({
    isMoving: false,
    isShown: true,
    count: 2,
    hasLabel: true,
  });
  expect(recorder.appearanceOf('b2').isShown).toBe(false);
  expect(recorder.effects).toEqual([{ cellPosition: 4, animationType: 'SAFE_ZONE' }]);

  sendMove('b1', 31);
  jest.runAllTimers();
  expect(recorder.appearanceOf('b2')).toMatchObject({ isShown: true, count: 1, hasLabel: false });
  expect(recorder.effects).toHaveLength(1);
});

test('a killed pawn returns to its start only after the killing pawn has arrived', () => {
  sendMove('b2', 33);
  sendMove('r1', 40, 'isKilled');
  // An unrelated move, which must not wait for the kill.
  sendMove('y2', 15);
  jest.advanceTimersByTime(599);
  expect(recorder.moves.map(({ id }) => id)).toEqual(['b2', 'y2']);

  // At 619 ms `b2` has arrived but settles only at 650, so the kill has to start on arrival and
  // not after the delay.
  jest.advanceTimersByTime(20);
  expect(recorder.moves[2]).toMatchObject({ id: 'r1', duration: 300 });
  expect(recorder.effects).toEqual([{ cellPosition: 7, animationType: 'KILL' }]);
  jest.runAllTimers();
  // `r1` is back on cell 40 with `r2`. They are counted as two, but a killed pawn brings no label.
  expect(recorder.appearanceOf('r1')).toMatchObject({ isShown: true, count: 2, hasLabel: false });
  expect(recorder.appearanceOf('b2')).toMatchObject({ shareOpp: 0 });
});

test('a kill that is still queued is dropped if the killed pawn moves again', () => {
  sendMove('b2', 33);
  sendMove('r1', 40, 'isKilled');
  sendMove('r1', 43);
  jest.runAllTimers();
  expect(rootStore.getState().gameTable.pawns.r1?.positionId).toBe(43);
  expectBoardToShowState();
});

test('a full state puts every pawn on its cell at once, even during a move', () => {
  sendMove('b2', 33);
  sendMove('r1', 40, 'isKilled');
  jest.advanceTimersByTime(100);
  // Puts `r1` on 41 instead of 40, so the result differs from that of the queued kill.
  sendState({ ...START, b2: 33, r1: 41 });
  jest.runAllTimers();
  expect(recorder.effects).toEqual([]);
  expect(recorder.moves).toHaveLength(1);
  expect(recorder.appearanceOf('r1')).toMatchObject({ cell: 15, isMoving: false });
  expect(recorder.cells.get('b2')).toBe(7);
});

test('the pawns of opponents are hidden until the first turn', () => {
  sendState(START, 0);
  jest.runAllTimers();
  expect([recorder.appearanceOf('b1').isShown, recorder.appearanceOf('g2').isShown]).toEqual([
    true,
    false,
  ]);
  // `g2` shares its cell with `g1` and is the one of the two that is drawn.
  send(SERVER_MSG_TYPE.TurnInfo, { playerId: 1, turnId: 1 });
  jest.runAllTimers();
  expect(recorder.appearanceOf('g2').isShown).toBe(true);
});

/** Random numbers from a fixed seed, so that a failure can be repeated. */
function dice(seed: number): (sides: number) => number {
  let state = seed;
  return (sides) => {
    // The product stays below 2^53, so it is exact. The seed must not be 0, or every result would
    // be 0. Seed 7 gives 337897 first, and `roll(8)` turns that into 1.
    state = (state * 48271) % 2147483647;
    return state % sides;
  };
}

test('the board shows the table state after any sequence of moves, kills and full states', () => {
  const roll = dice(7);
  for (let round = 0; round < 300; round += 1) {
    const id = IDS[roll(IDS.length)] ?? 'g1';
    const cell = 1 + roll(76);
    if (roll(12) === 0) {
      sendState(Object.fromEntries(IDS.map((pawn) => [pawn, 1 + roll(76)])));
    } else {
      sendMove(id, cell, roll(4) === 0 ? 'isKilled' : '');
    }
    // In about two of three rounds no time passes, so messages pile up while pawns are moving or
    // kills are queued.
    jest.advanceTimersByTime(roll(3) === 0 ? roll(900) : 0);
    // Compares only after every tenth round, once all timers have run, because the check expects
    // pawns at rest.
    if (round % 10 === 9) {
      jest.runAllTimers();
      expectBoardToShowState();
    }
  }
});

/**
 * Compares appearances and recorded cells with the store. Call it only when no timer is pending,
 * since a pawn that is still settling counts as moving.
 */
function expectBoardToShowState(): void {
  const { pawns, homeColor } = rootStore.getState().gameTable;
  const shown = new Map<string, number>();
  for (const id of IDS) {
    const cell = pawnIdConversonAccordingToUser(homeColor, pawns[id]?.positionId ?? 0);
    const appearance = recorder.appearanceOf(id);
    expect(appearance).toMatchObject({ cell, isMoving: false });
    expect(recorder.cells.get(id)).toBe(cell);
    if (appearance.isShown) {
      const stack = `${id.charAt(0)}${cell}`;
      // Pawns of one colour on one cell must be drawn as a single pawn.
      expect(shown.has(stack)).toBe(false);
      shown.set(stack, appearance.count);
    }
  }
  // No pawn may be lost or counted twice. In `START` the green pair counts 2 and the other six
  // pawns 1 each, which makes 8.
  expect([...shown.values()].reduce((sum, count) => sum + count, 0)).toBe(IDS.length);
}
