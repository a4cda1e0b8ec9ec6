import { isPackageInstalled } from '@device/links/installedApps';
import { canOpenLink } from '@device/links/links';
import { isIos } from '@device/phone/platform';

export const AppName = { Whatsapp: 'WHATSAPP' } as const;
type AppName = (typeof AppName)[keyof typeof AppName];

const PACKAGE_NAMES: Record<AppName, string> = { WHATSAPP: 'com.whatsapp' };
const DEEPLINK_NAME: Record<AppName, string> = { WHATSAPP: 'whatsapp://' };

/** Returns whether another app is installed on this phone, or false if the system can't tell. */
export async function isAppInstalled(app: AppName): Promise<boolean> {
  try {
    return await (isIos()
      ? canOpenLink(DEEPLINK_NAME[app])
      : isPackageInstalled(PACKAGE_NAMES[app]));
  } catch {
    return false;
  }
}
