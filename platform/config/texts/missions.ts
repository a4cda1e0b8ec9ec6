/**
 * Holds the texts for missions, rakeback, offers and claiming rewards. Lists that can be empty
 * have their own texts, and some texts contain fixed line breaks or a `%s` to fill.
 */
export const missions = {
  missions: 'Missions',
  rakeback: 'Rakeback',
  viewAll: 'View all',
  claimReward: 'Claim Reward',
  claimNow: 'Claim Now',
  toClaim: 'Claim',
  pokerForRewards: 'Play poker to earn points and claim rewards',
  appNotInstalled: 'App not installed',
} as const;

/**
 * Missions and rakeback have separate texts for an empty list, an empty completed list and an
 * empty expired list. `claimSuccessTitle` ends without an amount, and `claimInfo` refers to "this
 * amount", so the amount has to be shown between them.
 */
export const gameMissions = {
  /** "%s" can be the name of another game. This app leaves it empty. */
  noMissions: 'You don’t have any active missions. Play %s \ncash games to unlock more missions.',
  playAndEarn: 'Play & Earn',
  allMissions: 'All\nMissions',
  claimFailed: 'Failed to claim the reward',
  claimSuccessTitle: 'Congratulations\nyou’ve successfully claimed',
  claimInfo:
    'We’ve added this amount to your wallet.\nYou can use this amount to play games as applied T&C.',
  tnc: 'Important T&C’s',
  emptyList: 'You don’t have any mission yet.',
  emptyCompletedList: 'You haven’t completed any missions yet.',
  emptyExpiredList: 'No expired missions to be shown.',
  rakebackEmptyList: 'You don’t have any rakeback yet.',
  rakebackEmptyCompletedList: 'You haven’t completed any rakeback yet.',
  rakebackEmptyExpiredList: 'No expired rakeback to be shown.',
} as const;

export const offerBanner = {
  offerText: 'Offers',
  noOfferText: 'You don’t have any offers yet, \ncome back later.',
} as const;

export const portfolio = { play: 'Play' } as const;
