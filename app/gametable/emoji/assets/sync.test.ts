import { fetchFile } from '@device/files/fetchFile';
import { files } from '@device/files/files';
import { cacheGetData } from '@platform/core/cache';
import { strToU8, zipSync } from 'fflate';
import { forgetVersion, updateAndGetAssets } from './sync';
import { AssetType, type AssetView, getAssetFileMetaFromUri } from './types';

jest.mock('@device/services/crashReports');
jest.mock('@device/files/fetchFile', () => ({ fetchFile: jest.fn() }));
jest.mock('@device/files/files', () => {
  const { memoryFiles } = jest.requireActual('./memoryFiles');
  return { files: memoryFiles() };
});

const archive = (content: Record<string, string>) =>
  zipSync(Object.fromEntries(Object.entries(content).map(([name, text]) => [name, strToU8(text)])));

/** What the file store answers, call by call; the last one stays. */
function serve(...answers: (Uint8Array | number)[]): jest.Mock {
  const fetching = fetchFile as jest.Mock;
  fetching.mockReset().mockImplementation(async (_: string, path: string) => {
    const answer = answers.length > 1 ? answers.shift() : answers[0];
    if (typeof answer === 'number' || !answer) {
      return answer;
    }
    await files.write(path, new Uint8Array(answer));
    return 200;
  });
  return fetching;
}

let sets = 0;
const newView = (more: Partial<AssetView> = {}): AssetView => {
  sets += 1;
  const assets = [{ name: 'all', extension: 'zip', url: 'app/all.zip', type: AssetType.Archive }];
  return { id: `set${sets}`, versionId: '1', assets, ...more };
};
const namesIn = async (view: AssetView) =>
  (await updateAndGetAssets(view)).assets?.map(({ fullName }) => fullName).sort();

const whole = archive({ 'sm_a.json': '{}', 'readme.txt': '', 'in/sm_b.webp': 'x' });
const CONTENT = ['sm_a.json', 'sm_b.webp'];

test('a version is fetched once, and again when its folder is gone', async () => {
  const fetching = serve(whole);
  const view = newView();
  expect(await namesIn(view)).toEqual(['all.zip', ...CONTENT]);
  expect(await namesIn(view)).toEqual(CONTENT);
  expect(fetching).toHaveBeenCalledTimes(1);
  await files.remove(`${files.documents}/${view.id}_1`);
  expect(await namesIn(view)).toEqual(['all.zip', ...CONTENT]);
  await forgetVersion(view);
  await namesIn(view);
  expect(fetching).toHaveBeenCalledTimes(3);
});

test('a new version takes the place of the old one', async () => {
  serve(whole);
  const view = newView();
  await namesIn(view);
  await namesIn({ ...view, versionId: '2' });
  expect(await cacheGetData(`asset:version:${view.id}`)).toBe('2');
  expect(await files.exists(`${files.documents}/${view.id}_1`)).toBe(false);
});

test('what arrives broken is fetched again, up to four times', async () => {
  const half = whole.slice(0, whole.length / 2);
  expect(serve(404, half, whole) && (await namesIn(newView()))).toContain('sm_a.json');

  for (const answer of [404, half]) {
    const fetching = serve(answer);
    const view = newView();
    await expect(updateAndGetAssets(view)).rejects.toThrow();
    expect(fetching).toHaveBeenCalledTimes(4);
    expect(await cacheGetData(`asset:version:${view.id}`)).toBeNull();
  }
});

test('nothing is written outside of the folder', async () => {
  serve(archive({ '../stolen.json': '{}' }));
  await expect(updateAndGetAssets(newView())).rejects.toThrow('outside');
  expect(await files.exists(`${files.documents}/stolen.json`)).toBe(false);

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

test('without a version only files that are new or changed are fetched, and strays go', async () => {
  const fetching = serve(strToU8('{}'));
  const file = (name: string, mtime?: number) => ({
    name,
    extension: 'json',
    url: name,
    type: AssetType.Json,
    mtime,
  });
  const view = newView({ versionId: undefined, assets: [file('a'), file('b')] });
  await namesIn(view);
  fetching.mockClear();
  const later = Date.now() + 60_000;
  expect(await namesIn({ ...view, assets: [file('a', later), file('c')] })).toEqual([
    'a.json',
    'c.json',
  ]);
  expect(fetching).toHaveBeenCalledTimes(2);
  expect(await files.exists(`${files.documents}/${view.id}/b.json`)).toBe(false);
});

test.each([
  ['/x/sm happy.json', { name: 'sm-happy', extension: 'json' }],
  ['/x/all.zip', { name: undefined, extension: undefined }],
  ['', { name: null, extension: null }],
])('the name in %p', (path, meta) => {
  expect(getAssetFileMetaFromUri(path)).toEqual(meta);
});
