/*
 * Drives the message queue of dispatch.ts with canned and hand-made server messages and checks
 * what reaches the store, the event emitters and the error report. Analytics and the task
 * scheduler are replaced, so a message is handled before the call that queues it returns. The
 * store, the queue of killed pawns and the report mock outlive a single test, so a full state is
 * loaded before each one.
 */
import { SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { rootStore } from '@app/store/rootStore';
import { gameTableGetterSetters } from '@app/store/table/gameTableGetterSetters';
import { uiEventEmitter } from '@platform/core/eventBus';
import { onDataEvent } from '@platform/core/serverData';
import * as feeders from '../canned/messages';
import { ChatController } from './ChatController';
import { processGameTableMessages } from './dispatch';

/**
 * Jest moves the `jest.mock` calls above the imports, before this constant has a value. The
 * factory below may name it because of the `mock` prefix, and reads it only when an event is
 * reported.
 */
const mockReport = jest.fn();
jest.mock('@device/tools/nextTask', () => ({ runInNextTask: (run: () => void) => run() }));
jest.mock('@app/config/analytics', () => ({
  mixpanelEvent: (...event: unknown[]) => mockReport(event),
}));

const table = () => rootStore.getState().gameTable;
const send = (name: keyof typeof SERVER_MSG_TYPE & string, message: object) =>
  processGameTableMessages(SERVER_MSG_TYPE[name] as number, message);

beforeEach(() => {
  feeders.saveGameState();
  // Last, so that reports from loading the full state don't count in a test.
  mockReport.mockClear();
});

test('a full state assigns the quadrants, and the cells of pawns by their coordinates', () => {
  const cells = Object.fromEntries(
    Object.entries(table().pawns).map(([id, { positionId }]) => [id, positionId]),
  );
  expect(cells).toEqual({
    ...{ b1: 27, b2: 32, b3: 33, b4: 29, g1: 1, g2: 1, g3: 1, g4: 8 },
    ...{ y1: 14, y2: 14, y3: 14, y4: 19, r1: 40, r2: 40, r3: 40, r4: 40 },
  });
  expect(table().quadPlayerMap).toEqual({ 1: 4, 2: 1, 3: 2, 4: 3 });
  expect(table().CellToPawnMap[1]).toEqual(['g1', 'g2', 'g3']);
});

test('an unreadable full state changes nothing, and the next message is handled', () => {
  const before = table();
  send('GameState', { playerInfo: { playerId: 9, players: [] }, gameObject: [] });
  // Player 9 is not in the empty list, so the handler throws before it clears the store, and even
  // the object identity stays the same.
  expect(table()).toBe(before);
  expect(mockReport).toHaveBeenCalledTimes(1);
  processGameTableMessages(4711, {});
  feeders.saveScoreInfo();
  expect(table().players[2]?.score).toBe(13);
  // One report is for the full state and one for type 4711, which has no handler. The score
  // message adds none.
  expect(mockReport).toHaveBeenCalledTimes(2);
});

test('the moves of killed pawns are queued until a full state clears them', () => {
  feeders.saveForcedPositionUpdateKillPawn();
  feeders.saveForcedPositionUpdateKillPawn();
  expect(gameTableGetterSetters.PawnKilledAnimationQueue).toHaveLength(2);
  const { gameStateNumber } = table();
  feeders.saveGameState();
  expect(gameTableGetterSetters.PawnKilledAnimationQueue).toEqual([]);
  expect(table().gameStateNumber).toBe(gameStateNumber + 1);
});

test('a full state has the effects of the result or the offer that was lost with the connection', () => {
  const onMoney = jest.fn();
  const stop = onDataEvent(['money'], onMoney);
  const state = (end: object) =>
    send('GameState', {
      playerInfo: { playerId: 4, players: Object.values(table().players) },
      gameObject: [],
      gameConfig: {},
      ...end,
    });
  state({ forfeitTimer: { playerId: 4, timer: 5, forfeitActions: [] } });
  // The forfeit timer alone stops the animations, but money is announced as changed only with a
  // result.
  expect([table().stopGameAnimationAndSound, onMoney.mock.calls.length]).toEqual([true, 0]);
  state({ gameResult: { endGameInfo: [] } });
  expect([table().stopGameAnimationAndSound, onMoney.mock.calls.length]).toEqual([true, 1]);
  stop();
});

test('if one configuration value is not JSON, the defaults replace all values', () => {
  const { players } = table();
  const state = (gameConfig: object) =>
    send('GameState', {
      playerInfo: { playerId: 4, players: Object.values(players) },
      gameObject: [],
      gameConfig,
    });
  state({ gameMode: '2', maxMovesPerPlayer: '15' });
  expect(table().gameConfig).toEqual({ gameMode: 2, maxMovesPerPlayer: 15 });
  // `yes` is not JSON, so the valid mode 2 is lost too and the default 1 takes its place.
  state({ gameMode: '2', fpvCheck: 'yes' });
  expect(table().gameConfig).toMatchObject({ gameMode: 1, timerEndWarning: 4, fpvCheck: false });
});

test('an emoji is shown only if it names the player who sent it', () => {
  const listener = jest.fn();
  ChatController.getInstance().setEmojiEventSubscriber('3', listener);
  const event = { fromPlayerId: 3, emoji: { id: 'sm_happy', type: 1 }, toPlayerId: null };
  const chat = { type: 1, msg: JSON.stringify(event) };
  send('ChatReceive', { ...chat, fromPlayerId: 2 });
  // The text `null` parses but holds no event; the next one, `{`, doesn't parse at all. Neither
  // may throw, since a thrown error would be reported.
  send('ChatReceive', { ...chat, msg: 'null', fromPlayerId: 3 });
  send('ChatReceive', { ...chat, msg: '{', fromPlayerId: 3 });
  expect(listener).not.toHaveBeenCalled();
  send('ChatReceive', { ...chat, fromPlayerId: 3 });
  expect(listener).toHaveBeenCalledWith(event);
  expect(mockReport).not.toHaveBeenCalled();
});

test('points are added even if their message cannot be read', () => {
  const shown = jest.fn();
  const stop = uiEventEmitter.on('PLUS_POINTS', shown);
  send('scoreInfo', { playerId: 3, score: 4, scoreMessage: '' });
  // The score is stored before the text is parsed, so player 3 has the points although no event
  // was emitted.
  expect([table().players[3]?.score, shown.mock.calls]).toEqual([9, []]);
  feeders.saveScoreInfo();
  expect(shown).toHaveBeenCalledWith({ playerId: 2, dieRoll: 6, extra: 0 });
  stop();
});
