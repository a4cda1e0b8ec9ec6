import { sha256 } from 'js-sha256';
import { readWhole } from '../files/readWhole';
import { getDeviceInfo } from '../phone/deviceInfo';
import { restartApp } from '../phone/restart';
import { pageStore } from '../store/pageStore';
import type { OverTheAir, Release } from './overTheAirTypes';

/** As the backend offers it. */
interface OfferedRelease extends Omit<Release, 'isPending' | 'failedInstall'> {
  files: { address: string; size: number; sha256: string }[];
}

/** The page's own script, which takes back what doesn't start, knows these names too. */
const FAILED = 'failedReleases';
const STARTED = 'appstarted';
const LAST_GOOD = 'startedRelease';
const COOKIE = 'release';
const A_YEAR = 31_536_000;

let offered: OfferedRelease | undefined;

const runningLabel = () => document.documentElement.dataset.release;

/** Which release the backend is asked for at the next start. */
const stagedLabel = () => new RegExp(`\\b${COOKIE}=([^;]+)`).exec(document.cookie)?.[1];

async function fetchFile(
  { address, size, sha256: digest }: OfferedRelease['files'][number],
  onProgress: (received: number) => void,
): Promise<void> {
  // Past the browser's store, so that a damaged copy is replaced.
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
    return Boolean(label) && label !== pageStore.get(LAST_GOOD);
  },

  async confirmStart() {
    window.dispatchEvent(new Event(STARTED));
  },

  async check() {
    const { deviceId, appVersion } = getDeviceInfo();
    const query = new URLSearchParams({ deviceId, appVersion });
    const response = await fetch(`/releases/newest?${query}`);
    if (!response.ok) {
      throw new Error(`No answer about releases: ${response.status}`);
    }
    const release: OfferedRelease | null = await response.json();
    if (!release || release.label === runningLabel()) {
      return undefined;
    }
    offered = release;
    const failed = pageStore.getRecord<string[]>(FAILED, []);
    return {
      ...release,
      isPending: stagedLabel() === release.label,
      failedInstall: failed.includes(release.label),
    };
  },

  async download(onProgress) {
    const files = offered?.files ?? [];
    const totalBytes = files.reduce((sum, { size }) => sum + size, 0);
    let before = 0;
    for (const file of files) {
      await fetchFile(file, (received) =>
        onProgress({ receivedBytes: before + received, totalBytes }),
      );
      before += file.size;
    }
  },

  async stage() {
    // biome-ignore lint/suspicious/noDocumentCookie: the newer interface is missing in some browsers
    document.cookie = `${COOKIE}=${offered?.label}; path=/; max-age=${A_YEAR}`;
  },

  restart: restartApp,
};
