import type { UserEvent } from '@kyc/base/EventHandler';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { getEventNameMapping } from './eventNames';

let lastEvent = Promise.resolve();

/**
 * Sends an event of the KYC SDK to analytics, under the SDK's name and under the names that the app
 * uses for it.
 */
export function trackOstraUserEvent(event: UserEvent): Promise<void> {
  // One event after the other, to keep their order: some of them first read saved data.
  lastEvent = lastEvent.then(() => trackEvent(event)).catch(() => {});
  return lastEvent;
}

async function trackEvent({ eventName, data }: UserEvent): Promise<void> {
  const appEvents = await getEventNameMapping(eventName, data);
  const { mandatoryDocuments } = data;
  const isAboutAddress = Array.isArray(mandatoryDocuments) && String(mandatoryDocuments) === 'poa';
  trackAnalyticsEvent(isAboutAddress ? EventCategory.ADDRESS : EventCategory.KYC, eventName, data);
  for (const { MPFCategory, MPF, props, superProps } of appEvents) {
    trackAnalyticsEvent(MPFCategory, MPF, props, true, superProps);
  }
}
