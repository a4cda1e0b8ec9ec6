/*
 * Tests the sync of asset sets against a file system in memory and a scripted file server. Each
 * test sets the server's replies, syncs a view and then checks the returned names, the number of
 * downloads and what is left in the folders. Files and cached versions outlive a single test, so
 * the views get ids of their own.
 */
import { JsUtils } from '@app/utils/JsUtils';
import { fetchFile } from '@device/files/fetchFile';
import { files } from '@device/files/files';
import { cacheGetData } from '@platform/core/cache';
import { strToU8, zipSync } from 'fflate';
import { forgetVersion, updateAndGetAssets } from './sync';
import { AssetType, type AssetView, getAssetFileMetaFromUri } from './types';

jest.mock('@device/services/crashReports');
jest.mock('@device/files/fetchFile', () => ({ fetchFile: jest.fn() }));
// Jest moves this call above the imports, so the factory has to load memoryFiles itself.
jest.mock('@device/files/files', () => {
  const { memoryFiles } = jest.requireActual('./memoryFiles');
  return { files: memoryFiles() };
});

const archive = (content: Record<string, string>) =>
  zipSync(Object.fromEntries(Object.entries(content).map(([name, text]) => [name, strToU8(text)])));

/** Sets the replies of the file server to successive downloads. The last one is repeated. */
function serve(...replies: (Uint8Array | number)[]): jest.Mock {
  const fetchMock = fetchFile as jest.Mock;
  fetchMock.mockReset().mockImplementation(async (_: string, path: string) => {
    // The last reply stays in the list, so serve(404) fails every attempt.
    const reply = replies.length > 1 ? replies.shift() : replies[0];
    // A number is returned as the status, and no file is written.
    if (typeof reply === 'number' || !reply) {
      return reply;
    }
    await files.write(path, new Uint8Array(reply));
    return 200;
  });
  return fetchMock;
}

let sets = 0;
const newView = (more: Partial<AssetView> = {}): AssetView => {
  // A new id for each view keeps folders and saved versions of earlier tests out of the way.
  sets += 1;
  const assets = [{ name: 'all', extension: 'zip', url: 'app/all.zip', type: AssetType.Archive }];
  return { id: `set${sets}`, versionId: '1', assets, ...more };
};
const namesIn = async (view: AssetView) =>
  (await updateAndGetAssets(view)).assets?.map(({ fullName }) => fullName).sort();

/**
 * Covers a file of an unknown type, which must be left out, and a file in a subfolder, which must
 * be found.
 */
const whole = archive({ 'sm_a.json': '{}', 'readme.txt': '', 'in/sm_b.webp': 'x' });
const CONTENT = ['sm_a.json', 'sm_b.webp'];

test('a version is downloaded once, and again if its folder is gone or its version was forgotten', async () => {
  const fetchMock = serve(whole);
  const view = newView();
  // Right after a download the archive itself is in the result. The next sync lists the folder
  // instead, where zip isn't a known type.
  expect(await namesIn(view)).toEqual(['all.zip', ...CONTENT]);
  expect(await namesIn(view)).toEqual(CONTENT);
  expect(fetchMock).toHaveBeenCalledTimes(1);
  await files.remove(`${files.documents}/${view.id}_1`);
  expect(await namesIn(view)).toEqual(['all.zip', ...CONTENT]);
  await forgetVersion(view);
  await namesIn(view);
  // One for the first sync, one for the removed folder and one for the forgotten version.
  expect(fetchMock).toHaveBeenCalledTimes(3);
});

test('a new version replaces the old one and its folder', async () => {
  serve(whole);
  const view = newView();
  await namesIn(view);
  await namesIn({ ...view, versionId: '2' });
  expect(await cacheGetData(`asset:version:${view.id}`)).toBe('2');
  // The sync doesn't wait for this removal, but the files in memory are already gone when remove
  // returns its promise.
  expect(await files.exists(`${files.documents}/${view.id}_1`)).toBe(false);
});

