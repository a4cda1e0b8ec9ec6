import { isIos } from '@device/platform';
import type { UpdateConfigType } from './configurationRecords';
import { isFreeApp, isPaidPlaystoreFlavour } from './utils/build';

/** Which record of the update configuration is for this build. */
export function getUpdateConfigType(): UpdateConfigType {
  if (isFreeApp()) {
    return 'freeAppData';
  }
  if (isPaidPlaystoreFlavour()) {
    return 'playstoreData';
  }
  return isIos() ? 'iosAppData' : 'webSiteAppData';
}
