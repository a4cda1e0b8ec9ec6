import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import type { TileData } from './announcements';

/** Returns the id of the league with the earliest start, among those that have not ended. */
export function getActiveLeaderboardDetailFromLeaderboardFloatingTileData(
  data: TileData,
): number | undefined {
  const now = TimeSyncUtil.getCurrentTime();
  let earliest: { id: number; start: number } | undefined;
  // Objects sort numeric keys, so the lower id wins if two leagues start at the same time.
  for (const { tournamentId, scheduleInfo } of Object.values(data)) {
    const start = Number(scheduleInfo?.leaderboardStartTime) || 0;
    const end = Number(scheduleInfo?.leaderboardEndTime) || 0;
    if (start && end > now && (!earliest || start < earliest.start)) {
      earliest = { id: tournamentId, start };
    }
  }
  return earliest?.id;
}
