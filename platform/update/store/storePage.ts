import { getPlaystoreLink } from '@platform/core/phone';
import { KivoraPlatform } from '@platform/core/registry';
import type { PlatformState } from '@platform/core/slices';
import { getPlatformState } from '@platform/core/store';
import { IOS_APPSTORE_LINK } from '../constants';
import { openOutside } from '../package/install';

export const updateConfigOf = ({ splashStore }: PlatformState) => splashStore.appUpdateConfig;

/** Opens the app's page in the Android store. */
export function openPlaystore(): void {
  void openOutside(getPlaystoreLink());
}

function getIosAppStoreLink(): string | undefined {
  return IOS_APPSTORE_LINK[KivoraPlatform.getAppType()];
}

export function openAppStore(): void {
  const { iosAppstoreUrl } = updateConfigOf(getPlatformState());
  void openOutside(iosAppstoreUrl || getIosAppStoreLink());
}
