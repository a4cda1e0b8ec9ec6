/*
 * Checks that each outcome of a download calls exactly one of the three result callbacks.
 */
import { download } from '@device/files/downloads';
import { downloadFile } from './downloadFile';

jest.mock('@device/files/downloads', () => ({
  isDownloaded: async () => false,
  download: jest.fn(),
}));

test.each([
  [200, 'saved'],
  [404, 'missing'],
  [500, 'failed'],
  [undefined, 'failed'],
])('after the HTTP status %s, only the callback for "%s" is called', async (status, expected) => {
  // In the row with `undefined`, `??` picks the rejected promise, so `download` fails without any
  // status.
  jest
    .mocked(download)
    .mockImplementation(async () => status ?? Promise.reject(new Error('No connection')));
  // A list also reveals a second, unwanted callback.
  const called: string[] = [];
  await downloadFile({
    fileName: 'invoice',
    url: 'https://server.example/invoice',
    successCallBack: () => called.push('saved'),
    fileNotFoundCallBack: () => called.push('missing'),
    errorCallBack: () => called.push('failed'),
  });
  expect(called).toEqual([expected]);
});
