import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import type { TileData } from './announcements';

/** The league that starts, or has started, first among those that aren't over. */
export function getActiveLeaderboardDetailFromLeaderboardFloatingTileData(
  data: TileData,
): number | undefined {
  const now = TimeSyncUtil.getCurrentTime();
  let best: { id: number; start: number } | undefined;
  // Records lie in the order of their ids, so the lower one wins where two start together.
  for (const { tournamentId, scheduleInfo } of Object.values(data)) {
    const start = Number(scheduleInfo?.leaderboardStartTime) || 0;
    const end = Number(scheduleInfo?.leaderboardEndTime) || 0;
    if (start && end > now && (!best || start < best.start)) {
      best = { id: tournamentId, start };
    }
  }
  return best?.id;
}
