/*
 * Feeds statuses straight into the handler, without a server, and observes what comes out:
 * analytics events, money events, messages to the lobby and changes of screen. The handler
 * remembers the last status and the minimised search between calls, so the order of the frames
 * matters. Tests that depend on a fresh start end the player's lifetime first, which resets that
 * memory.
 */
import { mixpanelEvent } from '@app/config/analytics';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_TYPE, MATCH_STATUS, MessageType } from '@app/protocol/lobby/vocabulary';
import { type LobbyConnection, lobbyHolder } from '@app/store/lobbyConnection';
import { playerLifetime } from '@platform/core/lifetime';
import { KivoraPlatform } from '@platform/core/registry';
import { onDataEvent } from '@platform/core/serverData';
import { minimiseSearch, processGameSearchMsg, shouldSkipUpdate } from './matchStatus';
import { dropSearch, requestSearch } from './playerSearch';

jest.mock('@app/config/analytics');
jest.mock('@app/navigation/openTable');
jest.mock('@platform/core/utils/messages');

// The limit is inclusive: 2000 ms after the match a search is still skipped, and 2001 ms after it
// is not. The last two rows differ in the next or the previous status instead.
test.each([
  ['MATCH_FOUND', 2000, 'SEARCHING', true],
  ['MATCH_FOUND', 2001, 'SEARCHING', false],
  ['RESUME_GAME', 0, 'MATCH_FOUND', false],
  ['SEARCHING', 0, 'SEARCHING', false],
] as const)('after %s and another %i ms, %s is skipped: %s', (status, passed, next, expected) => {
  jest.spyOn(performance, 'now').mockReturnValue(10_000 + passed);
  // The phone's clock may change, so it must not matter.
  jest.spyOn(Date, 'now').mockReturnValue(0);
  expect(shouldSkipUpdate({ status, time: 10_000 }, next)).toBe(expected);
});

test('a resumed game sends one analytics event', async () => {
  // A found match that is already running counts as a resumed game.
  const frame: Partial<BattleMatchStatus> = {
    status: MATCH_STATUS.MATCH_FOUND,
    isRunning: true,
    battleURL: 'ws://table',
    players: [],
  };
  await processGameSearchMsg(frame as BattleMatchStatus);
  expect(jest.mocked(mixpanelEvent).mock.calls).toEqual([
    ['MPF_CASUAL_BATTLE_WS_RECONN', { isSeachScreen: false }],
  ]);
});

test('a status that tells of a fee, a refund or a prize reports that money has moved', async () => {
  playerLifetime.end();
  const { IDLE, SEARCHING, MATCH_FOUND } = MATCH_STATUS;
  const events: string[] = [];
  const stop = onDataEvent(['money'], (event) => events.push(event));
  const eventsAfter = async (status: number, templateId: string, message = '') => {
    events.length = 0;
    const frame = { status, battleTemplate: { templateId }, players: [], battleURL: '' };
    await processGameSearchMsg({ ...frame, message: message && { message } } as never);
    return events.length;
  };
  // Before the first status, the player is assumed to be idle, so nothing has changed.
  expect(await eventsAfter(IDLE, '')).toBe(0);
  expect(await eventsAfter(SEARCHING, '1')).toBe(1);
  // The match belongs to the search whose fee was already reported, so the id is the same.
  expect(await eventsAfter(MATCH_FOUND, '1')).toBe(0);
  expect(await eventsAfter(IDLE, '')).toBe(1);
  // A status with an end message counts even though the player was idle before.
  expect(await eventsAfter(IDLE, '2', 'No players found')).toBe(1);
  stop();
});

test('a contest stays minimised if its search starts late, unless the player no longer waits for it', async () => {
  playerLifetime.end();
  const sendMessage = jest.fn();
  lobbyHolder.lobbyConnection = { sendMessage } as Partial<LobbyConnection> as LobbyConnection;
  const resetRoot = jest.fn();
  // The app opens the search screen through `resetRoot`, so its calls show whether the search
  // stayed minimised.
  const current = { isReady: () => true, getCurrentRoute: () => ({ name: 'Lobby' }), resetRoot };
  jest.spyOn(KivoraPlatform, 'getnavigationRef').mockReturnValue({ current } as never);
  const receive = (status: number) =>
    processGameSearchMsg({
      status,
      battleTemplate: status ? { templateId: '5202' } : null,
      battleType: BATTLE_TYPE.CONTEST,
      players: [],
      battleURL: '',
    } as never);

  // Records that the player wants this search. That is why the idle status below doesn't end the
  // minimising.
  requestSearch('5202', false);
  minimiseSearch(5202);
  // A new connection reports that there is no search yet.
  await receive(MATCH_STATUS.IDLE);
  await receive(MATCH_STATUS.SEARCHING);
  expect(resetRoot).not.toHaveBeenCalled();

  // The search continues, so the app has to ask for it.
  dropSearch();
  expect(sendMessage).toHaveBeenLastCalledWith(MessageType.RECONN);
  // The previous status was a search, so this one only makes the player idle. The next one then
  // finds that nobody waits for the contest, and shows it.
  await receive(MATCH_STATUS.IDLE);
  await receive(MATCH_STATUS.SEARCHING);
  expect(resetRoot).toHaveBeenCalledTimes(1);

  // After a match, the next search for the same contest is shown again.
  minimiseSearch(5202);
  await receive(MATCH_STATUS.MATCH_FOUND);
  // Moves past the 2 seconds in which a search after a match is taken for outdated and skipped.
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 3000);
  await receive(MATCH_STATUS.SEARCHING);
  expect(resetRoot).toHaveBeenCalledTimes(2);
});
