/*
 * Reports what happens to a tile to two services, each with its own event name for the same
 * action.
 */
import { ClevertapProvider } from '@platform/services/analytics/ClevertapProvider';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';

export const StoryEvents = {
  VISIBLE: 'MPF_GIF_TILE_VISIBLE',
  CLICK: 'MPF_GIF_TILE_CLICK',
  CLOSE: 'MPF_GIF_TILE_CLOSE',
} as const;

/**
 * Needs the same keys as `StoryEvents`, because `trackTile` looks up both names with one `action`.
 */
const StoryEventsCT = {
  VISIBLE: 'CT_GIF_TILE_VISIBLE',
  CLICK: 'CT_GIF_TILE_CLICK',
  CLOSE: 'CT_GIF_TILE_CLOSE',
} as const;

/** Sends the event to product analytics and to the engagement service. */
export function trackTile(action: keyof typeof StoryEvents, source: string): void {
  trackAnalyticsEvent(EventCategory.GIF_TILE, StoryEvents[action], { source });
  ClevertapProvider.trackEvent(StoryEventsCT[action], { source });
}
