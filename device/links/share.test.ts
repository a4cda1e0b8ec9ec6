import sharing from 'react-native-share';
import { fetchFile } from '../files/fetchFile';
import { openShareSheet, shareToApp } from './share';

jest.mock('react-native-share', () => ({
  __esModule: true,
  default: { open: jest.fn(async () => ({})), shareSingle: jest.fn(async () => ({})) },
  Social: { Whatsapp: 'whatsapp' },
}));

jest.mock('expo-file-system', () => ({ Paths: { cache: { uri: 'file:///cache/' } } }));
jest.mock('../files/fetchFile', () => ({ fetchFile: jest.fn() }));

const texts = { title: 'I won', message: 'Join me' };
const picture = 'data:image/jpeg;base64,AAAA';

test('one app gets text and picture at once, the others when the player has chosen', async () => {
  await shareToApp('com.whatsapp', { ...texts, picture, pictureName: 'win' });
  const handed = { ...texts, url: picture, filename: 'win', useInternalStorage: true };
  expect(sharing.shareSingle).toHaveBeenCalledWith({ ...handed, social: 'whatsapp' });
  await openShareSheet(texts);
  expect(sharing.open).toHaveBeenCalledWith({ ...texts, failOnCancel: false });
});

test.each([
  [200, 'file:///cache/shared.webp'],
  [404, undefined],
])('a picture of the web goes along as a file when it comes with %d', async (status, url) => {
  jest.mocked(fetchFile).mockResolvedValueOnce(status);
  await openShareSheet({ ...texts, picture: 'https://x/share.webp?ts=1' });
  expect(jest.mocked(sharing.open).mock.lastCall?.[0].url).toBe(url);
});
