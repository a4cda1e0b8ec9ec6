import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';

/**
 * Returns the seconds until a time, which is given in milliseconds on the server's clock. Negative
 * after that time.
 */
export const secondsUntil = (time: number) => TimeSyncUtil.calculateDiff(time) / 1000;
