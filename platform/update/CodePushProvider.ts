import { onAppState } from '@device/phone/appState';
import { overTheAir } from '@device/updates/overTheAir';
import type { DownloadProgress, Release } from '@device/updates/overTheAirTypes';
import { currentRoute } from '@platform/core/navigation';
import { isPlaying } from '@platform/core/runningGame';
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
  /** The screen doesn't allow the popup now. */
  onHold: boolean;
  closable: boolean;
  /** It is wanted. */
  show: boolean;
  data: PopupData;
}

type Listener<Value> = ((value: Value) => void) | undefined;

/** The app's code, renewed without a new installation. One check in each run of the app. */
export class CodePushProvider {
  /** Seconds in the background after which a waiting release takes over when the player returns. */
  static readonly MIN_BACKGROUND_DURATION = 1800;

  /** Null when the service has nothing. */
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

  /** Decides at the start what becomes of the newest release. */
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
      // What once didn't start is left alone.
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

  /** Fails when the service doesn't answer; then the next call asks again. */
  static async getRemotePackage(): Promise<Release | undefined> {
    if (CodePushProvider.release === undefined) {
      CodePushProvider.release = (await overTheAir.check()) ?? null;
    }
    return CodePushProvider.release ?? undefined;
  }

  /** The over-the-air package that runs; none for the code that the app was installed with. */
  static async getCurrentUpdateMetaData(): Promise<{ label: string } | undefined> {
    try {
      CodePushProvider.running ??= (await overTheAir.getRunningRelease()) ?? null;
    } catch {
      // The next call reads again.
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
        throw new Error('There is no release');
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

  /** From the next start on, or when the player comes back after a while, but not into a game. */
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
      if (seconds >= CodePushProvider.MIN_BACKGROUND_DURATION && !isPlaying()) {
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
