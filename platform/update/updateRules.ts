import { getDeviceInfo } from '@device/phone/deviceInfo';
import { isIos } from '@device/phone/platform';
import { getPlatformState } from '@platform/core/store';
import { isFreeApp, isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { getFormattedDateTimeInMilliSec } from '@platform/core/utils/dates';

const ONE_WEEK_IN_MILLISEC = 604_800_000;

const VERSION = /^\d+(\.\d+)*$/;

/**
 * Version names are compared as texts, by character code: "1.10.0" comes before "1.9.0". Those who
 * fill the update file count on it, so this is the one place that compares them. A name that is no
 * version asks nobody to update.
 */
function precedes(version?: string, other?: string): boolean {
  const [installed, wanted] = [String(version), String(other)];
  return VERSION.test(installed) && VERSION.test(wanted) && installed < wanted;
}

/** Labels of over-the-air packages; a longer one is newer, and a missing one holds nothing up. */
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
  return precedes(installed, latest) && hasOlderCodePushFlexible();
}

export {
  isAppUpdateAvailable as checkUpdateAvailable,
  isAppUpdateAvailable as isFlexibleUpdateAvailable,
};

export function isMandatoryUpdate(installed?: string, mandatory?: string): boolean {
  return precedes(installed, mandatory) && hasOlderCodePushMandatory();
}

/** The version name ends in a day; any other digits there are not one. */
const BUILD_DATE = /(^|\.)\d\d(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])$/;

/** Whether the day in the version name is so many weeks away. */
export function hasFewMonthsDiff(version = '', weeks?: number): boolean {
  if (!BUILD_DATE.test(version) || typeof weeks !== 'number') {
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

/** The website's build downloads and installs its updates itself; the others leave it to a store. */
export function isStoreBuild(): boolean {
  return isPaidPlaystoreFlavour() || isFreeApp();
}

export function isWebsiteBuild(): boolean {
  return !isStoreBuild() && !isIos();
}

export function checkForMandatoryUpdate(): boolean {
  return isWebsiteBuild() && hasMandatoryUpdate();
}

/** For stores that number their versions. */
export function versionCodeCheckForUpdate(code: number | string, latest: number | string): boolean {
  return Number(code) <= Number(latest);
}

export function checkIsFlexibleUpdate(version: number | string): boolean {
  return versionCodeCheckForUpdate(getDeviceInfo().buildNumber, version);
}
