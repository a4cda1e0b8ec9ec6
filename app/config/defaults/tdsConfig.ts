/**
 * Settings for TDS, the tax on winnings, at the end of the financial year (31 March). The tax of
 * the year is deducted then, so games and payments are paused for a while.
 */

import { HOST_URL } from '../environment';

const VIDEO_TEXT = 'Learn how TDS calculation changes every year on 1st Apr.';

/** Dialog that says that something is paused while the tax is deducted. */
const blockModal = (title: string, resumes: string) => ({
  shouldShow: false,
  title,
  description: [
    'We will be carrying out year end TDS deduction activity for FY 2023-2024.',
    `${resumes} will resume in next %s`,
  ],
  descriptionListReplaceText: '15 mins',
  showVideo: false,
  videoText: VIDEO_TEXT,
  imageUrl: `${HOST_URL}/images/expiryClock.webp`,
});

const POLICY =
  'Your account balance at 31st March midnight counts towards your net winnings of the year.';

/** Explanation of the tax. Only the title is translated, the rest is the same in all languages. */
const policyDetails = (title: string) => ({
  thumbnail: `${HOST_URL}/images/tdsInsurance.webp`,
  videoUrl: '',
  title,
  info: [
    POLICY,
    'Additional TDS is deducted at 30%. The rest is carried forward as starting balance of next year.',
    'To know more, please read the TDS policy.',
  ],
});

/**
 * Rows of the tax calculation. In `formula`, a single letter is the name of the row, and other rows
 * use these names to show how they are calculated.
 */
const rows = {
  totalWithdrawals: { title: 'Total withdrawals this year', formula: 'A' },
  currentBalance: { title: 'Year ending account balance*', formula: 'B' },
  totalDeposits: { title: 'Total deposits', formula: 'C' },
  startYearBalance: { title: 'Year starting balance', formula: 'D', dividerDown: true },
  netWinnings: { title: 'Net winnings', formula: 'A+B-C-D', bold: true },
  totalTdsLiability: {
    title: 'TDS liability',
    subtitle: '30% of net winnings',
    formula: 'E',
  },
  tdsAlreadyPaid: { title: 'TDS paid on withdrawals', formula: 'F', dividerDown: true },
};
const tdsDeducted = { title: 'TDS deducted', formula: 'E-F', bold: true };
const nextYearStartBalance = {
  title: 'Starting balance for FY 2024-25',
  formula: 'B-E+F',
  bold: true,
};
const taxedRows = {
  netWinningsAlreadyTaxed: { title: 'Net winnings already taxed' },
  taxableNetWinnings: { title: 'Taxable net winnings' },
};
const UP_TO_TAX = [
  'totalWithdrawals',
  'currentBalance',
  'totalDeposits',
  'startYearBalance',
  'netWinnings',
  'totalTdsLiability',
  'tdsAlreadyPaid',
];
const footnotes = {
  bottomText:
    '*Account balance = Player Game Balance + Withdrawal Balance + amount on active tables.',
  bottomText1: '** TDS has been rounded off to the nearest rupee.',
};

/**
 * Texts in `pre` are for the time before the tax is deducted, and in `post` for the time after
 * that. Those in `refund` are for players who have paid too much.
 */
