import { APP_CONFIG } from '@app/config/appConfig';
import { settingsReader } from '@platform/config/settings';
import { phone } from './phone';

type AppConfig = typeof APP_CONFIG;

const appSettings = settingsReader(APP_CONFIG, () => phone.AppConfig);

/**
 * Returns the value that `read` selects from the server's settings file, or from the built-in
 * settings if the file has none. To reject an empty value of the file, `read` returns `undefined`
 * for it.
 */
export function appSetting<Value>(read: (config: AppConfig) => Value): NonNullable<Value> {
  return (read(appSettings()) ?? read(APP_CONFIG)) as NonNullable<Value>;
}

type Advertising = AppConfig['freeAppData']['advertisementData'];

/** Like `appSetting`, for the advertisements for the paid app in the free build. */
export function adSetting<Value>(read: (advertising: Advertising) => Value): NonNullable<Value> {
  return appSetting(({ freeAppData }) => read(freeAppData.advertisementData));
}

/** Timeouts and intervals of the lobby socket and of the search. */
export function lobbySettings(): AppConfig['common']['gameLobby'] {
  return appSettings().common.gameLobby;
}
