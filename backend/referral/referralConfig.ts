import { REWARD, TARGETS, TIME_TO_PLAY_DAYS } from './invitations';

const total = TARGETS.length * REWARD;

const LINK_TEXT =
  'Hey! Come join me on Rara Tarvine - an exclusive Rara app from Kivora. Use my referral link: %s\n';
const CODE_TEXT = 'Or enter my referral code when you sign up: %s';

/**
 * Replaces the app's built-in invitations. Those contain only the link, which a friend who has to install
 * the app first can't use for the sign-up. The app replaces "%s" by the link, in the first text the highest
 * reward, and the code.
 */
export const invitationTexts = {
  referralMessage: `${LINK_TEXT}We both earn up to %s discount credits when you play.\n${CODE_TEXT}`,
  referralNoWinningsMessage: LINK_TEXT + CODE_TEXT,
};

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
