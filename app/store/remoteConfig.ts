import { getRemoteDefaults } from '@app/config/remoteDefaults';
import { initializeConfigQuorvan, setLaterDefaults } from '@platform/config/ConfigQuorvan';
import { getAppContentJSON, getConfigAction } from '@platform/core/actions/splash';
import { dispatchAction, sendAction } from '@platform/core/store';
import { LOBBY_ACTIONS } from './actions';

const FETCH_INTERVAL_MS = 3_600_000;

/** Updates the settings and texts of the platform's screens from the current configuration. */
function publish(): void {
  dispatchAction(getConfigAction());
  dispatchAction(getAppContentJSON());
}

/**
 * Loads the remote configuration when the app starts. The copy stored on the phone is applied first, so
 * that dialogs have their texts even if the server is slow. Once the server has replied or failed, the
 * configuration is applied again. After a failure, this happens once more when a later request succeeds.
 * `setPlatformConfig` applies the configuration to the platform.
 */
export async function initAppRemoteConfig(setPlatformConfig: () => void): Promise<void> {
  const apply = () => {
    publish();
    setPlatformConfig();
  };
  setLaterDefaults(async () => (await import('@app/config/laterDefaults')).laterDefaults);
  try {
    await initializeConfigQuorvan(getRemoteDefaults(), FETCH_INTERVAL_MS, false, apply);
  } catch {
    // The stored copy and the built-in values remain in use.
  }
  apply();
  sendAction(LOBBY_ACTIONS.APP_CONFIG_INITIALIZED);
}
