import { isIos } from '@device/phone/platform';
import type { UpdateConfigType } from './configurationRecords';
import { isFreeApp, isPaidPlaystoreFlavour } from './utils/build';

/** Names of the settings in the update file, by kind of build. */
export const CONFIG_TYPE = {
  WEB: 'webSiteAppData',
  PLAYSTORE: 'playstoreData',
  FREEAPP: 'freeAppData',
  IOSAPP: 'iosAppData',
} as const;

/** Returns the name of the settings for this build in the update file. */
export function getUpdateConfigType(): UpdateConfigType {
  if (isFreeApp()) {
    return CONFIG_TYPE.FREEAPP;
  }
  if (isPaidPlaystoreFlavour()) {
    return CONFIG_TYPE.PLAYSTORE;
  }
  return isIos() ? CONFIG_TYPE.IOSAPP : CONFIG_TYPE.WEB;
}
