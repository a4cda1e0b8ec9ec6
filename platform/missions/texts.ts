import { COLORS } from '@platform/ui/colors';
import type { MissionItem } from './missionsApi';
import { MISSION_STATUS, type MissionStatus, monthNames } from './vocabulary';

/** Returns whether the reward can be claimed now. */
export function isClaimable({ isClaimBtn, isClaim }: MissionItem): boolean {
  return Boolean(isClaimBtn && isClaim);
}

/** Returns the text for screen readers, with a word instead of the discount-credit logo. */
export const toSpokenText = (text = '') => text.replaceAll('#dc#', 'credits');

export function hasCallToAction(mission: MissionItem): boolean {
  return isClaimable(mission) || Boolean(mission.btnTxt && !mission.expired);
}

export function getTextKeyWithStatus(mission: MissionItem, status: MissionStatus) {
  const titles = {
    [MISSION_STATUS.ACTIVE]: mission.mName,
    [MISSION_STATUS.COMPLETED]: mission.rewardTxt,
    [MISSION_STATUS.EXPIRED]: mission.expMsg,
  };
  return { title: titles[status], subTitle: mission.desc };
}

export function getMissionDetailsTextColor(status: MissionStatus, expired?: boolean) {
  if (expired || status === MISSION_STATUS.EXPIRED) {
    return { title: COLORS.white14, subTitle: COLORS.white14 };
  }
  const isCompleted = status === MISSION_STATUS.COMPLETED;
  return { title: isCompleted ? COLORS.springGreen : COLORS.white, subTitle: COLORS.white };
}

/**
 * Returns a mixture of two colours: `end` for a progress of 0, `start` for 1. Both need the form
 * "#RRGGBB".
 */
export function getProgressColor(
  progress = 1,
  start: string = COLORS.springGreen,
  end: string = COLORS.yellow14,
): string {
  const channels = [1, 3, 5].map((place) => {
    const [from, to] = [end, start].map((color) =>
      Number.parseInt(color.slice(place, place + 2), 16),
    );
    return Math.ceil((to ?? 0) * progress + (from ?? 0) * (1 - progress));
  });
  return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}

function ordinal(day: number): string {
  const suffix = day > 10 && day < 14 ? undefined : ['th', 'st', 'nd', 'rd'][day % 10];
  return `${day}${suffix ?? 'th'}`;
}

function expiryParts(isPast?: boolean, expired?: boolean, expiry = 0) {
  const [now, end] = [new Date(), new Date(expiry)];
  const isThisMonth = end.getFullYear() === now.getFullYear() && end.getMonth() === now.getMonth();
  const days = isThisMonth ? end.getDate() - now.getDate() : undefined;
  return {
    word: isPast || expired ? 'Expired' : 'Expires',
    day: days === 0 ? 'Today' : days === 1 ? 'Tomorrow' : undefined,
    date: `${ordinal(end.getDate())} ${monthNames[end.getMonth()]}`,
    year: end.getFullYear(),
  };
}

/** Returns "Expires Today" or "Expired on 3rd Mar '25", for example. */
export function getExpiryDateText(isPast?: boolean, expired?: boolean, expiry?: number): string {
  const { word, day, date, year } = expiryParts(isPast, expired, expiry);
  return day ? `${word} ${day}` : `${word} on ${date} '${year % 100}`;
}

/** Returns the same text in two parts for two colours, and with a four-digit year. */
export function getExpiryDateSplitText(
  isPast?: boolean,
  expired?: boolean,
  expiry?: number,
): [string, string] {
  const { word, day, date, year } = expiryParts(isPast, expired, expiry);
  return day ? [`${word} `, day] : [`${word} on `, `${date} ${year}`];
}
