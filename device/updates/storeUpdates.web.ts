/*
 * Plays the part of a phone's app store in the browser, with the newest version fetched from
 * `/store/newest`. An update check asks the player, then runs a timed download that reports each
 * step as a numeric code on the event channel. An immediate update goes on to install itself and
 * restart the app, while other types stop after the download until `installUpdate` is called. The
 * latest code is kept in memory and the downloaded version in `pageStore`.
 */
import { expo } from '../../app.json';
import { openAlert } from '../dialogs/overlays';
import { markInstalled } from '../links/simulatedApps';
import { restartApp } from '../phone/restart';
import { pageStore } from '../store/pageStore';
import { createEventChannel } from '../tools/eventChannel';
import { IN_APP_UPDATE_EVENTS, type StoreEvent, type StoreUpdates } from './storeUpdateTypes';

const STATE = { pending: 1, downloading: 2, installed: 4, failed: 5, canceled: 6, downloaded: 11 };
const IMMEDIATE = 1;
/** Storage key of the version that is downloaded but not installed. It survives a reload. */
const DOWNLOADED_KEY = 'downloadedUpdate';

/** Newest version of this app in the local backend's store. */
interface StorePage {
  version: string;
  isFlexibleUpdateAllowed: boolean;
  isImmediateUpdateAllowed: boolean;
  duration: number;
  fails: boolean;
}

const events = createEventChannel<Record<StoreEvent, number>>();
/**
 * Last install state sent, or 0 before the first one. A page reload sets it back to 0.
 */
let state = 0;

function emitEvent(event: StoreEvent, code: number): void {
  if (event === IN_APP_UPDATE_EVENTS.INSTALL_STATE) {
    state = code;
  }
  events.emit(event, code);
}

async function storePage(): Promise<StorePage> {
  const response = await fetch('/store/newest');
  if (!response.ok) {
    throw new Error(`Request to the store failed with status ${response.status}`);
  }
  const page: StorePage = await response.json();
  const isDownloaded = pageStore.get(DOWNLOADED_KEY) === page.version;
  // A version that is already downloaded isn't offered as a flexible update again. With 1.2.0
  // stored, the offer returns once the store has 1.3.0.
  return { ...page, isFlexibleUpdateAllowed: page.isFlexibleUpdateAllowed && !isDownloaded };
}

const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));

async function download({ version, duration, fails }: StorePage): Promise<boolean> {
  emitEvent(IN_APP_UPDATE_EVENTS.INSTALL_STATE, STATE.pending);
  // With a duration of 4000, `downloading` comes after 1000 ms and the result after 5000 ms.
  await wait(duration / 4);
  emitEvent(IN_APP_UPDATE_EVENTS.INSTALL_STATE, STATE.downloading);
  await wait(duration);
  pageStore.set(DOWNLOADED_KEY, fails ? '' : version);
  emitEvent(IN_APP_UPDATE_EVENTS.INSTALL_STATE, fails ? STATE.failed : STATE.downloaded);
  return !fails;
}

/** Asks the player for permission, as the phone's store does. */
function ask(version: string): Promise<boolean> {
  return new Promise((answer) =>
    openAlert({
      title: `Update ${expo.name}?`,
      message: `The app store has version ${version}.`,
      buttons: [
        { text: 'No thanks', onPress: () => answer(false) },
        { text: 'Go ahead', onPress: () => answer(true) },
      ],
      // A promise keeps its first answer, so a dismissal after a button press changes nothing.
      onDismiss: () => answer(false),
    }),
  );
}

async function update(page: StorePage, type: number): Promise<void> {
  if (!(await ask(page.version))) {
    emitEvent(IN_APP_UPDATE_EVENTS.INSTALL_STATE, STATE.canceled);
  } else if ((await download(page)) && type === IMMEDIATE) {
    await storeUpdates.installUpdate();
  }
}

/** Simulates the phone's app store, with versions from the local backend. */
export const storeUpdates: StoreUpdates = {
  checkNeedsUpdate: storePage,
  async checkUpdate(type) {
    // Not awaited: the caller continues once the store has replied, and learns the player's choice
    // through events.
    void update(await storePage(), type);
  },
  async installUpdate() {
    const { version } = await storePage();
    emitEvent(IN_APP_UPDATE_EVENTS.INSTALL_STATE, STATE.installed);
    markInstalled(expo.android.package, version);
    restartApp();
  },
  async isUpdateDownloaded() {
    const { version } = await storePage();
    // After a reload `state` is 0, so the stored version decides between 11 and 0.
    return state || (pageStore.get(DOWNLOADED_KEY) === version ? STATE.downloaded : state);
  },
  on(event, listener) {
    return events.on(event, listener);
  },
};
