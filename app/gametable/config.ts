import type { APP_CONFIG } from '@app/config/appConfig';
import { appSetting } from '@app/store/appSettings';

type TableSettings = typeof APP_CONFIG.common.gameTable;

/** A setting of the table: from the settings file, else as built in. */
export function getTableSetting<Key extends keyof TableSettings>(key: Key): TableSettings[Key] {
  return appSetting(({ common }) => common.gameTable)[key];
}
