/**
 * Sample server messages, with which the table works without a server. They describe a running game
 * of four players, seen by the blue player. Each exported function handles one message.
 */

import { SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { ChatMessageType, PLAYER_STATE } from '@app/protocol/table/vocabulary';
import { processGameTableMessages } from '../protocol/dispatch';
import { pictureOf } from './pictureOf';

/**
 * The samples share constants such as `PLAYERS` and `PAWNS`. The clone gives the handler an object
 * of its own, so whatever it changes or keeps can't alter the data of the next call.
 */
function handleSampleMessage(type: number, message: object): void {
  processGameTableMessages(type, structuredClone(message));
}

/**
 * Each short row is expanded to the form of a server message. `color`, `missMoves` and `dieRoll`
 * move into `servVars`, where all values are strings, and `left` becomes the player state. A row
 * without `dieRoll` gets no such key at all, rather than an undefined one.
 */
const PLAYERS = [
  { playerId: 1, name: 'Asha_Rao', color: 'redPiece', score: 0, missMoves: '2', left: true },
  { playerId: 2, name: 'Kabir_Sen', color: 'greenPiece', score: 7, missMoves: '0', dieRoll: '5' },
  { playerId: 3, name: 'Meera_Das', color: 'yellowPiece', score: 5, missMoves: '1' },
  { playerId: 4, name: 'Vikram_Roy', color: 'bluePiece', score: 13, missMoves: '0' },
].map(({ color, missMoves, dieRoll, left, ...player }) => ({
  ...player,
  picture: pictureOf(player.playerId),
  isMaster: player.playerId === 1,
  playerState: left ? PLAYER_STATE.FORFEIT : PLAYER_STATE.PLAYER_READY,
  syncVars: {},
  servVars: {
    killTypes: '{"types":[]}',
    kills: '0',
    turnCount: '2',
    color,
    missMoves,
    ...(dieRoll && { dieRoll }),
  },
}));

/** These pawns have no `pathIndex`, so the table works out their cells from the coordinates. */
const PAWNS = [
  { ids: ['b1'], x: 0.92, y: 5.5, score: 0 },
  { ids: ['b2'], x: 1.81, y: 0.93, score: 5 },
  { ids: ['b3'], x: 2.74, y: 0.93, score: 6 },
  { ids: ['b4'], x: 0.93, y: 3.66, score: 2 },
  { ids: ['g1', 'g2', 'g3'], x: -0.92, y: -5.5, score: 0 },
  { ids: ['g4'], x: -3.66, y: -0.93, score: 7 },
  { ids: ['y1', 'y2', 'y3'], x: -5.5, y: 0.92, score: 0 },
  { ids: ['y4'], x: -0.93, y: 1.81, score: 5 },
  { ids: ['r1', 'r2', 'r3', 'r4'], x: 5.5, y: -0.92, score: 0 },
].flatMap(({ ids, x, y, score }) =>
  ids.map((id) => {
    // The first letter of a pawn's id selects its owner by colour: `b1` matches `bluePiece` and so
    // player 4. This works because the four colours start with different letters.
    const owner = PLAYERS.find(({ servVars }) => servVars.color[0] === id[0]);
    // `shareSelf` is the number of pawns in the same row of the table above, so `g1` gets '3' and
    // `g4` gets '1'. Only green pawns can be selected, in line with the turn of player 2 in
    // `saveGameState`.
    return {
      id,
      owner: owner?.playerId ?? 0,
      version: 0,
      timeElapsed: -1,
      type: owner?.servVars.color ?? '',
      objectTransform: { position: { x, y, z: 0 } },
      syncVars: {},
      servVars: {
        shareSelf: String(ids.length),
        shareOpp: '0',
        canSelect: String(id.startsWith('g')),
        score: String(score),
      },
    };
  }),
);

/**
 * The home player is 4, but the turn is that of player 2, so this shows an opponent's turn. The
 * times belong together: 1115983 left and 84017 elapsed make the total of 1200000. Handle this
 * message before the others that name its players and pawns.
 */
export function saveGameState(): void {
  handleSampleMessage(SERVER_MSG_TYPE.GameState, {
    gameState: 20,
    timeLeftToEnd: 1115983,
    totalDuration: 1200000,
    timeElapsed: 84017,
    battleType: 'H2H',
    playerInfo: { playerId: 4, players: PLAYERS },
    gameObject: PAWNS,
    turnInfo: { playerId: 2, turnTime: 381, totalTurnTime: 10000, turnId: 10 },
    endGameInfo: '',
    gameConfig: {},
    servVars: {
      isTurnProcessed: 'false',
      maxMissMoves: '3',
      maxPieceKills: '3',
      isDiceRevealed: 'false',
      playerSeating: '2,3,4,1',
      autoRollTrigBeforeTurnEndMill: '100',
      gameDuration: '240000',
      gameDurationLeft: '1682593848695',
      isPawnMovementPossible: 'true',
    },
  });
}

/**
 * The start time is a fixed string and does not follow the clock, unlike the times in `showScene`.
 */
export function saveSyncStartGame(): void {
  handleSampleMessage(SERVER_MSG_TYPE.SyncStartGame, {
    startTime: '1680179991572',
    startDelay: 3000,
  });
}

/**
 * Here `turnTime` equals `totalTurnTime`, whereas `saveGameState` has 381 of 10000.
 */
export function saveTurnInfo(): void {
  handleSampleMessage(SERVER_MSG_TYPE.TurnInfo, {
    playerId: 1,
    turnTime: 10000,
    totalTurnTime: 10000,
    turnId: 2,
  });
}

export function saveGameTip(): void {
  handleSampleMessage(SERVER_MSG_TYPE.GameTip, {
    message: 'Rolling a 6 will give you an extra chance',
    style: 'self',
    duration: 5000,
    isImmediate: false,
  });
}

/**
 * The sender is the string '2', while the other samples give player ids as numbers, so a strict
 * comparison needs a conversion first.
 */
export function saveChatReceive(): void {
  handleSampleMessage(SERVER_MSG_TYPE.ChatReceive, {
    type: ChatMessageType.EMOJI,
    msg: '1',
    fromPlayerId: '2',
  });
}

/**
 * Wraps the move of one pawn in the list that the message requires. The target is given in board
 * coordinates, not as a path index. An ordinary move has an empty `message`.
 */
function handleSampleMove(id: string, owner: number, x: number, y: number, message = ''): void {
  handleSampleMessage(SERVER_MSG_TYPE.ForcedPositionUpdate, {
    gameObjects: [{ id, owner, position: { x, y, z: 0 }, message, props: {} }],
  });
}

/**
 * Moves `b4` to the coordinates that `b3` has in `PAWNS`, so afterwards two blue pawns share a
 * cell.
 */
export function saveForcedPositionUpdate(): void {
  handleSampleMove('b4', 4, 2.74, 0.93);
}

/**
 * Sends `g1` to its coordinates in `PAWNS`. Straight after `saveGameState` it is already there, so
 * call `saveForcedPositionUpdate1` first to see it travel back.
 */
export function saveForcedPositionUpdateKillPawn(): void {
  handleSampleMove('g1', 2, -0.92, -5.5, 'isKilled');
}

export function saveForcedPositionUpdate1(): void {
  handleSampleMove('g1', 2, -6.42, 0.93);
}

/**
 * Names all four red pawns, which belong to player 1, the one whom `PLAYERS` marks as having left.
 */
export function saveDestroyGameObject(): void {
  handleSampleMessage(SERVER_MSG_TYPE.DestroyGameObject, {
    gameObjectIds: ['r1', 'r2', 'r3', 'r4'],
    isImmediate: true,
  });
}

/**
 * Carries a single pawn and only some of its data. Compared with `saveGameState`, `shareSelf` of
 * `g1` goes from '3' to '2' and its score from '0' to '6'.
 */
export function saveGameObjectServVarsUpdate(): void {
  handleSampleMessage(SERVER_MSG_TYPE.GameObjectServVarUpdate, {
    gameObjects: [
      { id: 'g1', servVars: { shareSelf: '2', shareOpp: '0', canSelect: 'true', score: '6' } },
    ],
  });
}

export function saveGameResult(): void {
  // Holds only what differs between the players; the fields common to them are added below. The
  // order runs from position 4 to position 1, so a reader must go by `position` and not by the
  // index.
  const standings = [
    { playerId: 3, resultType: 2, score: 0, winCount: 0, position: 4, userBalance: 2241773 },
    { playerId: 2, resultType: 2, score: 5, winCount: 0, position: 3, userBalance: 2232576.75 },
    { playerId: 4, resultType: 1, score: 17, winCount: 0, position: 2, userBalance: 2242242 },
    { playerId: 1, resultType: 1, score: 36, winCount: 1, position: 1, userBalance: 2232144 },
  ];
  handleSampleMessage(SERVER_MSG_TYPE.GameResult, {
    rematchAllowed: 0,
    rematchFee: 0,
    endGameInfo: standings.map((standing) => ({
      ...standing,
      winAmount: 0,
      bucket: { cash: 0, bonus: 0, chips: 0, prizeTypes: ['CASH'] },
      sufficientBalance: true,
      remainingFreeGameCount: 199,
    })),
  });
}

/**
 * In this message `endGameInfo` is JSON text that has to be parsed, whereas `saveGameResult` uses
 * the same name for an array.
 */
export function saveEndGame(): void {
  handleSampleMessage(SERVER_MSG_TYPE.EndGame, {
    endGameInfo: '{"reason":"Max miss moves reached"}',
  });
}

/**
 * The seating names two players and the duration is 120000, so this describes another game than
 * the four players and 240000 of `saveGameState`. `prizeDist` is JSON text inside a string
 * variable, and in it only the first position wins anything.
 */
export function saveGameStateServVarsUpdate(): void {
  handleSampleMessage(SERVER_MSG_TYPE.GameStateServVarUpdate, {
    timeElapsed: 11004,
    servVars: {
      isTurnProcessed: 'true',
      maxMissMoves: '3',
      maxPieceKills: '3',
      isDiceRevealed: 'true',
      playerSeating: '2,1',
      autoRollTrigBeforeTurnEndMill: '100',
      gameDuration: '120000',
      gameDurationLeft: '110497',
      prizeDist:
        '{"prizeDetails":[{"winPosition":"1","prizeAwarded":6},{"winPosition":"2","prizeAwarded":0}]}',
    },
  });
}

/**
 * `scoreMessage` is JSON text too. Its roll of 6 with 0 extra agrees with the score of 6.
 */
export function saveScoreInfo(): void {
  handleSampleMessage(SERVER_MSG_TYPE.scoreInfo, {
    playerId: 2,
    score: 6,
    scoreMessage: '{"dieRoll":6,"extra":0}',
  });
}

/**
 * Raises the missed moves of player 2 from '0' to '1'. `GameEvents` watches only the home player,
 * who is 4 in `saveGameState`, so no analytics event follows from this.
 */
export function savePlayerServVarUpdate(): void {
  handleSampleMessage(SERVER_MSG_TYPE.PlayerServVarUpdate, {
    playerId: 2,
    servVars: {
      killTypes: '{"types":[]}',
      color: 'greenPiece',
      dieRoll: '5',
      missMoves: '1',
      kills: '0',
      turnCount: '1',
      gotKilled: '0',
      totalTimePlayed: '38911',
      ascendCount: '0',
    },
  });
}
