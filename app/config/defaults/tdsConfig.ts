import { HOST_URL } from '../environment';

const notice = { shouldShow: false, title: '', description: '' };

/** What players are told while the tax on a year's winnings is worked out. */
export const walletTdsDefaults = {
  gameBlockModal: {
    shouldShow: false,
    title: 'Game paused',
    description: [
      'We will be carrying out the year end tax deduction.',
      'Game play will resume in next %s',
    ],
    descriptionListReplaceText: '15 mins',
    showVideo: false,
    videoText: 'Learn how the calculation changes every year',
    imageUrl: `${HOST_URL}/images/expiryClock.webp`,
  },
  /** In the lobby, at most once in so many days. */
  lobbyModal: { pre: notice, post: notice, refund: notice, interval: 1 },
};

export type WalletTdsConfig = typeof walletTdsDefaults;
