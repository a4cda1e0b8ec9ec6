import SpInAppUpdates, {
  IAUInstallStatus,
  type StatusUpdateEvent,
} from 'sp-react-native-in-app-updates';
import { IN_APP_UPDATE_EVENTS, type StoreUpdates } from './storeUpdateTypes';

/** What Android says of how a dialog ended. */
const [YES, NO] = [-1, 0];

let store: SpInAppUpdates | undefined;
let lastStatus = 0;

/** Made when first asked for: only builds from the store have it. */
function theStore(): SpInAppUpdates {
  if (!store) {
    store = new SpInAppUpdates(false);
    store.addStatusUpdateListener(({ status }) => {
      lastStatus = status;
    });
  }
  return store;
}

export const storeUpdates: StoreUpdates = {
  async checkNeedsUpdate() {
    const answer = await theStore().checkNeedsUpdate();
    return 'other' in answer ? { ...(answer.other as object) } : {};
  },
  checkUpdate: (updateType) => theStore().startUpdate({ updateType }),
  async installUpdate() {
    theStore().installUpdate();
  },
  isUpdateDownloaded: async () => lastStatus,
  on(event, listener) {
    if (event === IN_APP_UPDATE_EVENTS.INSTALL_STATE) {
      const pass = ({ status }: StatusUpdateEvent) => listener(status);
      theStore().addStatusUpdateListener(pass);
      return () => theStore().removeStatusUpdateListener(pass);
    }
    if (event === IN_APP_UPDATE_EVENTS.RESULT_CODE) {
      // The library turns that into an install status, and that into a text, whatever its type says.
      const pass = (answer: unknown) =>
        listener(Number(answer) === IAUInstallStatus.CANCELED ? NO : YES);
      theStore().addIntentSelectionListener(pass);
      return () => theStore().removeIntentSelectionListener(pass);
    }
    // It tells no reason for a failure.
    return () => {};
  },
};
