import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import type { EventProperties } from '@platform/services/analytics/tracking';
import { CleverTapEvents, MixpanelEvents } from './events';

/** What reports tell of the search, and the how-to-play dialog when it starts one. */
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

/** The details stay on every later event, until the player is through with the battle. */
export function reportSearch(
  details: EventProperties,
  event: { fromPage: string; isContest: boolean; gameID?: number },
): void {
  cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_SEARCH, details);
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_SEARCH_START, event, details);
}

/** Those of the details that no longer hold once the player leaves the search or the game. */
export const SEARCH_PROPERTIES: readonly string[] = [
  'battleId',
  'entryFee',
  'bonus',
  'sufficientBalance',
  'isTimedTable',
  'templateStatus',
  'index',
] satisfies (keyof SearchDetails)[];
