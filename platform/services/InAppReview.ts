/*
 * Holds back a request for a store rating until the moment suits, and reports its stages to
 * analytics. `requestToShow` notes the wish, and both it and `onNavigationStateChange` try to
 * fulfil it through `show`. The state is static and only in memory, so the whole app shares it and
 * a restart clears it. The allowed routes have to be set first, because the empty default list
 * permits no screen.
 */
import { askForReview } from '@device/updates/storeReview';
import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import { isDialogOpen } from '@platform/core/dialogQueue';
import { currentRoute } from '@platform/core/navigation';
import { EventCategory } from './analytics/events';
import { trackAnalyticsEvent } from './analytics/tracking';

const DEFAULT_ROLLOUT_PERCENT = 100;

export const InAppReviewEvents = {
  MPF_REQUESTED_IN_APP_REVIEW_DIALOG: 'MPF_REQUESTED_IN_APP_REVIEW_DIALOG',
  MPF_TRIGGERED_IN_APP_REVIEW_DIALOG: 'MPF_TRIGGERED_IN_APP_REVIEW_DIALOG',
  MPF_ERROR_IN_APP_REVIEW_DIALOG: 'MPF_ERROR_IN_APP_REVIEW_DIALOG',
} as const;

function track(event: keyof typeof InAppReviewEvents, details?: object): void {
  trackAnalyticsEvent(EventCategory.IN_APP_REVIEW, event, { ...details });
}

/**
 * Asks the store to show its rating dialog, at most once per run of the app. After `requestToShow`,
 * waits for an allowed screen without an open dialog.
 */
export class InAppReview {
  private static allowedRoutes: readonly string[] = [];
  private static requested = false;
  private static showed = false;

  /**
   * Replaces the list but doesn't try to show the dialog; the next navigation or request does.
   */
  static setAllowedRoutes(routes: readonly string[] = []): void {
    InAppReview.allowedRoutes = routes;
  }

  static requestToShow(): void {
    track(InAppReviewEvents.MPF_REQUESTED_IN_APP_REVIEW_DIALOG);
    InAppReview.requested = true;
    InAppReview.show();
  }

  static onNavigationStateChange(): void {
    InAppReview.show();
  }

  private static show(): void {
    if (InAppReview.canShow()) {
      // Set before the store is asked, so that a navigation in the meantime can't ask twice. It
      // stays set after an error, so there is no second try.
      InAppReview.showed = true;
      void InAppReview.triggerReviewDialog();
    }
  }

  private static canShow(): boolean {
    // The draw comes last and happens only if all else permits the dialog. It lies between 0 and
    // just under 100: a rollout of 100 lets everyone pass, 0 nobody, and 25 accepts a draw of 20
    // but not 30.
    return (
      InAppReview.requested &&
      !InAppReview.showed &&
      !isDialogOpen() &&
      InAppReview.allowedRoutes.includes(currentRoute() ?? '') &&
      Math.random() * 100 < InAppReview.getRolloutPercentage()
    );
  }

  private static getRolloutPercentage(): number {
    const config = getConfig<{ inAppReviewRolloutPercent: number }>(
      remoteConfigConstants.APP_CONFIG,
    );
    // `??` keeps a configured 0, which turns the dialog off; `||` would make it 100.
    return config.inAppReviewRolloutPercent ?? DEFAULT_ROLLOUT_PERCENT;
  }

  private static async triggerReviewDialog(): Promise<void> {
    track(InAppReviewEvents.MPF_TRIGGERED_IN_APP_REVIEW_DIALOG);
    try {
      // `show` doesn't wait for this method, so an error has to be caught here. It is then tracked
      // in addition to the trigger event.
      await askForReview();
    } catch (error) {
      track(InAppReviewEvents.MPF_ERROR_IN_APP_REVIEW_DIALOG, {
        error: error instanceof Error ? error.message : String(error),
      });
    }
  }
}
