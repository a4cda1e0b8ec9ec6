import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType, RESPONSIBLE_GAMING } from '@platform/core/constants';
import { queueDialog } from '@platform/core/dialogQueue';
import { AsyncStorageProvider, type ResponsibleGamingData } from '@platform/core/preferences';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { getTimeScale } from '@platform/core/utils/dates';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { ResponsibleGamingEvents } from '../events';

const MINUTE = getTimeScale('min');
const HOUR = getTimeScale('hrs');
/** Milliseconds until a notice comes up, so that it doesn't fall into a change of screens. */
const NOTICE_DELAY = 1000;

type TimeLimit = NonNullable<ResponsibleGamingData['timeLimit']>;
type AddCashLimit = NonNullable<ResponsibleGamingData['addCashLimit']>;

const midnightBefore = (now: number) => new Date(now).setHours(0, 0, 0, 0);

/** A record of tomorrow is today's too: somebody has turned the clock back. */
const isFromEarlierDay = ({ lastTimeStamp = 0 }: TimeLimit, now: number) =>
  lastTimeStamp < midnightBefore(now);

/** Since midnight in whole minutes, less one. */
function playedSinceMidnight(now: number): number {
  const time = new Date(now);
  return time.getHours() * HOUR + (time.getMinutes() - 1) * MINUTE;
}

/** The app comes to the front. */
export function startStretch(limit: TimeLimit, now: number): TimeLimit {
  const isNewDay = isFromEarlierDay(limit, now);
  return {
    ...limit,
    ...(isNewDay && { isDailyLimitReachedPopUpShown: false, totalPlayTime: 0 }),
    lastTimeStamp: now,
  };
}

/** The app goes to the back: what was played counts for today. */
export function endStretch(limit: TimeLimit, now: number): TimeLimit {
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

/** How long somebody has played today who is playing now, and what is to be kept of it. */
export function countToday(limit: TimeLimit, now: number): { played: number; limit: TimeLimit } {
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

let lastWork: Promise<unknown> = Promise.resolve();

/** One reads what the other has written: each changes a part of the same record. */
function inOrder<Value>(work: () => Promise<Value>): Promise<Value> {
  const result = lastWork.then(work);
  lastWork = result.catch(() => {});
  return result;
}

const read = async () => (await AsyncStorageProvider.getResponsibleGamingData()) ?? {};

async function changeTimeLimit(change: (limit: TimeLimit) => TimeLimit): Promise<void> {
  const record = await read();
  await AsyncStorageProvider.setResponsibleGamingData({
    ...record,
    timeLimit: change(record.timeLimit ?? {}),
  });
}

function account(change: (limit: TimeLimit, now: number) => TimeLimit): Promise<void> {
  return inOrder(async () => {
    if ((await read()).timeLimit?.limit) {
      await changeTimeLimit((limit) => change(limit, Date.now()));
    }
  }).catch(() => {});
}

function later(work: () => void): void {
  setTimeout(work, NOTICE_DELAY);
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
  const { played, limit } = countToday(timeLimit, Date.now());
  await AsyncStorageProvider.setResponsibleGamingData({ ...record, timeLimit: limit });
  return played > timeLimit.limit * HOUR && !limit.isDailyLimitReachedPopUpShown;
}

async function handleAddCashLimitReachedPopups(): Promise<void> {
  const record = await read();
  const { addCashLimit = {} } = record;
  const period = (['daily', 'monthly'] as const).find((each) => isPassed(addCashLimit, each));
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
  later(() => {
    const data = { isDaily, limit };
    dispatchAction(updateDialogState({ type: PlatformModalType.ADD_CASH_LIMIT_REACHED, data }));
  });
  const shown = { isShown: true, timeStamp: Date.now() };
  await AsyncStorageProvider.setResponsibleGamingData({
    ...record,
    addCashLimit: { ...addCashLimit, [`${period}AddCashPopupShown`]: shown },
  });
}

function isPassed(limits: AddCashLimit, period: 'daily' | 'monthly'): boolean {
  const limit = limits[`${period}Limit`]?.limit ?? 0;
  const amount = limits[`${period}AddCashAmount`]?.amount ?? 0;
  return limit > 0 && amount > limit && !limits[`${period}AddCashPopupShown`]?.isShown;
}

/** The limits that a player has set himself, for play time and deposits; they live on the phone. */
export const ResponsibleGamingProvider = {
  timerStarts: () => account(startStretch),
  timerEnds: () => account(endStretch),
  checkTimeLimitReached,

  /**
   * Tells who has played longer than he wanted to, until he has taken note of it. Answers how to call
   * the notice off, for when he goes on to a game before it has come.
   */
  handleTimeLimitReachedPopUp(): () => void {
    let isWanted = true;
    later(() => {
      void inOrder(async () => {
        const record = await read();
        if (await checkTimeLimitReached(record)) {
          later(() =>
            queueDialog(() => {
              if (isWanted) {
                showTimeLimit(record.timeLimit?.limit ?? 0);
              }
            }),
          );
        }
      }).catch(() => {});
    });
    return () => {
      isWanted = false;
    };
  },

  handleAddCashLimitReachedPopups: () => inOrder(handleAddCashLimitReachedPopups),

  /** In hours; 0 for no limit. */
  resetTimeLimit: (hours: number) =>
    inOrder(() =>
      changeTimeLimit(() => ({
        isDailyLimitReachedPopUpShown: false,
        limit: hours,
        lastTimeStamp: Date.now(),
        totalPlayTime: 0,
      })),
    ),

  setIsDailyLimitReachedPopUpShown: () =>
    inOrder(() => changeTimeLimit((limit) => ({ ...limit, isDailyLimitReachedPopUpShown: true }))),
};
