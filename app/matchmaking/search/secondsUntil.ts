import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';

/** By the server's clock. */
export const secondsUntil = (time: number) => (time - TimeSyncUtil.getCurrentTime()) / 1000;