export const walletTdsDefaults = {
  showTdsPolicyDetailsVideo: false,
  addCashBlockModal: blockModal('Add Cash paused', 'Add Cash'),
  gameBlockModal: blockModal('Game paused', 'Game play'),
  withdrawBlockModal: blockModal('Withdrawal paused', 'Withdrawal'),
  withdrawTDSUpdateModal: {
    title: 'Important TDS update',
    description:
      'Deposits and withdrawals after 31st March 2024 midnight will be considered for FY 2024-25.',
    shouldShow: false,
    interval: 1,
    showVideo: false,
    videoText: VIDEO_TEXT,
  },
  tdsInfoBox: {
    shouldShow: false,
    pre: {
      title: 'TDS update as per Govt. of India',
      desc: 'TDS on your net winnings will be deducted on 31st March midnight.',
    },
    post: { title: 'TDS deducted', desc: 'TDS on your net winnings of FY 2023-24 was deducted.' },
    refund: {
      title: 'TDS adjustment/refund',
      desc: 'Claim during ITR filing from Income Tax Department.',
    },
  },
  lobbyModal: {
    /** Minimum number of days between two `pre` notices. The others are shown only once. */
    interval: 1,
    pre: {
      shouldShow: false,
      title: 'Important TDS update',
      desc: 'TDS on your net winnings will be deducted on 31st March midnight.',
    },
    post: {
      shouldShow: false,
      title: 'Starting balance for FY 2024-25  ₹%s',
      desc: 'TDS on your net winnings of FY 2023-24 was deducted.',
    },
    refund: {
      shouldShow: false,
      title:
        "As per Govt. of India's TDS policy you maybe eligible for ₹%s tds refund/adjustments.",
    },
  },
  videoBanner: { shouldShow: false, title: 'Learn how TDS is calculated every year.' },
  rewardInfo: { title: 'Congratulations!', subtitle: 'You have received a year end reward.' },
  tdsPolicyDetails: {
    English: policyDetails('How is TDS calculated every year?'),
    Telugu: policyDetails('ప్రతి సంవత్సరం TDS ఎలా లెక్కిస్తారు?'),
    Hindi: policyDetails('हर साल TDS की गणना कैसे होती है?'),
    Tamil: policyDetails('ஒவ்வொரு ஆண்டும் TDS எவ்வாறு கணக்கிடப்படுகிறது?'),
  },
  tdsBreakdown: {
    pre: {
      ...rows,
      ...taxedRows,
      currentBalance: { ...rows.currentBalance, title: 'Your current account balance*' },
      tdsToBeDeducted: { title: 'TDS to be deducted', formula: 'E-F', bold: true },
      order: [...UP_TO_TAX, 'tdsToBeDeducted'],
      title: 'TDS calculation',
      subtitle: 'FY 2023-24',
      desc: 'As of now',
      topInfo: 'TDS will be deducted on 31st March midnight.',
      footerText1: 'The amounts change with every deposit, withdrawal and game.',
      ...footnotes,
    },
    post: {
      ...rows,
      ...taxedRows,
      tdsDeducted,
      nextYearStartBalance,
      order: [...UP_TO_TAX, 'tdsDeducted', 'nextYearStartBalance'],
      title: 'TDS calculation',
      subtitle: 'FY 2023-24',
      desc: 'As of 31st March midnight',
      ...footnotes,
      postBrief: {
        currentBalance: rows.currentBalance,
        totalTdsLiability: rows.totalTdsLiability,
        tdsAlreadyPaid: rows.tdsAlreadyPaid,
        tdsDeducted: { ...tdsDeducted, button: 'calculation' },
        nextYearStartBalance,
        order: [
          'currentBalance',
          'totalTdsLiability',
          'tdsAlreadyPaid',
          'tdsDeducted',
          'nextYearStartBalance',
        ],
      },
    },
    refund: {
      totalWithdrawals: rows.totalWithdrawals,
      yearEndBalance: rows.currentBalance,
      totalDeposits: rows.totalDeposits,
      startYearBalance: rows.startYearBalance,
      netWinnings: rows.netWinnings,
      totalTdsLiability: rows.totalTdsLiability,
      tdsAlreadyPaid: rows.tdsAlreadyPaid,
      tdsDeducted,
      refund: {
        title: 'You may be eligible for a TDS refund',
        subtitle: 'Claim during ITR filing from Income Tax Department.',
      },
      nextYearStartBalance,
      order: [
        'totalWithdrawals',
        'yearEndBalance',
        'totalDeposits',
        'startYearBalance',
        'netWinnings',
        'totalTdsLiability',
        'tdsAlreadyPaid',
        'tdsDeducted',
        'refund',
        'nextYearStartBalance',
      ],
      title: 'TDS calculation',
      subtitle: 'FY 2023-24',
      desc: 'As of 31st March midnight',
      ...footnotes,
    },
  },
};

export type WalletTdsConfig = typeof walletTdsDefaults;
