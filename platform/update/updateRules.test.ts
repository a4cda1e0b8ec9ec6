/*
 * Checks the rules that decide whether an update is available, mandatory or blocking. The rules
 * read their settings from the platform's store, so `useUpdateConfig` must run before a check that
 * depends on them.
 */
import { KivoraPlatform } from '@platform/core/registry';
import { createStore } from 'redux';
import {
  checkForMandatoryUpdate,
  hasFewMonthsDiff,
  hasMandatoryUpdate,
  hasOlderCodePush,
  isAppUpdateAvailable,
} from './updateRules';

/**
 * A plain function, not a React hook. Its reducer ignores actions, so the settings stay fixed
 * until the next call.
 */
function useUpdateConfig(appUpdateConfig: object) {
  KivoraPlatform.setStoreInstance(createStore(() => ({ splashStore: { appUpdateConfig } })));
}

test.each([
  ['7.0.240515', '7.0.240601', true],
  ['7.0.240601', '7.0.240601', false],
  ['1.10.0', '1.9.0', true],
  [undefined, '7.0.240601', false],
])('installed version %s can be updated to %s: %s', (installed, latest, expected) => {
  useUpdateConfig({});
  expect(isAppUpdateAvailable(installed, latest)).toBe(expected);
});

// The numbers count, not the text: as strings, 'v9' would come after 'v10'. Without an installed
// release, the target counts as newer.
test.each([
  ['v9', 'v10', true],
  ['v10', 'v9', false],
  ['v10', 'v11', true],
  [undefined, 'v11', true],
])('over-the-air release %s is older than %s: %s', (installed, target, expected) => {
  expect(hasOlderCodePush(installed, target)).toBe(expected);
});

test('an update is mandatory after the age limit, and for an old version only if its release is old, too', () => {
  // The version ends in 240115, 15 January 2024. The limit of 12 is reached on 8 April, 84 days or
  // 12 weeks later; 7 April is day 83.
  jest.useFakeTimers({ now: new Date(2024, 3, 8, 12) });
  expect(hasFewMonthsDiff('1.4.2.240115', 12)).toBe(true);
  jest.setSystemTime(new Date(2024, 3, 7, 12));
  expect(hasFewMonthsDiff('1.4.2.240115', 12)).toBe(false);
  expect(hasFewMonthsDiff('1.4.2.240115')).toBe(false);
  // The app version is one day too old, but release v3 is newer than v2, so the update stays
  // optional.
  useUpdateConfig({
    installedApkVersion: '7.0.240405',
    mandatoryUpdateVersion: '7.0.240406',
    installedCodePushVersion: 'v3',
    mandatoryCodePushVersion: 'v2',
  });
  expect(hasMandatoryUpdate()).toBe(false);
});

test.each([
  { mandatoryUpdateVersion: 'latest' },
  { mandatoryUpdateVersion: {} },
  { appUpdateTimeLimit: null },
  { appUpdateTimeLimit: '12 weeks' },
  { appUpdateTimeLimit: 0 },
  { appUpdateTimeLimit: -1 },
  { appUpdateTimeLimit: 12, installedApkVersion: '7.0.999999' },
  { appUpdateTimeLimit: 12, installedApkVersion: '7.0.beta' },
])('an invalid setting never makes an update mandatory: %j', (fields) => {
  // The row's fields come last, so they can replace the valid installed version too.
  useUpdateConfig({ installedApkVersion: '7.0.240115', ...fields });
  expect(hasMandatoryUpdate()).toBe(false);
});

test.each([
  ['website', undefined, true],
  ['free store', {}, false],
])(
  'a mandatory update blocks only the website build: %s build, free app settings %p',
  (_, freeAppConfig, isLocked) => {
    // Undefined settings stand for the website build, and an object, even an empty one, for the
    // free store build.
    jest.spyOn(KivoraPlatform, 'getFreeAppConfig').mockReturnValue(freeAppConfig as never);
    useUpdateConfig({ installedApkVersion: '7.0.240405', mandatoryUpdateVersion: '7.0.240406' });
    // The update is mandatory in both rows, so only the build explains the different second value.
    expect([hasMandatoryUpdate(), checkForMandatoryUpdate()]).toEqual([true, isLocked]);
  },
);
