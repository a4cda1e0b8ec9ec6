/**
 * Decides whether this version of the app may or must be updated. The versions to compare with come
 * from the update file (see `updateFile.ts`).
 *
 * A version must be updated if one of these is true:
 * - It is older than the mandatory version in two ways: the version name of the installed app
 *   package, and the label of the running over-the-air release. So a newer release can replace the
 *   update of the package. If a label is missing, only the version name counts.
 * - The date at the end of its version name is too many weeks ago. The release doesn't matter here.
 *   This rule applies only to the website build.
 *
 * The first rule also applies to optional updates, with other versions from the file.
 *
 * The way to the update depends on the build:
 * - The website build downloads the new app package itself and opens the phone's installer.
 * - The store build is updated by the store.
 * - The iOS build opens its page in the App Store.
 */

import { getDeviceInfo } from '@device/phone/deviceInfo';
import { isIos } from '@device/phone/platform';
import { getPlatformState } from '@platform/core/store';
import { isFreeApp, isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { getFormattedDateTimeInMilliSec } from '@platform/core/utils/dates';

const ONE_WEEK_IN_MILLISEC = 604_800_000;

const VERSION = /^\d+(\.\d+)*$/;

/**
 * Returns whether the first version is older. Versions are compared as texts, character by
 * character, so "1.10.0" is older than "1.9.0". The update file is written for this comparison, so
 * don't compare versions in any other way. If one of them isn't a version, the result is false, and
 * no update is due.
 */
function isOlder(version?: string, other?: string): boolean {
  const [installed, target] = [String(version), String(other)];
  return VERSION.test(installed) && VERSION.test(target) && installed < target;
}

/**
 * Returns whether the installed over-the-air release is older than the target. Labels look like
 * "v64", so a longer label is newer. A missing label counts as older, so that only the version of
 * the app package decides.
 */
export function hasOlderCodePush(installed?: string, target?: string): boolean {
  if (!installed || !target) {
    return true;
  }
  return installed.length === target.length ? installed < target : installed.length < target.length;
}

function updateConfig() {
  return getPlatformState().splashStore.appUpdateConfig;
}

function hasOlderCodePushFlexible(): boolean {
  const { installedCodePushVersion, flexibleCodePushVersion } = updateConfig();
  return hasOlderCodePush(installedCodePushVersion, flexibleCodePushVersion);
}

function hasOlderCodePushMandatory(): boolean {
  const { installedCodePushVersion, mandatoryCodePushVersion } = updateConfig();
  return hasOlderCodePush(installedCodePushVersion, mandatoryCodePushVersion);
}

export function isAppUpdateAvailable(installed?: string, latest?: string): boolean {
  return isOlder(installed, latest) && hasOlderCodePushFlexible();
}

export {
  isAppUpdateAvailable as checkUpdateAvailable,
  isAppUpdateAvailable as isFlexibleUpdateAvailable,
};

export function isMandatoryUpdate(installed?: string, mandatory?: string): boolean {
  return isOlder(installed, mandatory) && hasOlderCodePushMandatory();
}

/** Matches a version name that ends in a date (YYMMDD). */
const BUILD_DATE = /(^|\.)\d\d(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])$/;

/**
 * Returns whether the date in the version name is at least `weeks` weeks away from today. If
 * `weeks` isn't a positive number, there is no limit, and the result is false.
 */
export function hasFewMonthsDiff(version = '', weeks?: number): boolean {
  if (!BUILD_DATE.test(version) || typeof weeks !== 'number' || weeks <= 0) {
    return false;
  }
  const distance = Math.abs(Date.now() - getFormattedDateTimeInMilliSec(version));
  return distance / ONE_WEEK_IN_MILLISEC >= weeks;
}

export function hasMandatoryUpdate(): boolean {
  const { installedApkVersion, appUpdateTimeLimit, mandatoryUpdateVersion } = updateConfig();
  return (
    hasFewMonthsDiff(installedApkVersion, appUpdateTimeLimit) ||
    isMandatoryUpdate(installedApkVersion, mandatoryUpdateVersion)
  );
}

export function hasAnyUpdateAvailable(installed?: string, latest?: string): boolean {
  return hasMandatoryUpdate() || isAppUpdateAvailable(installed, latest);
}

/**
 * Returns whether Android's store updates this build. Doesn't check the platform, because the free
 * app exists only for Android.
 */
export function isStoreBuild(): boolean {
  return isPaidPlaystoreFlavour() || isFreeApp();
}

export function isWebsiteBuild(): boolean {
  return !isStoreBuild() && !isIos();
}

export function checkForMandatoryUpdate(): boolean {
  return isWebsiteBuild() && hasMandatoryUpdate();
}

/** Returns whether the build number `code` is lower than `latest`, or equal. */
export function versionCodeCheckForUpdate(code: number | string, latest: number | string): boolean {
  return Number(code) <= Number(latest);
}

export function checkIsFlexibleUpdate(version: number | string): boolean {
  return versionCodeCheckForUpdate(getDeviceInfo().buildNumber, version);
}
