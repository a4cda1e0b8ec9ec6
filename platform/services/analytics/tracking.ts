import { setCoreEventTracker } from '@platform/core/trackCoreEvent';
import type { EventCategory } from './events';
import { MixpanelProvider } from './MixpanelProvider';

export type EventProperties = Readonly<Record<string, unknown>>;

let providers: MixpanelProvider[] = [];

/** Starts product analytics. Events that were sent before this are lost. */
export function initializeMixpanel(token: string, appType: string): void {
  providers = [MixpanelProvider.getInstance(token, appType)];
  setCoreEventTracker(trackAnalyticsEvent);
}

/**
 * Sends an event to product analytics. Returns at once and never throws. With `registerSuper`, this
 * event and all later ones carry `superProps`, until `removeGenericProperties` or
 * `resetUserProperties` removes them.
 */
export function trackAnalyticsEvent(
  eventCategory: EventCategory,
  eventName: string,
  props: EventProperties = {},
  registerSuper = false,
  superProps: EventProperties = {},
): void {
  for (const provider of providers) {
    try {
      provider.trackEvent(eventCategory, eventName, props, registerSuper, superProps);
    } catch {
      // An error in analytics must not stop the caller.
    }
  }
}

export function identifyUser(id: string): void {
  for (const provider of providers) {
    provider.identifyUser(id);
  }
}

export function setUserProperties(record: EventProperties): void {
  for (const provider of providers) {
    provider.setUserProperties(record);
  }
}

export function removeGenericProperties(names: readonly string[]): void {
  for (const provider of providers) {
    provider.removeProperties(names);
  }
}

export function resetUserProperties(): void {
  for (const provider of providers) {
    provider.resetProperties();
  }
}
