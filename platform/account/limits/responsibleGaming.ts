/**
 * Limits that players set for themselves: hours of play per day, and deposits per day and month.
 * Above a limit the player sees a notice, but can go on playing. The limits are saved only on the
 * phone. At present nothing in the app sets them or calls `handleAddCashLimitReachedPopups`.
 *
 * Play time is the time in which the app is in the foreground. `totalPlayTime` contains today's
 * time until `lastTimeStamp`, when the app was last opened or closed. If the app is open, the time
 * since then is added. If it was already open at midnight, today's time starts at midnight.
 */
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType, RESPONSIBLE_GAMING } from '@platform/core/constants';
import { queueDialog } from '@platform/core/dialogQueue';
import { AsyncStorageProvider, type ResponsibleGamingData } from '@platform/core/preferences';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { getTimeScale } from '@platform/core/utils/dates';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { ResponsibleGamingEvents } from '../events';

const MINUTE_MS = getTimeScale('min');
const HOUR_MS = getTimeScale('hrs');
/** Delay before a notice opens, so that a change of screens has finished. */
const NOTICE_DELAY_MS = 1000;

type TimeLimit = NonNullable<ResponsibleGamingData['timeLimit']>;
type AddCashLimit = NonNullable<ResponsibleGamingData['addCashLimit']>;

const midnightBefore = (now: number) => new Date(now).setHours(0, 0, 0, 0);

/** A time in the future counts as today, because the phone's clock may have been set back. */
const isFromEarlierDay = ({ lastTimeStamp = 0 }: TimeLimit, now: number) =>
  lastTimeStamp < midnightBefore(now);

/**
 * Returns the play time if the app has been open since midnight: whole minutes, less one. So the
 * result is -60000 in the first minute.
 */
function playedSinceMidnight(now: number): number {
  const time = new Date(now);
  return time.getHours() * HOUR_MS + (time.getMinutes() - 1) * MINUTE_MS;
}

/** Returns the new record when the app comes to the foreground. */
export function resumePlayTime(limit: TimeLimit, now: number): TimeLimit {
  const isNewDay = isFromEarlierDay(limit, now);
  return {
    ...limit,
    ...(isNewDay && { isDailyLimitReachedPopUpShown: false, totalPlayTime: 0 }),
    lastTimeStamp: now,
  };
}

/** Returns the new record when the app goes to the background. */
export function pausePlayTime(limit: TimeLimit, now: number): TimeLimit {
  const { totalPlayTime = 0, lastTimeStamp = 0 } = limit;
  return isFromEarlierDay(limit, now)
    ? {
        ...limit,
        isDailyLimitReachedPopUpShown: false,
        totalPlayTime: playedSinceMidnight(now),
        lastTimeStamp: now,
      }
    : {
        ...limit,
        totalPlayTime: totalPlayTime + Math.max(0, now - lastTimeStamp),
        lastTimeStamp: now,
      };
}

/** Returns today's play time while the app is in the foreground, and the record to save. */
export function playTimeToday(limit: TimeLimit, now: number): { played: number; limit: TimeLimit } {
  if (!isFromEarlierDay(limit, now)) {
    const { totalPlayTime = 0, lastTimeStamp = 0 } = limit;
    return { played: totalPlayTime + Math.max(0, now - lastTimeStamp), limit };
  }
  const played = playedSinceMidnight(now);
  return {
    played,
    limit: {
      ...limit,
      lastTimeStamp: now - played,
      totalPlayTime: 0,
      isDailyLimitReachedPopUpShown: false,
    },
  };
}

let lastTask: Promise<unknown> = Promise.resolve();

/**
 * Runs tasks one after the other, because each reads the saved record, changes a part and saves it
 * again.
 */
function runInOrder<Value>(task: () => Promise<Value>): Promise<Value> {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
}

const loadRecord = async () => (await AsyncStorageProvider.getResponsibleGamingData()) ?? {};

async function changeTimeLimit(change: (limit: TimeLimit) => TimeLimit): Promise<void> {
  const record = await loadRecord();
  await AsyncStorageProvider.setResponsibleGamingData({
    ...record,
    timeLimit: change(record.timeLimit ?? {}),
  });
}

