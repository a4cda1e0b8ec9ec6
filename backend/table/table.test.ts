import { decodeWSMessage, encodeWSMessage } from '@app/protocol/table/frames';
import { CLIENT_MSG_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import * as clock from '../clock';
import type { Connection } from './connections';
import { chanceOf } from './dice';
import { readFrame } from './frames';
import { Table } from './table';
import { TIMES } from './times';
import type { Battle, Standing } from './types';

type ServerName = Extract<keyof typeof SERVER_MSG_TYPE, string>;

/** A player's connection, with all that he is told. */
class Guest implements Connection {
  private heard: { name: string; body: object }[] = [];
  isReplaced = false;

  constructor(
    private readonly table: Table,
    readonly userId: number,
  ) {
    table.connect(userId, this);
  }

  send(frame: Uint8Array): void {
    const { type, message = {} } = decodeWSMessage(frame);
    const names: Record<number, string | undefined> = SERVER_MSG_TYPE;
    this.heard.push({ name: names[type] ?? '', body: message });
  }

  replaced(): void {
    this.isReplaced = true;
  }

  say(type: number, payload = {}): void {
    this.sendBytes(encodeWSMessage(payload, type, 'id'));
  }

  sendBytes(frame: Uint8Array): void {
    this.table.receive(this.userId, this, frame);
  }

  /** Bodies of what came under this name since the last question. */
  told(name: ServerName): object[] {
    const bodies = this.heard.filter((message) => message.name === name).map(({ body }) => body);
    this.heard = this.heard.filter((message) => message.name !== name);
    return bodies;
  }
}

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
  return { table, results, match: table.match, guests: ids.map((id) => new Guest(table, id)) };
}

function start(guests: Guest[]): void {
  for (const guest of guests) {
    guest.say(CLIENT_MSG_TYPE.ClientReady);
  }
  jest.advanceTimersByTime(TIMES.countdown);
}

const outcomes = (results: Standing[][]) =>
  results.map((standings) => standings.map(({ userId, outcome }) => [userId, outcome]));

beforeEach(() => jest.useFakeTimers());

test('a table to which nobody comes is cancelled', () => {
  const { results } = open({}, [1, 2]);
  jest.advanceTimersByTime(TIMES.join);
  expect(outcomes(results)).toEqual([
    [
      [1, 'cancelled'],
      [2, 'cancelled'],
    ],
  ]);
});

test('a game that needs everybody is called off when one stays away, and the others hear why', () => {
  const { guests, results } = open({ needsEverybody: true }, [1, 2, 3], [4]);
  const [present, , absent] = guests;
  for (const guest of guests.slice(0, 2)) {
    guest.say(CLIENT_MSG_TYPE.ClientReady);
  }
  jest.advanceTimersByTime(TIMES.join);
  expect(results[0]?.map(({ outcome }) => outcome)).toEqual(Array(4).fill('cancelled'));
  const reasons = [{ gameEndSubType: 1 }, { gameEndSubType: 1 }, { gameEndSubType: 2 }, {}];
  expect(present?.told('GameResult')).toMatchObject([{ endGameInfo: reasons }]);
  expect(absent?.told('GameResult')).toMatchObject([{ endGameInfo: reasons }]);
});

test('who left does not count among those who came', () => {
  const { guests, results } = open({}, [1, 2, 3]);
  guests[0]?.say(CLIENT_MSG_TYPE.ClientReady);
  guests[0]?.say(CLIENT_MSG_TYPE.ForfeitGame);
  jest.advanceTimersByTime(TIMES.join);
  expect(results[0]?.map(({ outcome }) => outcome)).toEqual([
    'cancelled',
    'cancelled',
    'cancelled',
  ]);
});

