import bronzeRank from '@app/assets/animations/bronzeRank.json';
import goldRank from '@app/assets/animations/goldRank.json';
import silverRank from '@app/assets/animations/silverRank.json';

const BRONZE = {
  badge: bronzeRank,
  nameContainerBG: '#DD8D51',
  lottieHeight: 85,
  nameContainerMargin: -25,
  profileImageTop: 10,
} as const;

/** How a place of honour looks once the ranks are final; sizes of the design. */
const STYLES = {
  1: {
    badge: goldRank,
    nameContainerBG: '#FFBA0C',
    lottieHeight: 120,
    nameContainerMargin: -35,
    profileImageTop: 35,
  },
  2: {
    badge: silverRank,
    nameContainerBG: '#C4C4C4',
    lottieHeight: 75,
    nameContainerMargin: -17,
    profileImageTop: 10,
  },
  3: BRONZE,
} as const;

export const getCompletedLeaderboardRankStyle = (rank: number) =>
  STYLES[rank as keyof typeof STYLES] ?? BRONZE;

/** The first place stands out. */
export const getScaleFromIndex = (index: number): number => (index === 0 ? 1 : 0.75);

/** Only the first three are given a badge, whatever the place in the list. */
export const hasBadge = (rank: number | undefined, isCompleted: boolean): boolean =>
  isCompleted && rank !== undefined && rank >= 1 && rank <= 3;
