import { leaderboardLottie } from '@app/assets/animations';

const BRONZE = {
  badge: leaderboardLottie.bronzeRank,
  nameContainerBG: '#DD8D51',
  lottieHeight: 85,
  nameContainerMargin: -25,
  profileImageTop: 10,
} as const;

/** How a place of honour looks once the ranks are final; sizes of the design. */
const STYLES = {
  1: {
    badge: leaderboardLottie.goldRank,
    nameContainerBG: '#FFBA0C',
    lottieHeight: 120,
    nameContainerMargin: -35,
    profileImageTop: 35,
  },
  2: {
    badge: leaderboardLottie.silverRank,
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
