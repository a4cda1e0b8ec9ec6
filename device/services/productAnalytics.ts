/*
 * Records the calls of an analytics client through `collect` and keeps the super properties
 * itself, because `track` has to merge them into later events. They live in the closure of
 * `openProductAnalytics`, so each opened client has its own set, while all clients share one
 * channel.
 */
import { collect } from './collector';

type Properties = Record<string, unknown>;

/** Client for one project of the product-analytics service. No method waits for the service's reply. */
export interface ProductAnalytics {
  init(): Promise<void>;
  setUseIpAddressForGeolocation(isUsed: boolean): Promise<void>;
  identify(userId: string): Promise<void>;
  setPeople(properties: Properties): Promise<void>;
  track(event: string, properties: Properties): Promise<void>;
  /** Sets super properties, which are sent with every later event. */
  registerSuperProperties(properties: Properties): Promise<void>;
  getSuperProperties(): Promise<Properties>;
  unregisterSuperProperty(name: string): Promise<void>;
  /** Deletes the user ID and the super properties. */
  reset(): Promise<void>;
}

const CHANNEL = 'productAnalytics';

export function openProductAnalytics(
  _token: string,
  { automaticEvents }: { automaticEvents: boolean },
): ProductAnalytics {
  // Replaced by a new object on every change and never modified, so an object that
  // `getSuperProperties` returned earlier keeps its contents.
  let superProperties: Properties = {};
  return {
    async init() {
      collect(CHANNEL, 'init', { automaticEvents });
    },
    async setUseIpAddressForGeolocation(isUsed) {
      collect(CHANNEL, 'setUseIpAddressForGeolocation', isUsed);
    },
    async identify(userId) {
      collect(CHANNEL, 'identify', userId);
    },
    async setPeople(properties) {
      collect(CHANNEL, 'setPeople', properties);
    },
    async track(event, properties) {
      // The event's own properties win: with super properties { a: 1, b: 1 } and properties { b: 2
      // }, the event carries { a: 1, b: 2 }.
      collect(CHANNEL, 'track', event, { ...superProperties, ...properties });
    },
    async registerSuperProperties(properties) {
      superProperties = { ...superProperties, ...properties };
      collect(CHANNEL, 'registerSuperProperties', properties);
    },
    async getSuperProperties() {
      return superProperties;
    },
    async unregisterSuperProperty(name) {
      // Copies everything except the named property. An unknown name leaves the contents as they
      // were.
      const { [name]: _, ...others } = superProperties;
      superProperties = others;
      collect(CHANNEL, 'unregisterSuperProperty', name);
    },
    async reset() {
      superProperties = {};
      collect(CHANNEL, 'reset');
    },
  };
}
