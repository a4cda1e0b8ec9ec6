/*
 * Holds the referral event names of two analytics services and the functions that send them under
 * the referral category. One function reports to the product analytics alone, the other to both
 * services. The two tables use different prefixes, MPF_ and CT_, and some events exist in one
 * table only.
 */
import {
  EventCategory,
  type SharedEvent,
  trackEngagementInBothServices,
} from '@platform/services/analytics/events';
import { type EventProperties, trackAnalyticsEvent } from '@platform/services/analytics/tracking';

/** Events of the product analytics, category "REFERRAL". */
export const ReferralEvents = {
  SHARED_REFERRAL_LINK: 'SHARED_REFERRAL_LINK',
  MPF_INVITE_FRIEND: 'MPF_INVITE_FRIEND',
  MPF_REFERRAL_CODE_COPY: 'MPF_REFERRAL_CODE_COPY',
  MPF_REFER_FRIENDS_REFEREE_VIEW_ALL_CLICK: 'MPF_REFER_FRIENDS_REFEREE_VIEW_ALL_CLICK',
  MPF_MY_EARNINGS_CLICK: 'MPF_MY_EARNINGS_CLICK',
  MPF_MY_EARNINGS_5_WAYS: 'MPF_MY_EARNINGS_5_WAYS',
  MPF_MY_EARNINGS_PLAY_NOW_CLICK: 'MPF_MY_EARNINGS_PLAY_NOW_CLICK',
  MPF_MY_EARNINGS_REFEREE_REMIND_CLICK: 'MPF_MY_EARNINGS_REFEREE_REMIND_CLICK',
} as const;

/** Events of the engagement service. */
export const ReferralEventsCT = {
  INVITE_FRIEND_PRESSED: 'CT_INVITE_FRIEND_PRESSED',
  INVITE_FRIEND: 'CT_INVITE_FRIEND',
  REFERRAL_CODE_COPY: 'CT_REFERRAL_CODE_COPY',
  REFER_FRIENDS_VIEW_ALL: 'CT_REFER_FRIENDS_REFEREE_VIEW_ALL_CLICK',
  MY_EARNINGS_TAB_CLICK: 'CT_MY_EARNINGS_CLICK',
  MY_EARNINGS_FIVE_WAYS: 'CT_MY_EARNINGS_5_WAYS',
  MY_EARNINGS_PLAY_NOW: 'CT_MY_EARNINGS_PLAY_NOW_CLICK',
  MY_EARNINGS_REFEREE_REMIND: 'CT_MY_EARNINGS_REFEREE_REMIND_CLICK',
  REFEREE_ACTIVITY_ARROW_CLICK: 'CT_REFEREE_ACTIVITY_ARROW_CLICK',
  REFERRER_ACTIVITY_ARROW_CLICK: 'CT_REFERRER_ACTIVITY_ARROW_CLICK',
} as const;

/**
 * Takes the full name from the first table, prefix included.
 */
export function trackReferral(event: keyof typeof ReferralEvents, details?: EventProperties): void {
  trackAnalyticsEvent(EventCategory.REFERRAL, event, details);
}

/**
 * Takes a name without its prefix: 'MY_EARNINGS_5_WAYS' stands for MPF_MY_EARNINGS_5_WAYS and
 * CT_MY_EARNINGS_5_WAYS. The type is built from the keys of the first table but the values of the
 * second, whose keys can differ, as MY_EARNINGS_FIVE_WAYS does.
 */
export function trackReferralInBothServices(
  event: SharedEvent<
    keyof typeof ReferralEvents,
    (typeof ReferralEventsCT)[keyof typeof ReferralEventsCT]
  >,
  details: EventProperties,
): void {
  trackEngagementInBothServices(EventCategory.REFERRAL, event, details);
}
