/*
 * Derives the content of the referral screen from the same targets, reward and time limit that the
 * payments use, so changing one of these constants changes the promised maximum, the texts and the
 * list of rules together.
 */
import { REWARD, TARGETS, TIME_TO_PLAY_DAYS } from './invitations';

/**
 * The maximum for one player from one invitation: 7 targets × 20 = 140 discount credits.
 */
const total = TARGETS.length * REWARD;

/**
 * Rewards and texts of the referral screen, for both builds. The app's built-in texts promise more
 * than `payRewards` pays.
 */
export const referralConfig = {
  referralBlock: { isBlocked: false },
  expiry: TIME_TO_PLAY_DAYS,
  maxWin: total,
  social: {
    title: `Earn up to ${total} #dc# Everytime you refer!`,
    desc: `Introduce friends to %brandName. Both of you earn up to ${total} Discount Credits`,
  },
  rewardsDetail: {
    header: 'How are rewards Calculated?',
    iconText: 'Casual',
    rules: [{ point: 'The entry fees of all battles that your friend plays are added up.' }],
    tnc: 'Cancelled battles do not count.',
  },
  howItWorks: [
    'Share your unique referral link with friends',
    'Your friend installs %brandName app and register',
    `Win up to ${total} #dc# if your friend plays battles with an entry fee within ${TIME_TO_PLAY_DAYS} days of registration`,
  ],
  rules: TARGETS.map((target) => ({
    target,
    name: 'Worth Cash Gameplay',
    referrerDCS: REWARD,
    refereeDCS: REWARD,
  })),
};
