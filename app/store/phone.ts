import { mixpanelEvent } from '@app/config/analytics';
import type { AppConfigFile } from '@app/config/appConfig';
import { getNavBarType } from '@device/phone/gameModule';
import { CodePushProvider } from '@platform/update/CodePushProvider';
import { MixpanelEvents } from './events';

/** Facts of the phone for the battle log and the table's views. */
interface DeviceRecord {
  deviceType: string;
  deviceID: string;
  /** The manufacturer. */
  deviceModel: string;
  deviceVersion: string;
  appVersion: string;
  isFreeApp: boolean;
  deviceName: string;
  applicationName: string;
  /** Android's API level. */
  deviceSdk: number;
  bundleId: string;
}

interface Phone {
  DeviceInfo: DeviceRecord;
  /** The file with the app's timings, once it is there. */
  AppConfig: AppConfigFile | undefined;
  /** Label of the installed over-the-air update. */
  CodePushVersion: string | undefined;
  /** Kind of navigation bar, once the phone has been asked for it. */
  UserNavType: string | undefined;
}

/** The same whoever plays, for as long as the app runs. */
export const phone: Phone = {
  DeviceInfo: {
    deviceType: '',
    deviceID: '',
    deviceModel: '',
    deviceVersion: '',
    appVersion: '',
    isFreeApp: false,
    deviceName: '',
    applicationName: '',
    deviceSdk: 0,
    bundleId: '',
  },
  AppConfig: undefined,
  CodePushVersion: undefined,
  UserNavType: undefined,
};

export async function fetchUserNavType(): Promise<void> {
  phone.UserNavType = await getNavBarType();
}

export async function setCodePushVersion(): Promise<void> {
  const update = await CodePushProvider.getCurrentUpdateMetaData();
  if (update) {
    phone.CodePushVersion = update.label;
    mixpanelEvent(MixpanelEvents.CODE_PUSH_VERSION_SET, { version: update.label });
  }
}
