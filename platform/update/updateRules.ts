import { isIos } from '@device/platform';
import { getPlatformState } from '@platform/core/store';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { getFormattedDateTimeInMilliSec } from '@platform/core/utils/dates';

const ONE_WEEK_IN_MILLISEC = 604_800_000;

/**
 * Version names are compared as texts, by character code: "1.10.0" comes before "1.9.0". Those who
 * fill the update file count on it, so this is the one place that compares them.
 */
export function precedes(version?: string, other?: string): boolean {
  return Boolean(version && other) && String(version) < String(other);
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

export function hasOlderCodePushFlexible(): boolean {
  const { installedCodePushVersion, flexibleCodePushVersion } = updateConfig();
  return hasOlderCodePush(installedCodePushVersion, flexibleCodePushVersion);
}

export function hasOlderCodePushMandatory(): boolean {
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

/** Whether the day in the version name is so many weeks away. */
export function hasFewMonthsDiff(version?: string, weeks = Number.POSITIVE_INFINITY): boolean {
  if (!version) {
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

/** Builds from a store leave the update to the store. */
export function checkForMandatoryUpdate(): boolean {
  return !isPaidPlaystoreFlavour() && !isIos() && hasMandatoryUpdate();
}
