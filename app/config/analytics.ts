import { getDeviceInfo } from '@device/phone/deviceInfo';
import type { AddCashEvents } from '@platform/account/events';
import { EventCategory, type SharedEvent, sendCTEvent } from '@platform/services/analytics/events';
import { type EventProperties, trackAnalyticsEvent } from '@platform/services/analytics/tracking';

/** Event names for the product analytics. Each area adds the names in its own `events.ts`. */
export interface ProductEvents {
  /** Events of the platform. The free build's lobby sends some of them, too. */
  addCash: typeof AddCashEvents;
}
/**
 * Event names for the engagement service, which sends push messages to players. Filled like
 * `ProductEvents`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the areas fill it
export interface EngagementEvents {}

type ValueOf<Table> = Table extends Table ? Table[keyof Table] : never;
type ProductEvent = ValueOf<ProductEvents[keyof ProductEvents]>;
type EngagementEvent = ValueOf<EngagementEvents[keyof EngagementEvents]>;

export const VariantTypes = { CLASSIC_RARA: 'Classic Rara' } as const;

/**
 * Values from other parts of the app that events contain. `setEventContext` provides them, because
 * a direct import would be circular: those parts send events themselves.
 */
export interface EventContext {
  codePushVersion: string | null;
  /** Latencies in milliseconds. Events don't contain them if they are unknown or 0. */
  lobbyP99?: number;
  gameTableP99?: number;
}

let readContext = (): EventContext => ({ codePushVersion: null });

export function setEventContext(read: () => EventContext): void {
  readContext = read;
}

let genericData: EventProperties | undefined;

/** Returns the properties that all events have. They don't change until the app is restarted. */
function getGenericData(): EventProperties {
  genericData ??= {
    game: VariantTypes.CLASSIC_RARA,
    sportType: 'Casual',
    appVersion: getDeviceInfo().appVersion,
    codePushVersion: readContext().codePushVersion,
  };
  return genericData;
}

function getNetworkPayload(): EventProperties {
  const { lobbyP99, gameTableP99 } = readContext();
  return { ...(lobbyP99 && { lobbyP99 }), ...(gameTableP99 && { gameTableP99 }) };
}

/**
 * Sends an event to the product analytics. All later events contain `genericProps`, too, until
 * `removeGenericProperties` is called with their names. Never throws, so that errors in analytics
 * don't affect the game.
 */
export function mixpanelEvent(
  eventName: ProductEvent,
  props: EventProperties = {},
  genericProps?: EventProperties,
): void {
  try {
    const all = { ...getGenericData(), ...props, ...getNetworkPayload() };
    const hasGeneric = genericProps !== undefined;
    trackAnalyticsEvent(EventCategory.CASUAL, eventName, all, hasGeneric, genericProps);
  } catch {}
}

/** Sends an event to the engagement service. Never throws. */
export function cleverTapEvent(eventName: EngagementEvent, props: EventProperties = {}): void {
  try {
    sendCTEvent(eventName, { ...getGenericData(), ...props });
  } catch {}
}

/** Sends an event to both services, as `MPF_…` and `CT_…`. Both names have to exist. */
export function trackInBothServices(
  name: SharedEvent<ProductEvent, EngagementEvent>,
  props?: EventProperties,
): void {
  mixpanelEvent(`MPF_${name}`, props);
  cleverTapEvent(`CT_${name}`, props);
}
