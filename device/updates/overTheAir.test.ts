import { crashReports } from '../services/crashReports';
import { overTheAir } from './overTheAir';

jest.mock('expo-updates', () => ({
  isEmbeddedLaunch: false,
  manifest: { metadata: { label: 'v64' } },
}));

test('errors reach the system until the start is confirmed; then they are reported, and the app goes on', async () => {
  const end = jest.fn();
  ErrorUtils.setGlobalHandler((_, isFatal) => isFatal && end());
  const report = jest.spyOn(crashReports, 'captureException').mockReturnValue();
  expect(overTheAir.isOnTrial()).toBe(true);
  ErrorUtils.getGlobalHandler()(new Error('early'), true);
  expect(end).toHaveBeenCalledTimes(1);

  await overTheAir.confirmStart();
  expect(overTheAir.isOnTrial()).toBe(false);
  const late = new Error('late');
  ErrorUtils.getGlobalHandler()(late, true);
  expect(report.mock.calls).toEqual([[late, expect.anything()]]);
  expect(end).toHaveBeenCalledTimes(1);
});
