import SpInAppUpdates, {
  type AndroidInAppUpdateExtras,
  type AndroidNeedsUpdateResponse,
  IAUAvailabilityStatus,
  IAUInstallStatus,
  type StatusUpdateEvent,
} from 'sp-react-native-in-app-updates';
import { IN_APP_UPDATE_EVENTS, type StoreUpdates } from './storeUpdateTypes';

/** What Android says of how a dialog ended. */
const [YES, NO] = [-1, 0];

let store: SpInAppUpdates | undefined;
let lastStatus = IAUInstallStatus.UNKNOWN;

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

/** What was begun before, and may have been downloaded, the library doesn't begin again. */
async function askStore(): Promise<Partial<AndroidInAppUpdateExtras>> {
  const { other } = (await theStore().checkNeedsUpdate()) as Partial<AndroidNeedsUpdateResponse>;
  const isNew = other?.updateAvailability === IAUAvailabilityStatus.AVAILABLE;
  return {
    ...other,
    isFlexibleUpdateAllowed: isNew && other.isFlexibleUpdateAllowed,
    isImmediateUpdateAllowed: isNew && other.isImmediateUpdateAllowed,
  };
}

/**
 * The library tells of a download only while it goes on. Of one from an earlier run, the store still
 * knows that it was begun; should it go on after all, the next status says so.
 */
async function findStatus(): Promise<number> {
  if (lastStatus !== IAUInstallStatus.UNKNOWN) {
    return lastStatus;
  }
  const { updateAvailability } = await askStore();
  return updateAvailability === IAUAvailabilityStatus.DEVELOPER_TRIGGERED
    ? IAUInstallStatus.DOWNLOADED
    : lastStatus;
}

export const storeUpdates: StoreUpdates = {
  checkNeedsUpdate: askStore,
  checkUpdate: (updateType) => theStore().startUpdate({ updateType }),
  async installUpdate() {
    theStore().installUpdate();
  },
  isUpdateDownloaded: findStatus,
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
