/*
 * Drives a real PawnStage through the store with server messages and checks what it tells the
 * drawings. Messages go in through `processGameTableMessages`, the stage reacts to the store, and
 * a Stagehand plays the part of the drawings, ending moves by timers. Because the clock is Jest's,
 * a test can stop between departure, arrival and settling. Messages carry server positions, while
 * looks and effects carry cells as blue sees them.
 */
import { SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { absolutePositions, pawnIdConversonAccordingToUser } from '@app/store/table/geometry';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { processGameTableMessages } from '../protocol/dispatch';
import { HIDDEN, type PawnAppearance } from './look';
import { type PawnMove, PawnStage } from './PawnStage';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

const COLOURS = { g: 1, y: 2, b: 3, r: 4 } as const;
const NAMES = { g: 'greenPiece', y: 'yellowPiece', b: 'bluePiece', r: 'redPiece' } as const;
type Colour = keyof typeof COLOURS;

const send = processGameTableMessages;

/** A whole table as the server sends it; the home player is blue. */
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
 * With 'isKilled' as `message`, this is the trip home of a killed pawn, which the tests expect to
 * wait for the killer.
 */
function sendMove(id: string, cell: number, message = ''): void {
  send(SERVER_MSG_TYPE.ForcedPositionUpdate, {
    gameObjects: [
      { id, owner: COLOURS[id.charAt(0) as Colour], message, props: { pathIndex: String(cell) } },
    ],
  });
}

/** Plays the moves of all pawns by the clock, and remembers them. */
class Stagehand {
  readonly moves: (PawnMove & { id: string })[] = [];
  readonly cells = new Map<string, number>();
  readonly effects: UiEventPayloads['GAME_ANIMATION'][] = [];
  readonly stage = new PawnStage();
  /**
   * Field initialisers run in order, so `stage` has to stay above this one. The stage follows the
   * store before the constructor attaches the first pawn.
   */
  private readonly endings = [
    this.stage.start(),
    uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.GAME_ANIMATION, (effect) =>
      this.effects.push(effect),
    ),
  ];

  constructor(ids: string[]) {
    for (const id of ids) {
      let running: ReturnType<typeof setTimeout> | undefined;
      this.stage.attach(id, {
        // The stage may place a pawn in the middle of a move, so the timer must go, or it would
        // report the end of a move that was cut off.
        place: (cell) => {
          clearTimeout(running);
          this.cells.set(id, cell);
        },
        move: (move, onEnd) => {
          this.moves.push({ id, ...move });
          clearTimeout(running);
          running = setTimeout(() => {
            // During a move the look already holds the destination, so this is the cell the pawn
            // was sent to.
            this.cells.set(id, this.look(id).cell);
            onEnd(true);
          }, move.duration);
        },
      });
    }
  }

  look(id: string): PawnAppearance {
    return this.stage.looks.get()[id] ?? HIDDEN;
  }

  leave(): void {
    for (const end of this.endings) {
      end();
    }
  }
}

/**
 * Server positions: b2 on 30 is drawn on cell 4 and r1 on 33 on cell 7. b1 stands three steps
 * before b2, and b2 three before r1.
 */
const START = { g1: 4, g2: 4, y1: 20, y2: 14, b1: 27, b2: 30, r1: 33, r2: 40 };
const IDS = Object.keys(START);
let hand: Stagehand;

beforeEach(() => {
  jest.useFakeTimers();
  // Layers and keyframes are computed from these positions, so they must be set before the stage
  // describes its first pawn.
  gameTableVariables.CellWidth = 20;
  gameTableVariables.GameBoardAbsolutePositions = absolutePositions(20);
  sendState(START);
  jest.runAllTimers();
  hand = new Stagehand(IDS);
});

afterEach(() => {
  // Comes before the real timers return, since the stage clears timers that belong to the fake
  // clock.
  hand.leave();
  jest.useRealTimers();
});

test('two pawns that meet wait for the arrival, then stand as one and are safe', () => {
  sendMove('b1', 30);
  jest.advanceTimersByTime(100);
  expect(hand.moves).toMatchObject([{ id: 'b1', steps: 3, duration: 600 }]);
  expect(hand.look('b1')).toMatchObject({ isMoving: true, count: 0 });
  expect(hand.look('b2')).toMatchObject({ isShown: true, count: 1, hasLabel: false });

  // The move ends at 600 ms and the pawn settles at 650, so at 700 both pawns count as one stack.
  jest.advanceTimersByTime(600);
  expect(hand.look('b1')).toMatchObject({
    isMoving: false,
    isShown: true,
    count: 2,
    hasLabel: true,
  });
  expect(hand.look('b2').isShown).toBe(false);
  expect(hand.effects).toEqual([{ cellPosition: 4, animationType: 'SAFE_ZONE' }]);

  sendMove('b1', 31);
  jest.runAllTimers();
  expect(hand.look('b2')).toMatchObject({ isShown: true, count: 1, hasLabel: false });
  expect(hand.effects).toHaveLength(1);
});

