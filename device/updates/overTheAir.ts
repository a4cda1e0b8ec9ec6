import * as Updates from 'expo-updates';
import { isRestarted } from '../phone/isRestarted';
import { restartApp } from '../phone/restart';
import { reportUncaughtErrors } from '../phone/uncaughtErrors';
import type { OverTheAir } from './overTheAirTypes';

/** What our releases say of themselves, all as texts. */
type Details = Partial<
  Record<'label' | 'appVersion' | 'description' | 'size' | 'mandatory', string>
>;

function detailsOf(manifest: object): Details {
  return 'metadata' in manifest ? (manifest.metadata as Details) : {};
}

function runningRelease(): { label: string } | undefined {
  const { label } = detailsOf(Updates.manifest);
  return label && !Updates.isEmbeddedLaunch ? { label } : undefined;
}

let hasStarted = false;

/** From here on we deal with errors: the module takes code back only until its first drawing. */
function startErrorHandling(): void {
  if (!hasStarted) {
    hasStarted = true;
    reportUncaughtErrors();
  }
}

// It watches only the first start, not those that the app makes itself.
if (isRestarted) {
  startErrorHandling();
}

export const overTheAir: OverTheAir = {
  async getRunningRelease() {
    return runningRelease();
  },

  isOnTrial: () => !hasStarted && runningRelease() !== undefined,

  async confirmStart() {
    startErrorHandling();
  },

  /** A release that once failed to start is not offered again. */
  async check() {
    const result = Updates.isEnabled ? await Updates.checkForUpdateAsync() : undefined;
    if (!result?.isAvailable || !result.manifest) {
      return undefined;
    }
    const {
      label = '',
      appVersion = '',
      description,
      size,
      mandatory,
    } = detailsOf(result.manifest);
    return {
      label,
      appVersion,
      description,
      packageSize: Number(size),
      isMandatory: mandatory === 'true',
      isPending: false,
      failedInstall: false,
    };
  },

  async download(onProgress) {
    const listener = Updates.addUpdatesStateChangeListener(({ context }) =>
      onProgress({ receivedBytes: context.downloadProgress, totalBytes: 1 }),
    );
    try {
      if (!(await Updates.fetchUpdateAsync()).isNew) {
        throw new Error('There is nothing new to download');
      }
    } finally {
      listener.remove();
    }
  },

  // The newest release that was fetched runs from the next start on, without being asked.
  async stage() {},

  restart: restartApp,
};
