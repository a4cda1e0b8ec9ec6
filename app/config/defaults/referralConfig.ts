import { IS_FREE_APP } from '../environment';

/** Amounts in rupees. There is a reward whenever an invited friend has played for one of them. */
const TARGETS = [20, 100, 1000, 2500, 10_000, 100_000, 500_000];

const noOtherRewards = {
  referrerBonus: 0,
  referrerIC: 0,
  referrerDeposit: 0,
  refereeBonus: 0,
  refereeIC: 0,
  refereeDeposit: 0,
};

/** Rewards for inviting friends, and the texts about them. */
export const referralDefaults = {
  referralBlock: {
    isBlocked: false,
    title: 'Referral is unavailable at the moment.',
    desc: '',
  },
  expiry: 30,
  maxWin: 12_516,
  social: {
    title: 'Earn up to 12,516 #dc# Everytime you refer!',
    desc: 'Introduce friends to %brandName by referring them and earn upto 12,516',
  },
  rewardsDetail: {
    header: 'How are rewards Calculated?',
    tnc: 'All the calculations are applicable only when the activity of Adding Cash is successful on Rara Tarvine & all our terms & conditions are met.',
    iconText: 'Casual',
    rules: [{ point: "Player's Add cash is considered to calculate the reward." }],
  },
  howItWorks: [
    'Share your unique referral link with friends',
    'Your friend installs %brandName app and register',
    // The free build has no cash.
    IS_FREE_APP
      ? 'Win upto 12,516 #dc# as referral rewards if your friend plays within 30 days of registration'
      : 'Win 12,516 Cash as referral rewards if your friend plays games of more than ₹5 Lakh cash within 30 days of registration',
  ],
  rules: TARGETS.map((target) => ({
    target,
    name: 'Worth Cash Gameplay',
    referrerDCS: 20,
    refereeDCS: 20,
    ...noOtherRewards,
  })),
};
