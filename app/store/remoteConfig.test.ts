import { get } from '@platform/core/http';
import { platformShell } from '@platform/shell/area';
import { initAppRemoteConfig } from './remoteConfig';
import { rootStore, startWorkers } from './rootStore';

jest.mock('@platform/core/http');

test('dialogs have their texts before the configuration service has answered', async () => {
  jest.mocked(get).mockReturnValue(new Promise(() => {}));
  startWorkers(platformShell.workers ?? []);
  void initAppRemoteConfig(() => {});
  await new Promise(setImmediate);
  // With a time limit of its own: a wrong one among the copies would keep its correction out.
  expect(jest.mocked(get).mock.calls).toMatchObject([[{ timer: 65_000 }]]);
  expect(rootStore.getState().splashStore.kycModalInfo?.gameButton).toBe('Verify KYC');
});
