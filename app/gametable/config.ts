import type { APP_CONFIG } from '@app/config/appConfig';
import { appSetting } from '@app/store/appSettings';

type TableSettings = typeof APP_CONFIG.common.gameTable;

/** Returns a table setting from the downloaded settings file, or its built-in default. */
export function getTableSetting<Key extends keyof TableSettings>(key: Key): TableSettings[Key] {
  return appSetting(({ common }) => common.gameTable)[key];
}
