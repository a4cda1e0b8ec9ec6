import { getRemoteDefaults } from '@app/config/remoteDefaults';
import { initializeConfigQuorvan, setLaterDefaults } from '@platform/config/ConfigQuorvan';
import { getAppContentJSON, getConfigAction } from '@platform/core/actions/splash';
import { dispatchAction, sendAction } from '@platform/core/store';
import { LOBBY_ACTIONS } from './actions';

const FETCH_INTERVAL = 3_600_000;

/** Gives the platform's screens their settings and texts as they are known now. */
function publish(): void {
  dispatchAction(getConfigAction());
  dispatchAction(getAppContentJSON());
}

/**
 * Asks for the remote values once per run of the app. What the phone knows is published at once, so
 * that no dialog is without words while the service is slow, and again when that has answered or
 * failed. `setPlatformConfig` then registers the app anew, with the server's settings.
 */
export async function initAppRemoteConfig(setPlatformConfig: () => void): Promise<void> {
  setLaterDefaults(async () => (await import('@app/config/laterDefaults')).laterDefaults);
  try {
    await initializeConfigQuorvan(getRemoteDefaults(), FETCH_INTERVAL, false, publish);
  } catch {
    // The values that are there by now stay in force.
  }
  publish();
  setPlatformConfig();
  sendAction(LOBBY_ACTIONS.APP_CONFIG_INITIALIZED);
}
