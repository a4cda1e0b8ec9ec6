import { getPlatformState } from '@platform/core/store';
import { EventCategory } from '@platform/services/analytics/events';
import { type EventProperties, trackAnalyticsEvent } from '@platform/services/analytics/tracking';

/** Events of the product analytics, category "MISSIONS". */
export const MissionEvents = {
  MPF_MISSION_CARD_CLICK: 'MPF_MISSION_CARD_CLICK',
  MPF_MISSION_CARD_NEXT_CTA: 'MPF_MISSION_CARD_NEXT_CTA',
  MPF_MISSION_REWARD_CLAIM: 'MPF_MISSION_REWARD_CLAIM',
  MPF_MISSION_GRATIFICATION: 'MPF_MISSION_GRATIFICATION',
  /** Misspelled in the analytics service too, so it can't be corrected here. */
  MPF_MISSON_CAROUSEL_CLICK: 'MPF_MISSON_CAROUSEL_CLICK',
  MPF_MISSION_CARD_CAROUSEL_VIEW: 'MPF_MISSION_CARD_CAROUSEL_VIEW',
  MPF_MISSION_PAGE_LOAD: 'MPF_MISSION_PAGE_LOAD',
  MPF_MISSION_PAGE_TAB_CLICK: 'MPF_MISSION_PAGE_TAB_CLICK',
  MPF_MISSION_CARD_DETAILS_PAGE_LOAD: 'MPF_MISSION_CARD_DETAILS_PAGE_LOAD',
  MPF_MISSION_CAROUSEL_ALL_CLICK: 'MPF_MISSION_CAROUSEL_ALL_CLICK',
} as const;

/** Events of the engagement service. */
export const MissionEventsCT = { MISSION_CLICK: 'CT_MISSION_CLICK' } as const;

/** Sends an event to the product analytics, together with the player's id. */
export function trackMission(event: keyof typeof MissionEvents, details: EventProperties): void {
  const { userId } = getPlatformState().authStore;
  trackAnalyticsEvent(EventCategory.MISSIONS, event, { userId, ...details });
}
