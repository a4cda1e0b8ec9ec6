import { IS_FREE_APP } from '../environment';

/**
 * Rewards in rupees, once an invited friend has played for `target` rupees. `referrerBonus` is for
 * the inviting player, `refereeBonus` for the friend.
 */
const REWARDS = [
  { target: 20, referrerBonus: 20, refereeBonus: 20 },
  { target: 100, referrerBonus: 5, refereeBonus: 20 },
  { target: 1000, referrerBonus: 30, refereeBonus: 10 },
  { target: 2500, referrerBonus: 60, refereeBonus: 15 },
  { target: 10_000, referrerBonus: 200, refereeBonus: 50 },
  { target: 100_000, referrerBonus: 2000, refereeBonus: 500 },
  { target: 500_000, referrerBonus: 10_201, refereeBonus: 2000 },
];

const paid = {
  expiry: 30,
  maxWin: REWARDS.reduce((sum, { referrerBonus }) => sum + referrerBonus, 0),
  social: {
    title: 'Earn up to ₹12,516 Everytime you refer!',
    desc: 'Introduce friends to Rara Tarvine by referring them and earn upto ₹12,516',
  },
  howItWorks: [
    'Share your unique referral link with friends',
    'Your friend installs Rara Tarvine app and register',
    'Win ₹12,516 Cash as referral rewards if your friend plays games of more than ₹5 Lakh cash within 30 days of registration',
  ],
  rules: REWARDS.map((reward) => ({
    ...reward,
    name: 'Worth Cash Gameplay',
    referrerIC: 0,
    referrerDeposit: 0,
    refereeIC: 0,
    refereeDeposit: 0,
  })),
};

const free = {
  expiry: 30,
  maxWin: 0,
  social: {
    title: 'Refer your friends on Rara Tarvine',
    desc: 'Get your friends to play by referring them to play exciting battles.',
  },
  howItWorks: [
    'Invite friends on the Rara Tarvine app',
    'Your friend installs the app & registers',
    'Get referral rewards for you and your friend on Rara Tarvine app',
  ],
  note: { text: 'T&C is applicable on the Rara Tarvine Pro app.', linkText: '', link: '' },
};

/**
 * Rewards for inviting friends, in apps that pay them in cash. This app uses `referralDefaults`.
 */
export const cashReferralDefaults = IS_FREE_APP ? free : paid;
