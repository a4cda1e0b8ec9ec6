import { getDeviceInfo } from '@device/phone/deviceInfo';
import type { AddCashEvents } from '@platform/account/events';
import { EventCategory, type SharedEvent, sendCTEvent } from '@platform/services/analytics/events';
import { type EventProperties, trackAnalyticsEvent } from '@platform/services/analytics/tracking';

/** Each area keeps its own table of names, in a file `events.ts`, and adds it here. */
export interface ProductEvents {
  /** The free build's lobby sends some of them as its own. */
  addCash: typeof AddCashEvents;
}
// biome-ignore lint/suspicious/noEmptyInterface: the areas fill it
export interface EngagementEvents {}

type ValueOf<Table> = Table extends Table ? Table[keyof Table] : never;
type ProductEvent = ValueOf<ProductEvents[keyof ProductEvents]>;
type EngagementEvent = ValueOf<EngagementEvents[keyof EngagementEvents]>;

export const VariantTypes = { CLASSIC_RARA: 'Classic Rara' } as const;

/** What events tell of the rest of the app, which itself sends events. */
export interface EventContext {
  codePushVersion: string | null;
  /** Round trips in milliseconds; a figure that is missing or 0 is left out. */
  lobbyP99?: number;
  gameTableP99?: number;
}

let readContext = (): EventContext => ({ codePushVersion: null });

export function setEventContext(read: () => EventContext): void {
  readContext = read;
}

let genericData: EventProperties | undefined;

/** The same in every event of this run of the app. */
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
 * `genericProps` stay on every later event too, until `removeGenericProperties` takes them off by
 * name. Analytics never interrupts the game.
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

export function cleverTapEvent(eventName: EngagementEvent, props: EventProperties = {}): void {
  try {
    sendCTEvent(eventName, { ...getGenericData(), ...props });
  } catch {}
}

/** To both services, as `MPF_…` and `CT_…`: for an event that stands in the tables of both. */
export function trackInBothServices(
  name: SharedEvent<ProductEvent, EngagementEvent>,
  props?: EventProperties,
): void {
  mixpanelEvent(`MPF_${name}`, props);
  cleverTapEvent(`CT_${name}`, props);
}
