/*
 * Exercises the log and its upload together, on a disk that is a map from path to text and with a
 * mock function as the server. Lines go from memory to the file of the current game, which the
 * upload later zips and posts. The logger is one object shared by the tests, so lines that a test
 * leaves in memory would end up in a later test's file.
 */
import { uploadFilesToServer } from '@app/gametable/protocol/battleLogUpload';
import { gameTableVariables, type TableConnection } from '@app/store/table/gameTableVariables';
import { Logger, normalizeLogLines } from './battleLog';

/**
 * Jest moves the `jest.mock` calls above the imports, and their factories may only use outer
 * variables whose names start with `mock`.
 */
const mockDisk = new Map<string, string>();
const mockPost = jest.fn();
const FOLDER = '/docs/data/raraTarvine/battleLogs';

jest.mock('@device/files/files', () => ({
  files: {
    documents: '/docs',
    exists: async (path: string) => [...mockDisk.keys()].some((file) => file.startsWith(path)),
    makeFolder: async () => {},
    list: async () => [...mockDisk.keys()].map((path) => ({ name: path.split('/').pop() })),
    write: async (path: string, text: string) => void mockDisk.set(path, text),
    append: async (path: string, text: string) =>
      void mockDisk.set(path, mockDisk.get(path) + text),
    readBase64: async (path: string) => mockDisk.get(path),
    remove: async (path: string) => void mockDisk.delete(path),
  },
}));
jest.mock('@device/files/zip', () => ({
  createZip: async (path: string, zip: string) => void mockDisk.set(zip, `zip of ${path}`),
}));
jest.mock('@app/server/request', () => ({
  // A mock that returns nothing counts as a successful upload.
  postRequest: async (...call: unknown[]) => mockPost(...call) ?? { isError: false },
}));

const finishUpload = async (work: Promise<void>) => {
  // Time must move before the await: work that waits for a fake timer would otherwise never end.
  await jest.advanceTimersByTimeAsync(5000);
  await work;
};

const openTable = (battleId: string) => {
  gameTableVariables.BattleId = battleId;
  gameTableVariables.GameTableWebsocketManager = {} as TableConnection;
};

/** Returns the uploaded texts. They must be sent as bytes: see `uploadBase64Doc`. */
const uploadedTexts = () => mockPost.mock.calls.map(([, body]) => new TextDecoder().decode(body));

beforeEach(() => {
  jest.useFakeTimers();
  mockDisk.clear();
  mockPost.mockClear();
  openTable('98765');
});

test('a line of the log contains the local time and its parts', () => {
  const now = new Date(2026, 0, 2, 14, 3, 7, 45);
  // `JSON.stringify` throws for an object that contains itself.
  const circle: { self?: object } = {};
  circle.self = circle;
  expect(normalizeLogLines(['PAWN', 3, true, { a: 1 }, null], now)).toBe(
    '14:03:07:045  - PAWN - 3 - true - {"a":1} - null',
  );
  expect(normalizeLogLines([circle], now)).toBe('14:03:07:045  - ERROR IN Stringifying Log');
});

test('each line is written to the file once, even if writes overlap', async () => {
  Logger.writeLogsForMatchmaking('search');
  Logger.write('one');
  const first = Logger.publishLogs();
  // The first write copies its lines only after this synchronous code has run, so it takes both.
  // The second finds none left and appends no text.
  Logger.write('two');
  await Promise.all([first, Logger.publishLogs()]);
  Logger.write('three');
  await Logger.publishLogs();
  const lines = (mockDisk.get(`${FOLDER}/98765.log`) ?? '').split('\r\n\r\n');
  expect(lines[0]).toMatch(/^deviceType {2}: {2}/);
  // Ten lines about the device come first. Each of the others splits into the time and the text.
  expect(lines.slice(10).map((line) => line.split(' - ')[1])).toEqual([
    'search',
    'one',
    'two',
    'three',
  ]);
});

test('lines from before a game go into its file, and its id cannot lead to another folder', async () => {
  gameTableVariables.BattleId = '';
  Logger.write('early');
  await Logger.publishLogs();
  expect(mockDisk.size).toBe(0);
  gameTableVariables.BattleId = '../../1';
  await Logger.publishLogs();
  // Each of the four dots and two slashes has become a dash.
  expect([...mockDisk.keys()]).toEqual([`${FOLDER}/------1.log`]);
});

test('each log is uploaded once, and is kept if the upload fails', async () => {
  mockDisk.set(`${FOLDER}/98765.log`, 'game').set(`${FOLDER}/1.log.zip`, 'old');
  mockPost.mockReturnValueOnce({ isError: true, message: 'no' });
  const run = uploadFilesToServer();
  // Made while the first run is in progress, this call must not post a log twice.
  uploadFilesToServer();
  await jest.advanceTimersByTimeAsync(1000);
  openTable('98766');
  mockDisk.set(`${FOLDER}/98766.log`, 'the next game');
  await finishUpload(run);
  expect(uploadedTexts()).toEqual([`zip of ${FOLDER}/98765.log`, 'old']);
  // The failed log stays as a zip, the accepted one is gone, and the new game's file is untouched.
  expect([...mockDisk.keys()]).toEqual([`${FOLDER}/98765.log.zip`, `${FOLDER}/98766.log`]);
  expect(gameTableVariables.BattleId).toBe('98766');
});

test('the log of a game that is opened again before the upload is not uploaded', async () => {
  mockDisk.set(`${FOLDER}/98765.log`, 'game').set(`${FOLDER}/1.log.zip`, 'old');
  const run = uploadFilesToServer();
  openTable('98765');
  await finishUpload(run);
  expect(uploadedTexts()).toEqual(['old']);
  expect([...mockDisk.keys()]).toEqual([`${FOLDER}/98765.log`]);
  expect(gameTableVariables.BattleId).toBe('98765');
});

test('only 20 logs are kept if the server accepts none', async () => {
  for (let battle = 1; battle <= 30; battle += 1) {
    mockDisk.set(`${FOLDER}/${battle}.log.zip`, 'old');
  }
  mockPost.mockReturnValue({ isError: true, message: 'no' });
  await finishUpload(uploadFilesToServer());
  // `mockClear` in `beforeEach` would keep this return value, so uploads in a later test would
  // fail.
  mockPost.mockReset();
  expect(mockDisk.size).toBe(20);
});
