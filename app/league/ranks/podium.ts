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

/** Badges for the ranks 1 to 3 once the ranks are final. Sizes are in px of the design. */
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

/** Scale of a profile image on the podium. The first one is the largest. */
export const getScaleFromIndex = (index: number): number => (index === 0 ? 1 : 0.75);

/** Only final ranks from 1 to 3 have a badge. The winner's banner shows lower ranks, too. */
export const hasBadge = (rank: number | undefined, isCompleted: boolean): boolean =>
  isCompleted && rank !== undefined && rank >= 1 && rank <= 3;
