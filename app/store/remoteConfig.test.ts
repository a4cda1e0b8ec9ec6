import { get } from '@platform/core/http';
import { platformShell } from '@platform/shell/area';
import { initAppRemoteConfig } from './remoteConfig';
import { rootStore, startWorkers } from './rootStore';

jest.mock('@platform/core/http');

test('dialogs have their texts before the configuration service has replied', async () => {
  jest.mocked(get).mockReturnValue(new Promise(() => {}));
  startWorkers(platformShell.workers ?? []);
  void initAppRemoteConfig(() => {});
  await new Promise(setImmediate);
  // A fixed timeout: a wrong one in the stored configuration would prevent its own correction.
  expect(jest.mocked(get).mock.calls).toMatchObject([[{ timer: 65_000 }]]);
  expect(rootStore.getState().splashStore.kycModalInfo?.gameButton).toBe('Verify KYC');
});
