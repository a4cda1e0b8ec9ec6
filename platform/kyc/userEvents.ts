import type { UserEvent } from '@kyc/base/EventHandler';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { getEventNameMapping } from './eventNames';

let last = Promise.resolve();

/** Passes on what the player does in the kit, under the kit's names and under the app's own. */
export function trackOstraUserEvent(event: UserEvent): Promise<void> {
  // One after the other: some have to look something up first.
  last = last.then(() => report(event)).catch(() => {});
  return last;
}

async function report({ eventName, data }: UserEvent): Promise<void> {
  const own = await getEventNameMapping(eventName, data);
  const { mandatoryDocuments } = data;
  const isAboutAddress = Array.isArray(mandatoryDocuments) && String(mandatoryDocuments) === 'poa';
  trackAnalyticsEvent(isAboutAddress ? EventCategory.ADDRESS : EventCategory.KYC, eventName, data);
  for (const { MPFCategory, MPF, props, superProps } of own) {
    trackAnalyticsEvent(MPFCategory, MPF, props, true, superProps);
  }
}
