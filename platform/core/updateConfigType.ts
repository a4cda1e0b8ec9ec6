import { isIos } from '@device/phone/platform';
import type { UpdateConfigType } from './configurationRecords';
import { isFreeApp, isPaidPlaystoreFlavour } from './utils/build';

/** Records of the update configuration, by kind of build. */
export const CONFIG_TYPE = {
  WEB: 'webSiteAppData',
  PLAYSTORE: 'playstoreData',
  FREEAPP: 'freeAppData',
  IOSAPP: 'iosAppData',
} as const;

/** Which record of the update configuration is for this build. */
export function getUpdateConfigType(): UpdateConfigType {
  if (isFreeApp()) {
    return CONFIG_TYPE.FREEAPP;
  }
  if (isPaidPlaystoreFlavour()) {
    return CONFIG_TYPE.PLAYSTORE;
  }
  return isIos() ? CONFIG_TYPE.IOSAPP : CONFIG_TYPE.WEB;
}
