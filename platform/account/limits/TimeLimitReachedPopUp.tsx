/*
 * Shows the notice about the daily time limit and records that the player has confirmed it. The
 * button reports the breach, saves the confirmation and closes the notice. A dismissal only closes
 * it, so the notice can appear again on the same day.
 */
import type { DialogProps } from '@platform/core/area';
import { RESPONSIBLE_GAMING } from '@platform/core/constants';
import { hoursFullForm } from '@platform/core/utils/dates';
import { stringFormatting } from '@platform/core/utils/text';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { platformImages } from '@platform/ui/images';
import { ResponsibleGamingEvents } from '../events';
import { LimitNotice } from './LimitNotice';
import { limitMessages } from './limitMessages';
import { ResponsibleGamingProvider } from './responsibleGaming';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    /** `limit` is in hours per day. */
    TIME_LIMIT_REACHED: { limit?: number; loggedInUserId?: string };
  }
}

export default function TimeLimitReachedPopUp({
  onClose,
  data: { limit = 2, loggedInUserId },
}: DialogProps<'TIME_LIMIT_REACHED'>) {
  function acknowledge(): void {
    trackAnalyticsEvent(
      EventCategory.GAMEPLAY,
      ResponsibleGamingEvents.MPF_RESPONSIBLE_GAMING_BREACH,
      {
        userId: loggedInUserId,
        BreachType: RESPONSIBLE_GAMING.BREACH_TYPE.DAILY_TIME,
      },
    );
    // The save waits for its turn behind other changes of the saved record, so the notice closes
    // without waiting for it. The flag holds until the first update of the play time on a later
    // day.
    void ResponsibleGamingProvider.setIsDailyLimitReachedPopUpShown();
    onClose();
  }
  const message = limitMessages().timeLimit?.limitReachedMessage ?? '';
  return (
    <LimitNotice
      message={stringFormatting(message, [`${limit} ${hoursFullForm(limit)}`])}
      onClose={onClose}
      onPress={acknowledge}
      picture={platformImages.time}
    />
  );
}