test('a killed pawn goes home only once its killer has arrived', () => {
  sendMove('b2', 33);
  sendMove('r1', 40, 'isKilled');
  sendMove('y2', 15);
  // One millisecond before b2 arrives. y2 has left although its message came after the kill, so a
  // parked kill holds up no other pawn.
  jest.advanceTimersByTime(599);
  expect(hand.moves.map(({ id }) => id)).toEqual(['b2', 'y2']);

  // At 619 ms b2 has arrived but not settled, which is enough to send r1 off.
  jest.advanceTimersByTime(20);
  expect(hand.moves[2]).toMatchObject({ id: 'r1', duration: 300 });
  expect(hand.effects).toEqual([{ cellPosition: 7, animationType: 'KILL' }]);
  jest.runAllTimers();
  expect(hand.look('r1')).toMatchObject({ isShown: true, count: 2, hasLabel: false });
  expect(hand.look('b2')).toMatchObject({ shareOpp: 0 });
});

test('a killed pawn that has moved on before anyone saw the kill stays where it is now', () => {
  sendMove('b2', 33);
  sendMove('r1', 40, 'isKilled');
  sendMove('r1', 43);
  jest.runAllTimers();
  // The parked trip to 40 must not overwrite the later position 43.
  expect(rootStore.getState().gameTable.pawns.r1?.positionId).toBe(43);
  expectBoardToShowState();
});

test('a new state of the table puts every pawn in its place, whatever was under way', () => {
  sendMove('b2', 33);
  sendMove('r1', 40, 'isKilled');
  jest.advanceTimersByTime(100);
  // r1 is put on 41, not on 40 where the kill would have sent it, so a replayed kill would show.
  sendState({ ...START, b2: 33, r1: 41 });
  jest.runAllTimers();
  expect(hand.effects).toEqual([]);
  expect(hand.moves).toHaveLength(1);
  expect(hand.look('r1')).toMatchObject({ cell: 15, isMoving: false });
  expect(hand.cells.get('b2')).toBe(7);
});

test('opponents appear with the first turn', () => {
  sendState(START, 0);
  jest.runAllTimers();
  expect([hand.look('b1').isShown, hand.look('g2').isShown]).toEqual([true, false]);
  send(SERVER_MSG_TYPE.TurnInfo, { playerId: 1, turnId: 1 });
  jest.runAllTimers();
  expect(hand.look('g2').isShown).toBe(true);
});

/** Always the same numbers, so that a failure can be looked at. */
function dice(seed: number): (sides: number) => number {
  let state = seed;
  return (sides) => {
    // The product stays below 2^53, so it is exact. A seed of 0 would give nothing but zeros. With
    // seed 7 the first state is 337897, and a roll of 8 sides gives 1, which picks g2.
    state = (state * 48271) % 2147483647;
    return state % sides;
  };
}

test('in the end the board shows the table state, in whatever order and haste it changed', () => {
  const roll = dice(7);
  for (let round = 0; round < 300; round += 1) {
    const id = IDS[roll(IDS.length)] ?? 'g1';
    const cell = 1 + roll(76);
    if (roll(12) === 0) {
      sendState(Object.fromEntries(IDS.map((pawn) => [pawn, 1 + roll(76)])));
    } else {
      sendMove(id, cell, roll(4) === 0 ? 'isKilled' : '');
    }
    // In about two of three rounds no time passes, so messages pile up while pawns are still under
    // way.
    jest.advanceTimersByTime(roll(3) === 0 ? roll(900) : 0);
    if (round % 10 === 9) {
      jest.runAllTimers();
      expectBoardToShowState();
    }
  }
});

function expectBoardToShowState(): void {
  const { pawns, homeColor } = rootStore.getState().gameTable;
  const shown = new Map<string, number>();
  for (const id of IDS) {
    const cell = pawnIdConversonAccordingToUser(homeColor, pawns[id]?.positionId ?? 0);
    const look = hand.look(id);
    expect(look).toMatchObject({ cell, isMoving: false });
    expect(hand.cells.get(id)).toBe(cell);
    if (look.isShown) {
      // Colour and cell, such as "b4". Two shown pawns with the same key would mean a stack drawn
      // twice.
      const stack = `${id.charAt(0)}${cell}`;
      expect(shown.has(stack)).toBe(false);
      shown.set(stack, look.count);
    }
  }
  // The counts of the shown pawns must add up to all eight, so no pawn is lost or counted twice.
  expect([...shown.values()].reduce((sum, count) => sum + count, 0)).toBe(IDS.length);
}
