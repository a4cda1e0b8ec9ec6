/*
 * Checks the options that `share.ts` hands to the sharing module. That module, the cache folder
 * and the download are mocked, so nothing is really shared or fetched.
 */
import sharing from 'react-native-share';
import { fetchFile } from '../files/fetchFile';
import { openShareSheet, shareToApp } from './share';

// Only `Whatsapp` exists in this `Social`, so the other entries of `APPS` are undefined during
// these tests.
jest.mock('react-native-share', () => ({
  __esModule: true,
  default: { open: jest.fn(async () => ({})), shareSingle: jest.fn(async () => ({})) },
  Social: { Whatsapp: 'whatsapp' },
}));

jest.mock('expo-file-system', () => ({ Paths: { cache: { uri: 'file:///cache/' } } }));
jest.mock('../files/fetchFile', () => ({ fetchFile: jest.fn() }));

const texts = { title: 'I won', message: 'Join me' };
const picture = 'data:image/jpeg;base64,AAAA';

test('shareToApp sends text and picture to one app, and openShareSheet lets the player choose', async () => {
  await shareToApp('com.whatsapp', { ...texts, picture, pictureName: 'win' });
  const shared = { ...texts, url: picture, filename: 'win', useInternalStorage: true };
  expect(sharing.shareSingle).toHaveBeenCalledWith({ ...shared, social: 'whatsapp' });
  await openShareSheet(texts);
  expect(sharing.open).toHaveBeenCalledWith({ ...texts, failOnCancel: false });
});

test.each([
  ['is shared as a file after its download', 200, 'file:///cache/shared.webp'],
  ['is left out if its download fails', 404, undefined],
])('a picture from the web %s', async (_, status, url) => {
  jest.mocked(fetchFile).mockResolvedValueOnce(status);
  // `fileOf` takes the extension from before the `?`, so `share.webp?ts=1` is saved as
  // `shared.webp`.
  await openShareSheet({ ...texts, picture: 'https://x/share.webp?ts=1' });
  // Earlier tests also called this mock, so only its last call counts.
  expect(jest.mocked(sharing.open).mock.lastCall?.[0].url).toBe(url);
});
