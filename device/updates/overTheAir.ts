import * as Updates from 'expo-updates';
import { isRestarted } from '../phone/isRestarted';
import { restartApp } from '../phone/restart';
import { reportUncaughtErrors } from '../phone/uncaughtErrors';
import type { OverTheAir } from './overTheAirTypes';

/** Metadata that the backend adds to its releases. All values are strings. */
type ReleaseMetadata = Partial<
  Record<'label' | 'appVersion' | 'description' | 'size' | 'mandatory', string>
>;

function metadataOf(manifest: object): ReleaseMetadata {
  return 'metadata' in manifest ? (manifest.metadata as ReleaseMetadata) : {};
}

function runningRelease(): { label: string } | undefined {
  const { label } = metadataOf(Updates.manifest);
  return label && !Updates.isEmbeddedLaunch ? { label } : undefined;
}

let hasStarted = false;

/**
 * From now on, keeps the app running after uncaught errors. Before, they have to reach `expo-updates`,
 * which returns to the previous release if one occurs before the first frame. See overTheAirTypes.ts.
 */
function startErrorHandling(): void {
  if (!hasStarted) {
    hasStarted = true;
    reportUncaughtErrors();
  }
}

// `expo-updates` watches only the first start of the code, not a restart by the app.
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

  /**
   * `failedInstall` is always false: `expo-updates` doesn't offer a release again that failed to start.
   */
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
    } = metadataOf(result.manifest);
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

  // Nothing to do: at the next start `expo-updates` runs the newest release that was downloaded.
  async stage() {},

  restart: restartApp,
};
