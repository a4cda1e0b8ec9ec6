import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import type { EventProperties } from '@platform/services/analytics/tracking';
import { CleverTapEvents, MixpanelEvents } from './events';

/** Analytics properties of a search. */
export interface SearchDetails {
  gameID: number;
  battleId: number;
  entryFee: number;
  bonus: number;
  sufficientBalance: boolean;
  walletApplied: number;
  walletType: number;
  addCashRequired: number;
  isTimedTable: boolean;
  tagType?: string;
  source: string;
  templateStatus: string | null;
  index: number;
}

/**
 * Sends the analytics events for the start of a search. Later product analytics events contain
 * `details`, too. Only those in `SEARCH_PROPERTIES` are removed after the search or the game.
 */
export function trackSearchStart(
  details: EventProperties,
  event: { fromPage: string; isContest: boolean; gameID?: number },
): void {
  cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_SEARCH, details);
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_SEARCH_START, event, details);
}

/** Properties to remove from later events when the player leaves the search or the game. */
export const SEARCH_PROPERTIES: readonly string[] = [
  'battleId',
  'entryFee',
  'bonus',
  'sufficientBalance',
  'isTimedTable',
  'templateStatus',
  'index',
] satisfies (keyof SearchDetails)[];
