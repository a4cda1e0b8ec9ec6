import { APP_CONFIG, type AppConfigFile } from '@app/config/appConfig';
import { gameLobbyVariables } from './gameLobbyVariables';

/** What the settings file says at the place that `read` names, else what is built in there. */
export function appSetting<Value>(read: (config: AppConfigFile) => Value): NonNullable<Value> {
  return (read(gameLobbyVariables.AppConfig ?? {}) ?? read(APP_CONFIG)) as NonNullable<Value>;
}

type Advertising = NonNullable<NonNullable<AppConfigFile['freeAppData']>['advertisementData']>;

/** The same for the free build's advertisements for the paid one. */
export function adSetting<Value>(read: (advertising: Advertising) => Value): NonNullable<Value> {
  return appSetting(({ freeAppData }) => read(freeAppData?.advertisementData ?? {}));
}

type LobbySettings = typeof APP_CONFIG.common.gameLobby;

/** Timings of the lobby's socket and of the search; the file replaces them one by one. */
export function lobbySettings(): LobbySettings {
  const settings = { ...APP_CONFIG.common.gameLobby };
  const sent = gameLobbyVariables.AppConfig?.common?.gameLobby ?? {};
  for (const key of Object.keys(settings) as (keyof LobbySettings)[]) {
    settings[key] = sent[key] ?? settings[key];
  }
  return settings;
}
