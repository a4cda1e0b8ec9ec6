/*
 * Plays whole games against a real Table, with encoded frames going in and recorded frames coming
 * out. A test opens a table, which connects its human players at once, and usually calls `start`
 * to reach the first turn. Time then moves only when the test moves it, so each deadline can be
 * hit exactly. What happened is read from three places: the messages a player received, the match
 * itself, and the standings passed to the result callback.
 */
import { decodeWSMessage, encodeWSMessage } from '@app/protocol/table/frames';
import { CLIENT_MSG_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import * as clock from '../clock';
import type { Connection } from './connections';
import { seededRandom } from './dice';
import { readFrame } from './frames';
import { Table } from './table';
import { TIMES } from './times';
import type { Battle, Standing } from './types';

/**
 * Limits takeMessages to real message names. A misspelled one would otherwise return an empty
 * list, and tests that expect no messages would pass for the wrong reason.
 */
type ServerName = Extract<keyof typeof SERVER_MSG_TYPE, string>;

/** A connected player who records all messages of the table. */
class TestPlayer implements Connection {
  /**
   * Kept in order of arrival until a test takes them by name, so messages from the opening and the
   * countdown are still here later.
   */
  private messages: { name: string; body: object }[] = [];
  isReplaced = false;

  /**
   * Connecting makes the table send its state at once, through `send`. That works inside the
   * constructor because the fields above are initialised before its body runs.
   */
  constructor(
    private readonly table: Table,
    readonly userId: number,
  ) {
    table.connect(userId, this);
  }

  send(frame: Uint8Array): void {
    const { type, message = {} } = decodeWSMessage(frame);
    // Uses the enum's reverse mapping from number to name. The wider type admits numbers that have
    // no name, which are recorded under "".
    const names: Record<number, string | undefined> = SERVER_MSG_TYPE;
    this.messages.push({ name: names[type] ?? '', body: message });
  }

  replaced(): void {
    this.isReplaced = true;
  }

  sendMessage(type: number, payload = {}): void {
    this.sendBytes(encodeWSMessage(payload, type, 'id'));
  }

  /**
   * Passes this object as the connection, so that the table can tell two connections of the same
   * user apart.
   */
  sendBytes(frame: Uint8Array): void {
    this.table.receive(this.userId, this, frame);
  }

  /** Returns the messages of this name that have arrived since the last call. */
  takeMessages(name: ServerName): object[] {
    const bodies = this.messages.filter((message) => message.name === name).map(({ body }) => body);
    // Messages with other names stay recorded, so the order in which a test takes different kinds
    // doesn't matter.
    this.messages = this.messages.filter((message) => message.name !== name);
    return bodies;
  }
}

/**
 * Opens a table for humans (`ids`) and computer players, who take the seats after them. Only the
 * humans get a TestPlayer. They are connected but not ready yet, so the match is still waiting.
 * Fields in `battle` replace the defaults, and each call of the result callback adds one entry to
 * `results`.
 */
function open(battle: Partial<Battle>, ids: number[], computers: number[] = []) {
  const results: Standing[][] = [];
  const table = new Table(
    { battleId: '1', mode: 'turns', turns: 3, prizes: [9, 0], seed: 5, ...battle },
    [...ids, ...computers].map((userId) => ({
      userId,
      name: `Player ${userId}`,
      avatar: '',
      computer: computers.includes(userId),
    })),
    clock,
    (standings) => results.push(standings),
  );
  return {
    table,
    results,
    match: table.match,
    players: ids.map((id) => new TestPlayer(table, id)),
  };
}

/**
 * Brings the match to the start of its first turn: once the countdown has passed, the full turn
 * time is still left.
 */
function start(players: TestPlayer[]): void {
  for (const player of players) {
    player.sendMessage(CLIENT_MSG_TYPE.ClientReady);
  }
  jest.advanceTimersByTime(TIMES.countdown);
}

/**
 * Keeps one inner list per reported result, so a result that is reported twice makes the
 * comparison fail.
 */
const outcomes = (results: Standing[][]) =>
  results.map((standings) => standings.map(({ userId, outcome }) => [userId, outcome]));

// Has to run before a table is opened, because its deadlines are timers. Jest fakes Date as well,
// so Date.now() and the timers advance together.
beforeEach(() => jest.useFakeTimers());

// Both players are connected here, but neither has sent ClientReady. A connection alone doesn't
// count as coming.
test('a game is cancelled if no player comes', () => {
  const { results } = open({}, [1, 2]);
  jest.advanceTimersByTime(TIMES.join);
  expect(outcomes(results)).toEqual([
    [
      [1, 'cancelled'],
      [2, 'cancelled'],
    ],
  ]);
});

test('a game that needs all players is cancelled if one does not come, and all see the reason', () => {
  const { players, results } = open({ needsEverybody: true }, [1, 2, 3], [4]);
  const [present, , absent] = players;
  for (const player of players.slice(0, 2)) {
    player.sendMessage(CLIENT_MSG_TYPE.ClientReady);
  }
  jest.advanceTimersByTime(TIMES.join);
  expect(results[0]?.map(({ outcome }) => outcome)).toEqual(Array(4).fill('cancelled'));
  // One entry per seat: 1 for the two who were ready, 2 for the one who wasn't. The empty object
  // accepts whatever is sent for the computer player.
  const reasons = [{ gameEndSubType: 1 }, { gameEndSubType: 1 }, { gameEndSubType: 2 }, {}];
  expect(present?.takeMessages('GameResult')).toMatchObject([{ endGameInfo: reasons }]);
  expect(absent?.takeMessages('GameResult')).toMatchObject([{ endGameInfo: reasons }]);
});

test('a game is cancelled if the only player who came has left again', () => {
  const { players, results } = open({}, [1, 2, 3]);
  players[0]?.sendMessage(CLIENT_MSG_TYPE.ClientReady);
  // Leaving before the game has begun isn't counted as a forfeit: this player ends up as cancelled
  // like the other two, not as left.
  players[0]?.sendMessage(CLIENT_MSG_TYPE.ForfeitGame);
  jest.advanceTimersByTime(TIMES.join);
  expect(results[0]?.map(({ outcome }) => outcome)).toEqual([
    'cancelled',
    'cancelled',
    'cancelled',
  ]);
});

// Neither player acts, so both lose lives in turn. Player 1 moves first and is therefore the first
// to miss a third turn, which makes player 2 the winner.
test('a player who never acts uses the extra time once, loses three lives, and then the game', () => {
  const { players, match, results } = open({ mode: 'time', duration: 60_000 }, [1, 2]);
  const [player] = players;
  start(players);
  const end = Date.now() + 60_000;
  jest.advanceTimersByTime(TIMES.turn);
  expect(player?.takeMessages('GameStateServVarUpdate').at(-1)).toMatchObject({
    servVars: { isGamePaused: 'true', extraTimeStartTime: String(Date.now()) },
  });
  jest.advanceTimersByTime(TIMES.extra);
  // The game clock stands still during the extra time, so the end of the game moves back by
  // exactly that long.
  expect(player?.takeMessages('GameStateServVarUpdate').at(-1)).toMatchObject({
    servVars: { isGamePaused: 'false', gameTimerEndTs: String(end + TIMES.extra) },
  });
  // A missed turn costs a life but isn't a completed turn, so turnCount stays 0. The colour must
  // come along although it hasn't changed, since the app replaces the whole set.
  expect(player?.takeMessages('PlayerServVarUpdate')[0]).toMatchObject({
    playerId: 1,
    servVars: { missMoves: '1', turnCount: '0', color: expect.stringMatching('Piece') },
  });
  jest.advanceTimersByTime(10 * TIMES.turn);
  expect(match.phase).toBe('over');
  expect(outcomes(results)).toEqual([
    [
      [2, 'won'],
      [1, 'timedOut'],
    ],
  ]);
  expect(player?.takeMessages('GameResult')).toHaveLength(1);
});

test('computer players play their turns after a delay', () => {
  const { players, match } = open({ turns: 50 }, [1], [2, 3, 4]);
  start(players);
  // The human never acts, so the turn passes to the first computer player only after the turn time
  // and the extra time.
  jest.advanceTimersByTime(TIMES.turn + TIMES.extra);
  expect(match.turn?.player.userId).toBe(2);
  jest.advanceTimersByTime(600);
  // 0 means that the dice haven't been rolled yet: after 600 ms the computer player is still
  // waiting.
  expect(match.turn?.roll).toBe(0);
  jest.advanceTimersByTime(TIMES.turn * 3);
  const scores = match.players.map(({ userId, score, missedTurns }) => [
    userId,
    score > 0,
    missedTurns,
  ]);
  expect(scores).toEqual([
    [1, false, expect.any(Number)],
    [2, true, 0],
    [3, true, 0],
    [4, true, 0],
  ]);
});

test('a new connection gets the current state, and replaces the old one with its first message', () => {
  const { players, match, table } = open({}, [1, 2]);
  const [old] = players;
  start(players);
  const roll = { uniqueActionId: 2, actionName: 'rolledDice', turnId: 1 };
  old?.sendMessage(CLIENT_MSG_TYPE.InvokeAction, roll);
  jest.advanceTimersByTime(1000);
  // Connection attempt that the app has given up. It arrives late, and no message is sent over it.
  new TestPlayer(table, 1);
  // Connecting is not enough to take over. If it were, a late and unused connection would cut off
  // the one that the player is using.
  expect(old?.isReplaced).toBe(false);
  const back = new TestPlayer(table, 1);
  back.sendMessage(CLIENT_MSG_TYPE.ClientReady);
  expect(old?.isReplaced).toBe(true);
  const pawn = match.turn?.movable[0]?.id ?? '';
  // The turn time left is that of the running turn: neither the roll nor the new connection has
  // restarted it.
  const [state] = back.takeMessages('GameState');
  expect(state).toMatchObject({
    gameState: 20,
    playerInfo: { playerId: 1 },
    turnInfo: { playerId: 1, turnId: 1, turnTime: TIMES.turn - 1000, serverTS: Date.now() },
    servVars: { isDiceRevealed: 'true', isTurnProcessed: 'false' },
  });
  const pick = {
    uniqueActionId: 1,
    actionName: 'selectedPawn',
    turnId: 1,
    actionSpecificData: pawn,
  };
  // The same message is sent twice. It fails over the old connection and works over the new one,
  // so the connection is the only reason for the difference.
  old?.sendMessage(CLIENT_MSG_TYPE.InvokeAction, pick);
  expect(match.turn?.step).toBe('pick');
  back.sendMessage(CLIENT_MSG_TYPE.InvokeAction, pick);
  expect(match.turn?.step).toBe('watch');
});

// Starts from four valid frames, overwrites one byte in each copy and cuts about a quarter of them
// short. Such frames get further into the decoding than pure noise would. The seeded generator
// repeats the same frames on every run.
test('random bytes from a player whose turn it is not don’t change the game', () => {
  const { players, match } = open({}, [1, 2]);
  start(players);
  const [mover, other] = players;
  const emoji = { fromPlayerId: 2, emoji: { id: 'sm_happy', type: 1 } };
  const frames = [
    encodeWSMessage({ uniqueActionId: 2, actionName: 'rolledDice', turnId: 1 }, 4, 'id'),
    encodeWSMessage({ currentEpochTime: 5 }, CLIENT_MSG_TYPE.PingRequest, 'id'),
    encodeWSMessage({ type: 1, msg: JSON.stringify(emoji) }, CLIENT_MSG_TYPE.ChatSend, 'id'),
    encodeWSMessage({ actionId: 1 }, CLIENT_MSG_TYPE.ForfeitTimerAction, 'id'),
  ];
  const chance = seededRandom('rubbish');
  const before = JSON.stringify(match.turn);
  // Drops the updates from the start of the game, so that the check at the end sees only what the
  // random frames caused.
  mover?.takeMessages('GameStateServVarUpdate');
  for (let count = 0; count < 20_000; count += 1) {
    const frame = Uint8Array.from(frames[count % frames.length] ?? []);
    frame[chance(frame.length)] = chance(256);
    const end = chance(4) === 0 ? chance(frame.length) : frame.length;
    // Changes the time without running timers. With advanceTimersByTime, the turn could run out
    // and change by itself.
    jest.setSystemTime(Date.now() + 1);
    // A changed byte can turn a frame into a valid request to leave, which a player may send at
    // any time and which would rightly change the game.
    if (readFrame(frame)?.name !== 'ForfeitGame') {
      other?.sendBytes(frame.subarray(0, end));
    }
  }
  expect(JSON.stringify(match.turn)).toBe(before);
  expect(mover?.takeMessages('GameStateServVarUpdate')).toEqual([]);
});

test('an emoji reaches the other players unless its sender is wrong, too fast, or out of the game', () => {
  const { players } = open({}, [1, 2]);
  const [sender, other] = players;
  const emoji = (fromPlayerId: number) => ({
    type: 1,
    msg: JSON.stringify({ fromPlayerId, emoji: { id: 'sm_happy', type: 1 }, toPlayerId: null }),
  });
  // The first emoji names player 2 as its sender and is dropped. The second one passes, and the
  // third comes in the same millisecond and is too fast, so a single one arrives.
  sender?.sendMessage(CLIENT_MSG_TYPE.ChatSend, emoji(2));
  sender?.sendMessage(CLIENT_MSG_TYPE.ChatSend, emoji(1));
  sender?.sendMessage(CLIENT_MSG_TYPE.ChatSend, emoji(1));
  expect(other?.takeMessages('ChatReceive')).toEqual([{ ...emoji(1), fromPlayerId: 1 }]);
  expect(sender?.takeMessages('ChatReceive')).toEqual([]);

  // Only a few of many emojis in a short time arrive.
  for (let count = 0; count < 100; count += 1) {
    jest.advanceTimersByTime(100);
    sender?.sendMessage(CLIENT_MSG_TYPE.ChatSend, emoji(1));
  }
  expect(other?.takeMessages('ChatReceive').length).toBeLessThan(10);
  sender?.sendMessage(CLIENT_MSG_TYPE.ForfeitGame);
  // Lets the burst of emojis above lie well in the past before the player who left tries again.
  jest.advanceTimersByTime(20_000);
  sender?.sendMessage(CLIENT_MSG_TYPE.ChatSend, emoji(1));
  expect(other?.takeMessages('ChatReceive')).toEqual([]);
});

test('a computer player reacts to a throwable, and throws back at the sender', () => {
  const { players } = open({ seed: 1 }, [1], [2]);
  start(players);
  const [human] = players;
  const thrown = { fromPlayerId: 1, emoji: { id: 'tw_egg_default', type: 2 }, toPlayerId: 2 };
  const answers = Array.from({ length: 6 }, () => {
    human?.sendMessage(CLIENT_MSG_TYPE.ChatSend, { type: 1, msg: JSON.stringify(thrown) });
    jest.advanceTimersByTime(3000);
    return human?.takeMessages('ChatReceive') ?? [];
  }).flat();
  expect(answers.length).toBeGreaterThan(2);
  // The sender is given twice, in the message and inside its JSON text, and both must name the
  // computer player. Only a throwable (type 2) has a target, the human; for other emojis it is
  // null.
  for (const { msg, fromPlayerId } of answers as { msg: string; fromPlayerId: number }[]) {
    const { emoji, toPlayerId, fromPlayerId: speaker } = JSON.parse(msg);
    expect([fromPlayerId, speaker]).toEqual([2, 2]);
    expect(toPlayerId).toBe(emoji.type === 2 ? 1 : null);
  }
});

test('a player who leaves a game of four gets the result at once, and the others play on', () => {
  const { players, match, results, table } = open({ prizes: [24, 12, 0, 0] }, [1, 2, 3, 4]);
  start(players);
  players[0]?.sendMessage(CLIENT_MSG_TYPE.ForfeitGame);
  // The list holds the leaver's entry alone, because the ranks of the others are still open. Last
  // place is already certain.
  expect(players[0]?.takeMessages('GameResult')).toMatchObject([
    { endGameInfo: [{ playerId: 1, resultType: 4, position: 4, winAmount: 0 }] },
  ]);
  expect(players[1]?.takeMessages('DestroyGameObject')).toHaveLength(1);
  // The turn passes on at once, and the result callback isn't called before the whole game is
  // over.
  expect([match.phase, match.turn?.player.userId, results]).toEqual(['running', 2, []]);
  expect(players[0]?.takeMessages('TurnInfo')).toHaveLength(1);
  // A leaver who connects again gets the stored result within the state, and so doesn't return to
  // the running game.
  expect(new TestPlayer(table, 1).takeMessages('GameState')).toMatchObject([
    { gameResult: { endGameInfo: [{ playerId: 1 }] }, endGameInfo: expect.stringMatching('Out') },
  ]);
});

test('a game against computer players ends when the player leaves, with a single result', () => {
  const { players, results } = open({ prizes: [24, 12, 0, 0] }, [1], [2, 3, 4]);
  start(players);
  players[0]?.sendMessage(CLIENT_MSG_TYPE.ForfeitGame);
  expect(outcomes(results)[0]?.at(-1)).toEqual([1, 'left']);
  const gameResults = players[0]?.takeMessages('GameResult');
  // Exactly one message with all four entries. The early result with a single entry, as in a game
  // that goes on, must not be sent as well.
  expect(gameResults).toMatchObject([{ endGameInfo: { length: 4 } }]);
});

test.each([
  [2, false, true],
  [1, false, false],
  // The league is over by then, so no other game can be played, and this one counts.
  [2, true, false],
])(
  'in a league, the last player’s choice %i is applied (league over: %s, search again: %s)',
  (actionId, hasEnded, searchesAgain) => {
    // Read through the closure below, so the league can end between the offer and the answer. The
    // match has to ask again when the choice arrives.
    let isInProgress = true;
    const league = {
      tournamentId: 9001,
      joinedIds: { 1: 'a', 2: 'b' },
      losingGames: [],
      isInProgress: () => isInProgress,
      // Score after the points for the win.
      isWinning: (score: number) => score === 50,
      left: () => {},
    };
    const { players, results, table } = open({ league }, [1, 2]);
    start(players);
    players[0]?.sendMessage(CLIENT_MSG_TYPE.ForfeitGame);
    // Nobody has moved, so the score is 0 and isWinning gets just the points for the win. It would
    // return false if they weren't added first.
    expect(players[1]?.takeMessages('ForfeitTimer')).toMatchObject([
      { playerId: 2, timer: 10, isInWinningZone: true },
    ]);
    expect(results).toEqual([]);
    jest.advanceTimersByTime(4000);
    const back = new TestPlayer(table, 2);
    // The offer keeps running while the player reconnects: 10 seconds less the 4 that have passed.
    expect(back.takeMessages('GameState')).toMatchObject([
      { forfeitTimer: { playerId: 2, timer: 6 } },
    ]);
    isInProgress = !hasEnded;
    back.sendMessage(CLIENT_MSG_TYPE.ForfeitTimerAction, { actionId });
    expect(results[0]?.[0]).toMatchObject({ userId: 2, outcome: 'won', searchesAgain });
    expect(back.takeMessages('GameResult')).toMatchObject([
      {
        leaderboardInfo: { usersInfo: [{ userId: 2, CASA: searchesAgain, userJoinedId: 'b' }, {}] },
      },
    ]);
  },
);
