import { sha256 } from 'js-sha256';
import { readWhole } from '../files/readWhole';
import { getDeviceInfo } from '../phone/deviceInfo';
import { restartApp } from '../phone/restart';
import { pageStore } from '../store/pageStore';
import type { OverTheAir, Release } from './overTheAirTypes';

/** Release as the backend describes it. */
interface OfferedRelease extends Omit<Release, 'isPending' | 'failedInstall'> {
  files: { address: string; size: number; sha256: string }[];
}

// The script in `public/index.html` that returns to the last good release uses the same names.
const FAILED_KEY = 'failedReleases';
const STARTED_EVENT = 'appstarted';
const LAST_GOOD_KEY = 'startedRelease';
const COOKIE = 'release';
const COOKIE_MAX_AGE_S = 31_536_000;

let offered: OfferedRelease | undefined;

const runningLabel = () => document.documentElement.dataset.release;

/** Returns the label of the release that the backend will send when the page is loaded next. */
const stagedLabel = () => new RegExp(`\\b${COOKIE}=([^;]+)`).exec(document.cookie)?.[1];

async function fetchFile(
  { address, size, sha256: digest }: OfferedRelease['files'][number],
  onProgress: (received: number) => void,
): Promise<void> {
  // `reload` ignores the copy in the browser's cache, which may be damaged, and replaces it.
  const response = await fetch(address, { cache: 'reload' });
  const content = await readWhole(response, onProgress);
  if (!response.ok || content.length !== size || sha256(content) !== digest) {
    throw new Error(`${address} is damaged`);
  }
}

export const overTheAir: OverTheAir = {
  async getRunningRelease() {
    const label = runningLabel();
    return label ? { label } : undefined;
  },

  isOnTrial() {
    const label = runningLabel();
    return Boolean(label) && label !== pageStore.get(LAST_GOOD_KEY);
  },

  async confirmStart() {
    window.dispatchEvent(new Event(STARTED_EVENT));
  },

  async check() {
    const { deviceId, appVersion } = getDeviceInfo();
    const query = new URLSearchParams({ deviceId, appVersion });
    const response = await fetch(`/releases/newest?${query}`);
    if (!response.ok) {
      throw new Error(`Request for the newest release failed with status ${response.status}`);
    }
    const release: OfferedRelease | null = await response.json();
    if (!release || release.label === runningLabel()) {
      return undefined;
    }
    offered = release;
    const failed = pageStore.getRecord<string[]>(FAILED_KEY, []);
    return {
      ...release,
      isPending: stagedLabel() === release.label,
      failedInstall: failed.includes(release.label),
    };
  },

  async download(onProgress) {
    const files = offered?.files ?? [];
    const totalBytes = files.reduce((sum, { size }) => sum + size, 0);
    let bytesBefore = 0;
    for (const file of files) {
      await fetchFile(file, (received) =>
        onProgress({ receivedBytes: bytesBefore + received, totalBytes }),
      );
      bytesBefore += file.size;
    }
  },

  async stage() {
    // biome-ignore lint/suspicious/noDocumentCookie: the newer interface is missing in some browsers
    document.cookie = `${COOKIE}=${offered?.label}; path=/; max-age=${COOKIE_MAX_AGE_S}`;
  },

  restart: restartApp,
};
