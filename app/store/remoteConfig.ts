import type { RaraAppConfig } from '@app/config/raraAppConfig';
import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { getRemoteDefaults } from '@app/config/remoteDefaults';
import { initializeConfigQuorvan } from '@platform/config/ConfigQuorvan';
import { getConfig } from '@platform/config/remoteConfig';
import { getAppContentJSON, getConfigAction } from '@platform/core/actions/splash';
import { dispatchAction, sendAction } from '@platform/core/store';
import { LOBBY_ACTIONS } from './actions';
import { gameLobbyVariables } from './gameLobbyVariables';

const FETCH_INTERVAL = 3_600_000;

/**
 * Asks for the remote values once per run of the app and publishes what there is afterwards, also
 * when nothing arrived. `setPlatformConfig` registers the app anew, now with the server's settings.
 */
export async function initAppRemoteConfig(setPlatformConfig: () => void): Promise<void> {
  try {
    await initializeConfigQuorvan(getRemoteDefaults(), FETCH_INTERVAL);
  } catch {
    // The values that are there by now stay in force.
  }
  dispatchAction(getConfigAction());
  dispatchAction(getAppContentJSON());
  gameLobbyVariables.RemoteConfig = getConfig<RaraAppConfig>(remoteConfigTypes.RARA_APP_CONFIG);
  setPlatformConfig();
  sendAction(LOBBY_ACTIONS.APP_CONFIG_INITIALIZED);
}