test('who never acts has extra time once, loses three lives, and the game', () => {
  const { guests, match, results } = open({ mode: 'time', duration: 60_000 }, [1, 2]);
  const [guest] = guests;
  start(guests);
  const end = Date.now() + 60_000;
  jest.advanceTimersByTime(TIMES.turn);
  expect(guest?.told('GameStateServVarUpdate').at(-1)).toMatchObject({
    servVars: { isGamePaused: 'true', extraTimeStartTime: String(Date.now()) },
  });
  jest.advanceTimersByTime(TIMES.extra);
  expect(guest?.told('GameStateServVarUpdate').at(-1)).toMatchObject({
    servVars: { isGamePaused: 'false', gameTimerEndTs: String(end + TIMES.extra) },
  });
  expect(guest?.told('PlayerServVarUpdate')[0]).toMatchObject({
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
  expect(guest?.told('GameResult')).toHaveLength(1);
});

test('computers play their turns, at the pace of people', () => {
  const { guests, match } = open({ turns: 50 }, [1], [2, 3, 4]);
  start(guests);
  jest.advanceTimersByTime(TIMES.turn + TIMES.extra);
  expect(match.turn?.player.userId).toBe(2);
  jest.advanceTimersByTime(600);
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

test("a player's newest connection counts, and finds the game as it stands", () => {
  const { guests, match, table } = open({}, [1, 2]);
  const [old] = guests;
  start(guests);
  const roll = { uniqueActionId: 2, actionName: 'rolledDice', turnId: 1 };
  old?.say(CLIENT_MSG_TYPE.InvokeAction, roll);
  jest.advanceTimersByTime(1000);
  // An attempt that the player has given up arrives late; nobody speaks over it.
  new Guest(table, 1);
  expect(old?.isReplaced).toBe(false);
  const back = new Guest(table, 1);
  back.say(CLIENT_MSG_TYPE.ClientReady);
  expect(old?.isReplaced).toBe(true);
  const pawn = match.turn?.movable[0]?.id ?? '';
  const [state] = back.told('GameState');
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
  old?.say(CLIENT_MSG_TYPE.InvokeAction, pick);
  expect(match.turn?.step).toBe('pick');
  back.say(CLIENT_MSG_TYPE.InvokeAction, pick);
  expect(match.turn?.step).toBe('watch');
});

test('whatever bytes come from a player who is not on turn, the game stands still', () => {
  const { guests, match } = open({}, [1, 2]);
  start(guests);
  const [mover, other] = guests;
  const emoji = { fromPlayerId: 2, emoji: { id: 'sm_happy', type: 1 } };
  const said = [
    encodeWSMessage({ uniqueActionId: 2, actionName: 'rolledDice', turnId: 1 }, 4, 'id'),
    encodeWSMessage({ currentEpochTime: 5 }, CLIENT_MSG_TYPE.PingRequest, 'id'),
    encodeWSMessage({ type: 1, msg: JSON.stringify(emoji) }, CLIENT_MSG_TYPE.ChatSend, 'id'),
    encodeWSMessage({ actionId: 1 }, CLIENT_MSG_TYPE.ForfeitTimerAction, 'id'),
  ];
  const chance = chanceOf('rubbish');
  const before = JSON.stringify(match.turn);
  mover?.told('GameStateServVarUpdate');
  for (let count = 0; count < 20_000; count += 1) {
    const frame = Uint8Array.from(said[count % said.length] ?? []);
    frame[chance(frame.length)] = chance(256);
    const end = chance(4) === 0 ? chance(frame.length) : frame.length;
    jest.setSystemTime(Date.now() + 1);
    if (readFrame(frame)?.name !== 'ForfeitGame') {
      other?.sendBytes(frame.subarray(0, end));
    }
  }
  expect(JSON.stringify(match.turn)).toBe(before);
  expect(mover?.told('GameStateServVarUpdate')).toEqual([]);
});

test('an emoji reaches the others, in its own sender’s name only', () => {
  const { guests } = open({}, [1, 2]);
  const [sender, other] = guests;
  const emoji = (fromPlayerId: number) => ({
    type: 1,
    msg: JSON.stringify({ fromPlayerId, emoji: { id: 'sm_happy', type: 1 }, toPlayerId: null }),
  });
  sender?.say(CLIENT_MSG_TYPE.ChatSend, emoji(2));
  sender?.say(CLIENT_MSG_TYPE.ChatSend, emoji(1));
  sender?.say(CLIENT_MSG_TYPE.ChatSend, emoji(1));
  expect(other?.told('ChatReceive')).toEqual([{ ...emoji(1), fromPlayerId: 1 }]);
  expect(sender?.told('ChatReceive')).toEqual([]);

  // However often he presses, only so much arrives.
  for (let count = 0; count < 100; count += 1) {
    jest.advanceTimersByTime(100);
    sender?.say(CLIENT_MSG_TYPE.ChatSend, emoji(1));
  }
  expect(other?.told('ChatReceive').length).toBeLessThan(10);
  sender?.say(CLIENT_MSG_TYPE.ForfeitGame);
  jest.advanceTimersByTime(20_000);
  sender?.say(CLIENT_MSG_TYPE.ChatSend, emoji(1));
  expect(other?.told('ChatReceive')).toEqual([]);
});

test('a computer has an answer to what is thrown at it, and throws it at the sender', () => {
  const { guests } = open({ seed: 1 }, [1], [2]);
  start(guests);
  const [human] = guests;
  const thrown = { fromPlayerId: 1, emoji: { id: 'tw_egg_default', type: 2 }, toPlayerId: 2 };
  const answers = Array.from({ length: 6 }, () => {
    human?.say(CLIENT_MSG_TYPE.ChatSend, { type: 1, msg: JSON.stringify(thrown) });
    jest.advanceTimersByTime(3000);
    return human?.told('ChatReceive') ?? [];
  }).flat();
  expect(answers.length).toBeGreaterThan(2);
  for (const { msg, fromPlayerId } of answers as { msg: string; fromPlayerId: number }[]) {
    const { emoji, toPlayerId, fromPlayerId: speaker } = JSON.parse(msg);
    expect([fromPlayerId, speaker]).toEqual([2, 2]);
    expect(toPlayerId).toBe(emoji.type === 2 ? 1 : null);
  }
});

test('whoever leaves a game of four has the result at once, and the others play on', () => {
  const { guests, match, results, table } = open({ prizes: [24, 12, 0, 0] }, [1, 2, 3, 4]);
  start(guests);
  guests[0]?.say(CLIENT_MSG_TYPE.ForfeitGame);
  expect(guests[0]?.told('GameResult')).toMatchObject([
    { endGameInfo: [{ playerId: 1, resultType: 4, position: 4, winAmount: 0 }] },
  ]);
  expect(guests[1]?.told('DestroyGameObject')).toHaveLength(1);
  expect([match.phase, match.turn?.player.userId, results]).toEqual(['running', 2, []]);
  expect(guests[0]?.told('TurnInfo')).toHaveLength(1);
  expect(new Guest(table, 1).told('GameState')).toMatchObject([
    { gameResult: { endGameInfo: [{ playerId: 1 }] }, endGameInfo: expect.stringMatching('Out') },
  ]);
});

test('who leaves a table of computers ends the game, and is told so once', () => {
  const { guests, results } = open({ prizes: [24, 12, 0, 0] }, [1], [2, 3, 4]);
  start(guests);
  guests[0]?.say(CLIENT_MSG_TYPE.ForfeitGame);
  expect(outcomes(results)[0]?.at(-1)).toEqual([1, 'left']);
  const told = guests[0]?.told('GameResult');
  expect(told).toMatchObject([{ endGameInfo: { length: 4 } }]);
});

test.each([
  [2, false, true],
  [1, false, false],
  // No other game can be played by then: this one counts.
  [2, true, false],
])(
  'in a league, who stays chooses what becomes of the game (%i, ended: %s)',
  (actionId, hasEnded, searchesAgain) => {
    let isPlayed = true;
    const league = {
      tournamentId: 9001,
      joinedIds: { 1: 'a', 2: 'b' },
      losingGames: [],
      isPlayed: () => isPlayed,
      // With what the win adds.
      isWinning: (score: number) => score === 50,
      left: () => {},
    };
    const { guests, results, table } = open({ league }, [1, 2]);
    start(guests);
    guests[0]?.say(CLIENT_MSG_TYPE.ForfeitGame);
    expect(guests[1]?.told('ForfeitTimer')).toMatchObject([
      { playerId: 2, timer: 10, isInWinningZone: true },
    ]);
    expect(results).toEqual([]);
    jest.advanceTimersByTime(4000);
    const back = new Guest(table, 2);
    expect(back.told('GameState')).toMatchObject([{ forfeitTimer: { playerId: 2, timer: 6 } }]);
    isPlayed = !hasEnded;
    back.say(CLIENT_MSG_TYPE.ForfeitTimerAction, { actionId });
    expect(results[0]?.[0]).toMatchObject({ userId: 2, outcome: 'won', searchesAgain });
    expect(back.told('GameResult')).toMatchObject([
      {
        leaderboardInfo: { usersInfo: [{ userId: 2, CASA: searchesAgain, userJoinedId: 'b' }, {}] },
      },
    ]);
  },
);
