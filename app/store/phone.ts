import { mixpanelEvent } from '@app/config/analytics';
import type { AppConfigFile } from '@app/config/appConfig';
import { getNavBarType } from '@device/phone/gameModule';
import { CodePushProvider } from '@platform/update/CodePushProvider';
import { MixpanelEvents } from './events';

/** Data about the phone, for the battle log and for messages to the server. */
interface DeviceRecord {
  deviceType: string;
  deviceID: string;
  /** The manufacturer, not the model. */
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
  /** The server's settings file; undefined until it has been loaded. */
  AppConfig: AppConfigFile | undefined;
  /** Label of the installed over-the-air release. */
  CodePushVersion: string | undefined;
  /**
   * Kind of the phone's navigation bar. Undefined until `fetchUserNavType` is called, which nothing
   * does at the moment.
   */
  UserNavType: string | undefined;
}

/** Data that doesn't depend on the player. A sign-out keeps it. */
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
