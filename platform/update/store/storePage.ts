/*
 * Finds the app's store page and opens it through `openUrlIfSupported`. The two openers return at
 * once and don't report the outcome.
 */
import { getPlaystoreLink } from '@platform/core/phone';
import { KivoraPlatform } from '@platform/core/registry';
import type { PlatformState } from '@platform/core/slices';
import { getPlatformState } from '@platform/core/store';
import { IOS_APPSTORE_LINK } from '../constants';
import { openUrlIfSupported } from '../package/install';

/**
 * Serves both as a selector for `useSelector` and for direct reads of the state.
 */
export const updateConfigOf = ({ splashStore }: PlatformState) => splashStore.appUpdateConfig;

/** Opens the app's page in the Android store. */
export function openPlaystore(): void {
  void openUrlIfSupported(getPlaystoreLink());
}

function getIosAppStoreLink(): string | undefined {
  return IOS_APPSTORE_LINK[KivoraPlatform.getAppType()];
}

export function openAppStore(): void {
  const { iosAppstoreUrl } = updateConfigOf(getPlatformState());
  // A configured address wins. An empty or missing one gives way to the link for this app type.
  void openUrlIfSupported(iosAppstoreUrl || getIosAppStoreLink());
}
