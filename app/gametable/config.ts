import { APP_CONFIG } from '@app/config/appConfig';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';

const builtIn = APP_CONFIG.common.gameTable;

/** A setting of the table: from the settings file, else as built in. */
export function getTableSetting<Key extends keyof typeof builtIn>(key: Key): (typeof builtIn)[Key] {
  const fromFile = gameLobbyVariables.AppConfig?.common?.gameTable?.[key];
  return (fromFile ?? builtIn[key]) as (typeof builtIn)[Key];
}
