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
])('a download that ends with %s says so', async (status, expected) => {
  jest
    .mocked(download)
    .mockImplementation(async () => status ?? Promise.reject(new Error('No connection')));
  const told: string[] = [];
  await downloadFile({
    fileName: 'invoice',
    url: 'https://server.example/invoice',
    successCallBack: () => told.push('saved'),
    fileNotFoundCallBack: () => told.push('missing'),
    errorCallBack: () => told.push('failed'),
  });
  expect(told).toEqual([expected]);
});
