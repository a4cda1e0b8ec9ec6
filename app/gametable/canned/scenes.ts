/*
 * Expands a short scene into a full game state and puts it on the table from the viewpoint of one
 * seat. `showScene` picks the scene, settles who is at home and who is on turn, and dispatches the
 * matchmaking state. It then passes a `GameState` message to `processGameTableMessages`, as the
 * samples in `messages.ts` do. The end of the game is reckoned from the clock at the time of the
 * call.
 */
import { GAME_STATES_ENUM, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { PLAYER_STATE } from '@app/protocol/table/vocabulary';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { rootStore } from '@app/store/rootStore';
import { processGameTableMessages } from '../protocol/dispatch';
import { pictureOf } from './pictureOf';

/**
 * The key is the first letter of the colour and also starts the pawn ids, as in `g1`. The ids are
 * not those of `messages.ts`: green is player 1 here and player 2 there.
 */
const PLAYERS = {
  g: { playerId: 1, name: 'Arjun', color: 'greenPiece' },
  y: { playerId: 2, name: 'Meera', color: 'yellowPiece' },
  b: { playerId: 3, name: 'Harpreet', color: 'bluePiece' },
  r: { playerId: 4, name: 'Rohan', color: 'redPiece' },
} as const;
type Seat = keyof typeof PLAYERS;

interface Scene {
  /**
   * A seat that is left out does not play. `cells` has one path index per pawn, and the place in
   * the list gives the pawn's number: the second cell of `g` belongs to `g2`. A repeated cell
   * means pawns that stand together.
   */
  players: Partial<Record<Seat, { score: number; missMoves: number; cells: readonly number[] }>>;
  /**
   * In order of winning position, first prize first.
   */
  prizes: readonly number[];
  /** Seconds. */
  timeLeft: number;
  /** Roll of the player whose turn it is; 0 before the roll. */
  dieRoll: number;
}

const SCENES: Readonly<Record<string, Scene>> = {
  four: {
    players: {
      g: { score: 106, missMoves: 0, cells: [8, 18, 30, 55] },
      y: { score: 141, missMoves: 1, cells: [14, 74, 60, 46] },
      b: { score: 127, missMoves: 0, cells: [14, 75, 43, 43] },
      r: { score: 69, missMoves: 2, cells: [70, 40, 40, 4] },
    },
    prizes: [60, 30],
    timeLeft: 222,
    dieRoll: 0,
  },
  two: {
    players: {
      g: { score: 137, missMoves: 1, cells: [1, 50, 41, 73] },
      b: { score: 157, missMoves: 0, cells: [10, 39, 66, 75] },
    },
    prizes: [18],
    timeLeft: 86,
    dieRoll: 5,
  },
  start: {
    players: {
      g: { score: 0, missMoves: 0, cells: [1, 1, 1, 1] },
      y: { score: 0, missMoves: 0, cells: [14, 14, 14, 14] },
      b: { score: 0, missMoves: 0, cells: [27, 27, 27, 27] },
      r: { score: 0, missMoves: 0, cells: [40, 40, 40, 40] },
    },
    prizes: [60, 30],
    timeLeft: 240,
    dieRoll: 0,
  },
};

const TURN_MS = 10_000;

/**
 * Shows a sample game as the player of one colour sees it. `seat` is the first letter of the
 * colour. It is that player's turn, or another player's if `isOnTurn` is false.
 */
export function showScene(name: string, seat: string, isOnTurn = true): void {
  // An unknown name shows `four`.
  const scene = SCENES[name] ?? SCENES.four;
  const entries = Object.entries(scene?.players ?? {}) as [
    Seat,
    NonNullable<Scene['players'][Seat]>,
  ][];
  const seats = entries.map(([colour]) => colour);
  // A seat that is not in the scene falls back to green: `r` in the scene `two` gives `g`. Each
  // scene therefore needs a green player, or the home player could be missing from the list of
  // players.
  const home = seats.find((colour) => colour === seat) ?? 'g';
  // The other player is the first seat in key order that is not at home: `y` when green looks at
  // `four`, and `g` for the other three colours.
  const mover = isOnTurn ? home : (seats.find((colour) => colour !== home) ?? home);
  // One reading of the clock serves both the turn's `serverTS` and the end of the game, so the two
  // agree.
  const now = Date.now();
  const { prizes = [], timeLeft = 0, dieRoll = 0 } = scene ?? {};

  // The first prize becomes the winning amount, which is 18 in the scene `two`.
  rootStore.dispatch({
    type: MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE,
    payload: { battleTemplate: { winningAmount: prizes[0] }, battleURL: '', status: 0 },
  });
  // `timeLeft` is converted to milliseconds: 222 gives 222000 left and 18000 elapsed of 240000, so
  // a value above 240 would make the elapsed time negative. The turn has 7200 of its 10000 ms.
  // Pawns can be selected only if their player is on turn, the die is rolled and their cell is
  // below 73: with green on turn in `two`, those on 1, 50 and 41 can be, but not the one on 73. In
  // `four` and `start` the roll is 0, so none can be.
  processGameTableMessages(SERVER_MSG_TYPE.GameState, {
    gameState: GAME_STATES_ENUM.RUNNING,
    timeLeftToEnd: timeLeft * 1000,
    totalDuration: 240_000,
    timeElapsed: 240_000 - timeLeft * 1000,
    playerInfo: {
      playerId: PLAYERS[home].playerId,
      players: entries.map(([colour, { score, missMoves }]) => ({
        ...PLAYERS[colour],
        picture: pictureOf(PLAYERS[colour].playerId),
        score,
        playerState: PLAYER_STATE.PLAYER_READY,
        servVars: {
          color: PLAYERS[colour].color,
          missMoves: String(missMoves),
          dieRoll: String(dieRoll),
          turnCount: '0',
        },
      })),
    },
    gameObject: entries.flatMap(([colour, { cells }]) =>
      cells.map((cell, index) => ({
        id: `${colour}${index + 1}`,
        owner: PLAYERS[colour].playerId,
        servVars: {
          pathIndex: String(cell),
          canSelect: String(colour === mover && dieRoll > 0 && cell < 73),
        },
      })),
    ),
    turnInfo: {
      playerId: PLAYERS[mover].playerId,
      turnId: 30,
      turnTime: 0.72 * TURN_MS,
      totalTurnTime: TURN_MS,
      serverTS: now,
    },
    endGameInfo: '',
    gameConfig: { gameMode: '1', timerEndWarning: '4', pointsDeductedOnForfeit: '10' },
    servVars: {
      isDiceRevealed: String(dieRoll > 0),
      isTurnProcessed: 'false',
      isPawnMovementPossible: 'true',
      playerSeating: seats.map((colour) => PLAYERS[colour].playerId).join(','),
      gameDuration: '240000',
      gameTimerEndTs: String(now + timeLeft * 1000),
      prizeDist: JSON.stringify({
        prizeDetails: prizes.map((prizeAwarded, index) => ({
          winPosition: index + 1,
          prizeAwarded,
        })),
      }),
    },
  });
}
