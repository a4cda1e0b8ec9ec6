import { setReporter } from '@platform/core/report';
import type { EventCategory } from './events';
import { MixpanelProvider } from './MixpanelProvider';

export type EventProperties = Readonly<Record<string, unknown>>;

let providers: MixpanelProvider[] = [];

/** Events sent before this reach nobody. */
export function initializeMixpanel(token: string, appType: string): void {
  providers = [MixpanelProvider.getInstance(token, appType)];
  setReporter(trackAnalyticsEvent);
}

/**
 * With `registerSuper`, `superProps` go with this event and every later one, until they are removed
 * by name. Callers are never held up or interrupted by it.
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
      // Whoever reports goes on with his own work.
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
