import { hasRecentLink } from '@device/links/recentLink';
import { onAppState } from '@device/phone/appState';
import { overTheAir } from '@device/updates/overTheAir';
import type { DownloadProgress, Release } from '@device/updates/overTheAirTypes';
import { PlatformModalType } from '@platform/core/constants';
import { currentRoute, getNavigation } from '@platform/core/navigation';
import { isPlaying } from '@platform/core/runningGame';
import { getPlatformState } from '@platform/core/store';
import { EventCategory } from '@platform/services/analytics/events';
import { type EventProperties, trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { DEFAULT_POPUP_DATA, type PopupData, parseDescription } from './overTheAir/releaseNotes';

export type DownloadStatus = 'notStarted' | 'inProgress' | 'completed' | 'failed';

type CodePushEvent =
  | 'MPF_CODEPUSH_BUNDLE_DOWNLOAD_STATE'
  | 'MPF_CODEPUSH_UPDATE_POPUP'
  | 'MPF_CODEPUSH_RESTART'
  | 'MPF_CODEPUSH_SYNC';

function track(event: CodePushEvent, details?: EventProperties): void {
  trackAnalyticsEvent(EventCategory.CODEPUSH, event, details);
}

export interface PopupState {
  /** The current screen doesn't allow the popup, so it is hidden for now. */
  onHold: boolean;
  closable: boolean;
  /** Whether there is something to show. The popup is visible if `onHold` is false as well. */
  show: boolean;
  data: PopupData;
}

type Listener<Value> = ((value: Value) => void) | undefined;

/**
 * Returns whether a dialog or a screen above the first one is open. The player may have typed
 * something there, for example in the identity check, and a restart would lose it.
 */
function mayHaveEntries(): boolean {
  const { index = 0 } = getNavigation()?.getRootState() ?? {};
  return index > 0 || getPlatformState().dialog.type !== PlatformModalType.NONE;
}

/**
 * Keeps the app's JavaScript code up to date over the air, without a new installation.
 * `device/updates/overTheAirTypes.ts` describes how a release is installed and rolled back.
 *
 * `init` runs once at each start of the app. It confirms that the running release works, then
 * checks for a newer one. Its description decides what happens:
 * - Silent: downloads it without showing anything.
 * - Mandatory: shows a popup that can't be closed. The player starts the download there.
 * - Otherwise: downloads it first, then shows a popup that can be closed.
 *
 * A release that has already failed to start on this device is not offered again.
 *
 * A downloaded release starts when the player presses "Restart Now", at the next start of the app,
 * or when the player returns after at least 30 minutes in the background. It does not restart the app
 * during a game, when the player returns by a link, or if it could discard something that the player
 * has typed.
 */
export class CodePushProvider {
  /** In seconds. After this time in the background, the app restarts with the waiting release. */
  static readonly MIN_BACKGROUND_DURATION = 1800;

  /** Newest release: undefined before the check, null if the backend has none. */
  private static release: Release | null | undefined;
  private static running: { label: string } | null | undefined;
  private static local: Release | undefined;
  private static restrictedRoutes: readonly string[] = [];
  private static status: DownloadStatus = 'notStarted';
  private static progress = 0;
  private static popup: PopupState = {
    onHold: false,
    closable: true,
    show: false,
    data: DEFAULT_POPUP_DATA,
  };
  private static onPopup: Listener<PopupState>;
  private static onProgress: Listener<number>;
  private static onStatus: Listener<DownloadStatus>;
  private static onShowSplash: (() => void) | undefined;
  private static stopWaiting: (() => void) | undefined;

  static parseDescription = parseDescription;

  /** Checks for a new release, and downloads or offers it. See the rules above. */
  static async init(): Promise<void> {
    const details = await CodePushProvider.notifyAppReady().then(
      CodePushProvider.getUpdateDetails,
      () => undefined,
    );
    if (!details) {
      return;
    }
    const { config, failedInstall } = details;
    if (config.silent || failedInstall) {
      track('MPF_CODEPUSH_SYNC', { silent: config.silent, failedInstall });
      if (!failedInstall) {
        await CodePushProvider.downloadPackage();
      }
    } else if (config.mandatory) {
      CodePushProvider.triggerModal(config.popup, false);
    } else {
      await CodePushProvider.downloadPackage();
      CodePushProvider.triggerModal(config.popup, true);
    }
  }

  static notifyAppReady(): Promise<void> {
    return overTheAir.confirmStart();
  }

  /**
   * Returns the newer release, if there is one. Rejects if the backend doesn't reply; then the next
   * call checks again.
   */
  static async getRemotePackage(): Promise<Release | undefined> {
    if (CodePushProvider.release === undefined) {
      CodePushProvider.release = (await overTheAir.check()) ?? null;
    }
    return CodePushProvider.release ?? undefined;
  }

  /**
   * Returns the running release, or undefined if the app runs the code with which it was installed.
   */
  static async getCurrentUpdateMetaData(): Promise<{ label: string } | undefined> {
    try {
      CodePushProvider.running ??= (await overTheAir.getRunningRelease()) ?? null;
    } catch {
      // The next call tries again.
    }
    return CodePushProvider.running ?? undefined;
  }

  static async getUpdateDetails() {
    const release = await CodePushProvider.getRemotePackage().catch(() => undefined);
    return release && { ...release, config: parseDescription(release.description) };
  }

  static async downloadPackage(): Promise<void> {
    const { status } = CodePushProvider;
    if (status !== 'notStarted' && status !== 'failed') {
      return;
    }
    CodePushProvider.setDownloadStatus('inProgress');
    try {
      const release = await CodePushProvider.getRemotePackage();
      if (!release) {
        throw new Error('No release to download');
      }
      await overTheAir.download(CodePushProvider.setDownloadProgress);
      CodePushProvider.local = release;
      await CodePushProvider.installPackage();
      CodePushProvider.setDownloadStatus('completed');
    } catch {
      CodePushProvider.setDownloadStatus('failed');
    }
  }

  static getLocalPackage(): Release | undefined {
    return CodePushProvider.local;
  }

  /**
   * Makes the downloaded release run from the next start on. Also restarts the app with it when the
   * player returns after a long time in the background, with the exceptions described above.
   */
  static async installPackage(): Promise<void> {
    if (!CodePushProvider.local) {
      return;
    }
    await overTheAir.stage();
    let leftAt = Number.POSITIVE_INFINITY;
    CodePushProvider.stopWaiting?.();
    CodePushProvider.stopWaiting = onAppState((state) => {
      if (state !== 'active') {
        leftAt = Math.min(leftAt, Date.now());
        return;
      }
      const seconds = (Date.now() - leftAt) / 1000;
      leftAt = Number.POSITIVE_INFINITY;
      const isLong = seconds >= CodePushProvider.MIN_BACKGROUND_DURATION;
      if (isLong && !isPlaying() && !hasRecentLink() && !mayHaveEntries()) {
        overTheAir.restart();
      }
    });
  }

  static getDownloadStatus(): DownloadStatus {
    return CodePushProvider.status;
  }

  static getDownloadProgress(): number {
    return CodePushProvider.progress;
  }

  static setDownloadStatus(status: DownloadStatus): void {
    CodePushProvider.status = status;
    CodePushProvider.onStatus?.(status);
    track('MPF_CODEPUSH_BUNDLE_DOWNLOAD_STATE', { status });
  }

  static setDownloadProgress({ receivedBytes, totalBytes }: DownloadProgress): void {
    CodePushProvider.progress = receivedBytes / totalBytes;
    CodePushProvider.onProgress?.(CodePushProvider.progress);
  }

  static addDownloadListeners(
    onProgress: Listener<number>,
    onStatus: Listener<DownloadStatus>,
  ): void {
    CodePushProvider.onProgress = onProgress;
    CodePushProvider.onStatus = onStatus;
  }

  static clearDownloadListeners(): void {
    CodePushProvider.addDownloadListeners(undefined, undefined);
  }

  static addPopupStateChangeListener(listener: Listener<PopupState>): void {
    CodePushProvider.onPopup = listener;
  }

  static clearPopupStateChangeListener(): void {
    CodePushProvider.onPopup = undefined;
  }

  static getPopupState(): PopupState {
    return CodePushProvider.popup;
  }

  static setPopupState(fields: Partial<PopupState>): void {
    CodePushProvider.popup = { ...CodePushProvider.popup, ...fields };
    CodePushProvider.onPopup?.(CodePushProvider.popup);
  }

  static triggerModal(data: PopupData, closable: boolean): void {
    track('MPF_CODEPUSH_UPDATE_POPUP', { closable });
    const onHold = CodePushProvider.shouldPopupBeOnHold();
    CodePushProvider.setPopupState({ show: true, closable, data, onHold });
  }

  static shouldPopupBeOnHold(): boolean {
    const route = currentRoute();
    return !route || isPlaying() || CodePushProvider.restrictedRoutes.includes(route);
  }

  static updatePopupHoldState(): void {
    const onHold = CodePushProvider.shouldPopupBeOnHold();
    if (onHold !== CodePushProvider.popup.onHold) {
      CodePushProvider.setPopupState({ onHold });
    }
  }

  static setRestrictedRoutes(routes: readonly string[] = []): void {
    CodePushProvider.restrictedRoutes = routes;
  }

  static onNavigationStateChange(): void {
    CodePushProvider.updatePopupHoldState();
  }

  static setOnShowSplash(callback?: () => void): void {
    CodePushProvider.onShowSplash = callback;
  }

  static restartApp(): void {
    track('MPF_CODEPUSH_RESTART');
    CodePushProvider.onShowSplash?.();
    overTheAir.restart();
  }
}