function updatePlayTime(change: (limit: TimeLimit, now: number) => TimeLimit): Promise<void> {
  return runInOrder(async () => {
    if ((await loadRecord()).timeLimit?.limit) {
      await changeTimeLimit((limit) => change(limit, Date.now()));
    }
  }).catch(() => {});
}

function afterNoticeDelay(task: () => void): void {
  setTimeout(task, NOTICE_DELAY_MS);
}

function showTimeLimit(limit: number): void {
  const data = { limit, loggedInUserId: getPlatformState().authStore.userId };
  dispatchAction(updateDialogState({ type: PlatformModalType.TIME_LIMIT_REACHED, data }));
}

async function checkTimeLimitReached(record: ResponsibleGamingData): Promise<boolean> {
  const { timeLimit = {} } = record;
  if (!timeLimit.limit) {
    return false;
  }
  const { played, limit } = playTimeToday(timeLimit, Date.now());
  await AsyncStorageProvider.setResponsibleGamingData({ ...record, timeLimit: limit });
  return played > timeLimit.limit * HOUR_MS && !limit.isDailyLimitReachedPopUpShown;
}

async function handleAddCashLimitReachedPopups(): Promise<void> {
  const record = await loadRecord();
  const { addCashLimit = {} } = record;
  const period = (['daily', 'monthly'] as const).find((each) =>
    isLimitExceeded(addCashLimit, each),
  );
  if (!period) {
    return;
  }
  const isDaily = period === 'daily';
  const breach = isDaily ? 'DAILY_ADD_CASH' : 'MONTHLY_ADD_CASH';
  trackAnalyticsEvent(
    EventCategory.RESPONSIBLE_GAMING,
    ResponsibleGamingEvents.MPF_RESPONSIBLE_GAMING_BREACH,
    {
      breachType: RESPONSIBLE_GAMING.BREACH_TYPE[breach],
      userId: getPlatformState().authStore.userId,
    },
  );
  const limit = addCashLimit[`${period}Limit`]?.limit ?? 0;
  afterNoticeDelay(() => {
    const data = { isDaily, limit };
    dispatchAction(updateDialogState({ type: PlatformModalType.ADD_CASH_LIMIT_REACHED, data }));
  });
  const shown = { isShown: true, timeStamp: Date.now() };
  await AsyncStorageProvider.setResponsibleGamingData({
    ...record,
    addCashLimit: { ...addCashLimit, [`${period}AddCashPopupShown`]: shown },
  });
}

function isLimitExceeded(limits: AddCashLimit, period: 'daily' | 'monthly'): boolean {
  const limit = limits[`${period}Limit`]?.limit ?? 0;
  const amount = limits[`${period}AddCashAmount`]?.amount ?? 0;
  return limit > 0 && amount > limit && !limits[`${period}AddCashPopupShown`]?.isShown;
}

export const ResponsibleGamingProvider = {
  timerStarts: () => updatePlayTime(resumePlayTime),
  timerEnds: () => updatePlayTime(pausePlayTime),
  checkTimeLimitReached,

  /**
   * Shows a notice if the player has reached the daily time limit, unless the player has already
   * confirmed one today. The returned function cancels a notice that has not opened yet, for
   * example before a game.
   */
  handleTimeLimitReachedPopUp(): () => void {
    let shouldShow = true;
    afterNoticeDelay(() => {
      void runInOrder(async () => {
        const record = await loadRecord();
        if (await checkTimeLimitReached(record)) {
          afterNoticeDelay(() =>
            queueDialog(() => {
              if (shouldShow) {
                showTimeLimit(record.timeLimit?.limit ?? 0);
              }
            }),
          );
        }
      }).catch(() => {});
    });
    return () => {
      shouldShow = false;
    };
  },

  handleAddCashLimitReachedPopups: () => runInOrder(handleAddCashLimitReachedPopups),

  /** Sets the daily limit in hours, 0 for no limit, and starts counting again. */
  resetTimeLimit: (hours: number) =>
    runInOrder(() =>
      changeTimeLimit(() => ({
        isDailyLimitReachedPopUpShown: false,
        limit: hours,
        lastTimeStamp: Date.now(),
        totalPlayTime: 0,
      })),
    ),

  setIsDailyLimitReachedPopUpShown: () =>
    runInOrder(() =>
      changeTimeLimit((limit) => ({ ...limit, isDailyLimitReachedPopUpShown: true })),
    ),
};
