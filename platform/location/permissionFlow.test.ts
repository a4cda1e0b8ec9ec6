/*
 * Checks that the permission flow starts its restart timer only once the phone's settings have
 * opened. The device modules are mocked, and fake timers move the time. The first press leads to a
 * final refusal, which changes the button, and the second press opens the settings.
 */
import {
  askLocationPermission,
  isLocationPermitted,
  isLocationSwitchedOn,
} from '@device/location/location';
import { openAppSettings } from '@device/phone/appSettings';
import { restartApp } from '@device/phone/restart';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { createPermissionFlow } from './permissionFlow';

jest.mock('@device/phone/appSettings');
jest.mock('@device/location/location');
jest.mock('@device/phone/restart');
jest.mock('@platform/services/analytics/tracking');
jest.mock('@platform/services/analytics/events');

test('the app restarts only after the phone settings have opened', async () => {
  jest.useFakeTimers();
  jest.mocked(isLocationPermitted).mockResolvedValue(false);
  jest.mocked(isLocationSwitchedOn).mockResolvedValue(true);
  jest
    .mocked(askLocationPermission)
    .mockResolvedValue({ fine: 'never_ask_again', coarse: 'never_ask_again' });
  jest.spyOn(AsyncStorageProvider, 'getSettingsInfoModalShown').mockResolvedValue(false);
  const flow = createPermissionFlow({
    source: 'start',
    restrictedLocation: false,
    permissionModalClosed() {},
  });
  await flow.check();
  flow.press();
  // `press` returns no promise, so advancing by 0 ms lets its pending promises settle.
  await jest.advanceTimersByTimeAsync(0);
  expect(flow.state.get().view).toBe('permissionDeniedPermanently');

  // Keeps the promise's `done` function, so that the test decides when the settings have opened.
  let finishOpening = () => {};
  jest.mocked(openAppSettings).mockReturnValue(
    new Promise((done) => {
      finishOpening = done;
    }),
  );
  flow.press();
  // Ten times the restart delay of 1000 ms, so a timer started by the press itself would have
  // fired.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(restartApp).not.toHaveBeenCalled();
  finishOpening();
  await jest.advanceTimersByTimeAsync(1000);
  expect(restartApp).toHaveBeenCalledTimes(1);
});