test('an archive without a version is downloaded once, and again if its time has changed', async () => {
  const fetchMock = serve(whole);
  const view = newView({ versionId: undefined });
  expect(await namesIn(view)).toEqual(['all.zip', ...CONTENT]);
  expect(await namesIn(view)).toEqual(CONTENT);
  expect(await namesIn(view)).toEqual(CONTENT);
  expect(fetchMock).toHaveBeenCalledTimes(1);
  // Without any time the derived version is "all-0". With one it ends in that time, so the set
  // counts as new.
  const assets = view.assets?.map((asset) => ({ ...asset, mtime: Date.now() }));
  expect(await namesIn({ ...view, assets })).toEqual(['all.zip', ...CONTENT]);
});

test('a failed or incomplete download is tried up to four times, with growing pauses', async () => {
  const sleep = jest.spyOn(JsUtils, 'sleep').mockResolvedValue();
  // A zip has its directory at the end, so the first half can't be unpacked.
  const half = whole.slice(0, whole.length / 2);
  expect(serve(404, half, whole) && (await namesIn(newView()))).toContain('sm_a.json');

  for (const reply of [404, half]) {
    const fetchMock = serve(reply);
    const view = newView();
    // Forgets the pauses of the previous round, so that exactly three are compared.
    sleep.mockClear();
    await expect(updateAndGetAssets(view)).rejects.toThrow();
    expect(sleep.mock.calls).toEqual([[1000], [3000], [9000]]);
    expect(fetchMock).toHaveBeenCalledTimes(4);
    // No version may be saved after a failure, or the next sync would take the folder for
    // complete.
    expect(await cacheGetData(`asset:version:${view.id}`)).toBeNull();
  }
});

test('no name from an archive or the server leads to a file outside the folder', async () => {
  serve(archive({ '../stolen.json': '{}' }));
  // This error comes from unpacking, not from pathIn, whose message has no such word. It arrives
  // after the last attempt, as failed unpacking is retried too.
  await expect(updateAndGetAssets(newView())).rejects.toThrow('outside');
  expect(await files.exists(`${files.documents}/stolen.json`)).toBe(false);

  // The server would deliver here, so only the names can cause the rejections. They come from
  // pathIn, before anything is downloaded.
  serve(whole);
  const asset = { name: 'a', extension: 'json', url: 'a', type: AssetType.Json };
  for (const view of [
    newView({ id: '../set' }),
    newView({ versionId: '1/../..' }),
    newView({ assets: [{ ...asset, name: '../a' }] }),
    newView({ assets: [{ ...asset, extension: 'json/..' }] }),
  ]) {
    await expect(updateAndGetAssets(view)).rejects.toThrow();
  }
});

test('without a version only new and changed files are downloaded, and removed ones are deleted', async () => {
  const fetchMock = serve(strToU8('{}'));
  const file = (name: string, mtime?: number) => ({
    name,
    extension: 'json',
    url: name,
    type: AssetType.Json,
    mtime,
  });
  const view = newView({ versionId: undefined, assets: [file('a'), file('b')] });
  await namesIn(view);
  fetchMock.mockClear();
  // In memory, a file's time is the moment of listing, so the server's time must lie ahead of it
  // to make "a" outdated.
  const later = Date.now() + 60_000;
  expect(await namesIn({ ...view, assets: [file('a', later), file('c')] })).toEqual([
    'a.json',
    'c.json',
  ]);
  // One for the changed "a" and one for the new "c".
  expect(fetchMock).toHaveBeenCalledTimes(2);
  expect(await files.exists(`${files.documents}/${view.id}/b.json`)).toBe(false);
});

// Unsupported characters become a hyphen, an unknown type gives undefined, and an empty path gives
// null.
test.each([
  ['/x/sm happy.json', { name: 'sm-happy', extension: 'json' }],
  ['/x/all.zip', { name: undefined, extension: undefined }],
  ['', { name: null, extension: null }],
])('getAssetFileMetaFromUri finds name and extension in %p', (path, meta) => {
  expect(getAssetFileMetaFromUri(path)).toEqual(meta);
});
