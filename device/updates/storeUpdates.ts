import SpInAppUpdates, {
  type AndroidInAppUpdateExtras,
  type AndroidNeedsUpdateResponse,
  IAUAvailabilityStatus,
  IAUInstallStatus,
  type StatusUpdateEvent,
} from 'sp-react-native-in-app-updates';
import { IN_APP_UPDATE_EVENTS, type StoreUpdates } from './storeUpdateTypes';

/** Android's result codes of a dialog. */
const [ACCEPTED, CANCELLED] = [-1, 0];

let store: SpInAppUpdates | undefined;
let lastStatus = IAUInstallStatus.UNKNOWN;

/** Creates the module at first use, because only builds for the app store need it. */
function getStore(): SpInAppUpdates {
  if (!store) {
    store = new SpInAppUpdates(false);
    store.addStatusUpdateListener(({ status }) => {
      lastStatus = status;
    });
  }
  return store;
}

/**
 * Asks the store for an update. If the update was already started, no kind is allowed, because the
 * library can't start it again.
 */
async function askStore(): Promise<Partial<AndroidInAppUpdateExtras>> {
  const { other } = (await getStore().checkNeedsUpdate()) as Partial<AndroidNeedsUpdateResponse>;
  const isNew = other?.updateAvailability === IAUAvailabilityStatus.AVAILABLE;
  return {
    ...other,
    isFlexibleUpdateAllowed: isNew && other.isFlexibleUpdateAllowed,
    isImmediateUpdateAllowed: isNew && other.isImmediateUpdateAllowed,
  };
}

/**
 * Returns the status of the update. The library reports it only during a download. For an update from
 * an earlier run of the app, the store knows only that it was started, so it counts as downloaded. If
 * it is still loading, the next status event corrects this.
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
  checkUpdate: (updateType) => getStore().startUpdate({ updateType }),
  async installUpdate() {
    getStore().installUpdate();
  },
  isUpdateDownloaded: findStatus,
  on(event, listener) {
    if (event === IN_APP_UPDATE_EVENTS.INSTALL_STATE) {
      const handleEvent = ({ status }: StatusUpdateEvent) => listener(status);
      getStore().addStatusUpdateListener(handleEvent);
      return () => getStore().removeStatusUpdateListener(handleEvent);
    }
    if (event === IN_APP_UPDATE_EVENTS.RESULT_CODE) {
      // The library sends an install status as a string, although its type says something else.
      const handleEvent = (answer: unknown) =>
        listener(Number(answer) === IAUInstallStatus.CANCELED ? CANCELLED : ACCEPTED);
      getStore().addIntentSelectionListener(handleEvent);
      return () => getStore().removeIntentSelectionListener(handleEvent);
    }
    // The library has no event for installation errors.
    return () => {};
  },
};
