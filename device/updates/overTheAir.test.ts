/*
 * Follows a downloaded release from trial to `confirmStart`, and checks where uncaught errors go
 * in each phase.
 */
import { crashReports } from '../services/crashReports';
import { overTheAir } from './overTheAir';

// A label without an embedded launch makes `runningRelease` return a release, which `isOnTrial`
// needs.
jest.mock('expo-updates', () => ({
  isEmbeddedLaunch: false,
  manifest: { metadata: { label: 'v64' } },
}));

test('errors are fatal until confirmStart is called; after that they are only reported', async () => {
  const endApp = jest.fn();
  ErrorUtils.setGlobalHandler((_, isFatal) => isFatal && endApp());
  const report = jest.spyOn(crashReports, 'captureException').mockReturnValue();
  expect(overTheAir.isOnTrial()).toBe(true);
  ErrorUtils.getGlobalHandler()(new Error('early'), true);
  expect(endApp).toHaveBeenCalledTimes(1);

  await overTheAir.confirmStart();
  expect(overTheAir.isOnTrial()).toBe(false);
  const late = new Error('late');
  ErrorUtils.getGlobalHandler()(late, true);
  expect(report.mock.calls).toEqual([[late, expect.anything()]]);
  // Still 1, because the late error no longer reaches the handler set above.
  expect(endApp).toHaveBeenCalledTimes(1);
});
