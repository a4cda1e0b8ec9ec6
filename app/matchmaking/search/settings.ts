import { APP_CONFIG } from '@app/config/appConfig';
import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';

type LobbySettings = typeof APP_CONFIG.common.gameLobby;

/** Timings of the search; the file that the server keeps replaces them one by one. */
export function lobbySettings(): LobbySettings {
  const settings = { ...APP_CONFIG.common.gameLobby };
  const sent = gameLobbyVariables.AppConfig?.common?.gameLobby ?? {};
  for (const key of Object.keys(settings) as (keyof LobbySettings)[]) {
    settings[key] = sent[key] ?? settings[key];
  }
  return settings;
}
