import { APP_CONFIG } from '@app/config/appConfig';
import { settingsReader } from '@platform/config/settings';
import { phone } from './phone';

type AppConfig = typeof APP_CONFIG;

const appSettings = settingsReader(APP_CONFIG, () => phone.AppConfig);

/**
 * What the settings file says at the place that `read` names, else what is built in there. Where an
 * empty value means nothing, `read` answers `undefined` for it.
 */
export function appSetting<Value>(read: (config: AppConfig) => Value): NonNullable<Value> {
  return (read(appSettings()) ?? read(APP_CONFIG)) as NonNullable<Value>;
}

type Advertising = AppConfig['freeAppData']['advertisementData'];

/** The same for the free build's advertisements for the paid one. */
export function adSetting<Value>(read: (advertising: Advertising) => Value): NonNullable<Value> {
  return appSetting(({ freeAppData }) => read(freeAppData.advertisementData));
}

/** Timings of the lobby's socket and of the search. */
export function lobbySettings(): AppConfig['common']['gameLobby'] {
  return appSettings().common.gameLobby;
}
