import { APP_CONFIG } from '@app/config/appConfig';
import { BUILD_ENV } from '@app/config/environment';
import { raraAppConfigDefaults } from '@app/config/raraAppConfig';
import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';
import { rootStore } from '@app/store/rootStore';

const builtIn = APP_CONFIG.common.gameTable;

/** A setting of the table: from the settings file, else as built in. */
export function getTableSetting<Key extends keyof typeof builtIn>(key: Key): (typeof builtIn)[Key] {
  const fromFile = gameLobbyVariables.AppConfig?.common?.gameTable?.[key];
  return (fromFile ?? builtIn[key]) as (typeof builtIn)[Key];
}

export function getEmojiFtuxConfig() {
  return (
    gameLobbyVariables.RemoteConfig?.emojis?.ftuxConfig ?? raraAppConfigDefaults.emojis.ftuxConfig
  );
}

/** Whether players of the current battle may send each other emojis. */
export function isEmojiEnabledForTemplate(): boolean {
  if (BUILD_ENV === 'TEST') {
    return true;
  }
  const emojis = gameLobbyVariables.RemoteConfig?.emojis;
  if (!(emojis?.emojisEnabled ?? raraAppConfigDefaults.emojis.emojisEnabled)) {
    return false;
  }
  const { battleTemplate } = rootStore.getState().gameSearch.gameState;
  return emojis?.enableAcrossAllTemplates === true || battleTemplate?.emojisEnabled === true;
}
