import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';

/** By the server's clock; negative once the time has passed. */
export const secondsUntil = (time: number) => TimeSyncUtil.calculateDiff(time) / 1000;
