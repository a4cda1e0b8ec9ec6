/**
 * Constants for the pages that show the player's transactions. The pages themselves aren't part of
 * this project.
 */

import { normalize } from '@platform/core/screen';
import { myTransactions } from '@platform/core/texts/myTransactions';
import { MONTHS } from '@platform/core/utils/dates';

/**
 * `as const` keeps each value as a literal type, so a mistyped category fails to compile instead
 * of passing as a plain string.
 */
export const TRANSACTION_CATEGORY = {
  ALL: 'ALL',
  ADDCASH: 'ADDCASH',
  CASHGAMES: 'CASHGAMES',
  WITHDRAWAL: 'WITHDRAWAL',
  REWARDS: 'REWARDS',
  TDS: 'TDS',
  OTHERS: 'OTHERS',
  OLD_TXNS: 'OLD_TXNS',
  INVOICE: 'INVOICE',
} as const;

/** Effect of a transaction on the balance. */
export const TRANSACTION_TYPE = {
  CREDIT: { key: 'Credit', sign: '+', info: myTransactions.creditedTo },
  DEBIT: { key: 'Debit', sign: '-', info: myTransactions.debitedFrom },
  NA: { key: 'NA', sign: '', info: myTransactions.noChangeBalance },
} as const;

/**
 * Compare with the values, not the key names: IN_PROGRESS is 'Processing', so a check for
 * 'IN_PROGRESS' or 'In Progress' would not match it.
 */
export const TRANSACTION_STATUS = {
  SUCCESS: 'Success',
  IN_PROGRESS: 'Processing',
  FAILURE: 'Failure',
} as const;

export { WITHDRAW_TRANSACTION_STATUS as WITHDRAWAL_CONSTANTS } from '@platform/core/constants';

export const SUB_TRANSACTION_TYPES = {
  ADD_CASH_AMOUNT: 'addCashAmount',
  DISCOUNT_CREDITS: 'discountCredits',
  GST: 'gst',
  NO_CHANGE_IN_BALANCE: 'noChangeInBalance',
  PLAYER_GAME_BALANCE: 'playerGameBalance',
} as const;

/**
 * Two of these values name an action, such as 'moveToGameBalance' for GAME_BALANCE.
 * 'discountCredits' is also a value of `SUB_TRANSACTION_TYPES`, so that string alone doesn't tell
 * which of the two tables it belongs to.
 */
export const TRANSACTION_FOOTER_ROW_INFO_TYPE = {
  GAME_BALANCE: 'moveToGameBalance',
  BANK_ACCOUNT: 'withdrawToBank',
  DISCOUNT_CREDITS: 'discountCredits',
} as const;

export const TRANSACTION_DETAILS_ROUTE = {
  ALL_TRANSACTIONS: 'All Transactions',
  WITHDRAWAL: 'Withdrawal',
  TDS_INFO: 'Tds Info',
} as const;

export const TRANSACTION_TAG_TYPE_GST = { SUPERBOOST: 'SuperBoost' } as const;

/** Tabs of the page that shows older transactions. */
export const TRANSACTIONS_OLD = { ALL: 0, WITHDRAWAL: 1 } as const;

/**
 * Both fields are optional because some details have only one of them: DEAL_ID has a label but no
 * identifier, and CREATED_AT has an identifier but no label. Code that reads an entry must handle
 * either gap.
 */
interface Detail {
  /** Name of the detail in the server's data. */
  identifier?: string;
  /** Label of the detail on the page. */
  value?: string;
}

/**
 * Adds to each entry its own name in the table, so that an entry passed around alone still tells
 * which one it is. For example, `TDS_ID: { identifier: 'Tds Id' }` becomes `{ key: 'TDS_ID',
 * identifier: 'Tds Id' }`. `Object.fromEntries` loses the exact key names in its type, and the
 * cast restores them.
 */
const details = <Key extends string>(table: Record<Key, Detail>) =>
  Object.fromEntries(
    Object.entries<Detail>(table).map(([key, detail]) => [key, { key, ...detail }]),
  ) as Readonly<Record<Key, Detail & { key: Key }>>;

/**
 * An identifier is not unique here: 'Table Id' belongs to both TABLE_ID and HAND_ID, so a search
 * by identifier must choose between them, while `key` tells them apart. The spelling also varies,
 * with 'createdAt' beside 'Tds Amount', so identifiers have to be matched exactly as written.
 */
export const TRANSACTION_DETAILS_KEY = details({
  DEPOSIT: { identifier: 'Deposit', value: myTransactions.deposit },
  WINNINGS: { identifier: 'Winnings', value: myTransactions.winnings },
  BONUS: { identifier: 'Bonus', value: myTransactions.bonus },
  EXTRA_CASH: { identifier: 'Extra Cash', value: myTransactions.extraCash },
  LEADERBOARD_ID: { identifier: 'Leaderboard Id', value: myTransactions.leaderboardId },
  CONTEST_ID: { identifier: 'Contest Id', value: myTransactions.contestId },
  TOURNAMENT_ID: { identifier: 'Tournament Id', value: myTransactions.tournamentId },
  BATTLE_ID: { identifier: 'Battle Id', value: myTransactions.battleId },
  TABLE_ID: { identifier: 'Table Id', value: myTransactions.tableId },
  // The same detail as TABLE_ID, labelled for games that are played in hands.
  HAND_ID: { identifier: 'Table Id', value: myTransactions.handId },
  DEAL_ID: { value: myTransactions.dealId },
  GAME_ID: { value: myTransactions.gameId },
  CREATED_AT: { identifier: 'createdAt' },
  UPDATED_AT: { identifier: 'updatedAt' },
  TXN_ID: { identifier: 'TxnId', value: myTransactions.transactionId },
  REASON: { identifier: 'Reason' },
  TDS_AMOUNT: { identifier: 'Tds Amount' },
  TDS_ID: { identifier: 'Tds Id' },
  WITHDRAWAL_ID: { identifier: 'Withdrawal Id' },
});

/**
 * Ids of the games in the transactions. The lobby server has another id for Rara: see
 * `app/protocol/lobby/vocabulary.ts`.
 */
export const GAME_ID = { FANTASY: 1, RARA: 228, POKER: 101, RUMMY: 102 } as const;
/**
 * `Partial` makes the compiler treat a lookup as possibly undefined, so callers need a fallback:
 * 228 gives 'Rara', but an id outside the table, such as 5, gives undefined.
 */
export const GAME_ID_MAPPING: Readonly<Partial<Record<number, string>>> = {
  [GAME_ID.FANTASY]: 'Fantasy Sports',
  [GAME_ID.RARA]: 'Rara',
  [GAME_ID.POKER]: 'Poker',
  [GAME_ID.RUMMY]: 'Rummy',
};
export const CASUAL_GAMES = 'Casual Games';

/**
 * LOADING is 0 and therefore falsy, while NOT_VERIFIED and VERIFIED are both truthy. A plain truth
 * test can't tell whether the address is verified, so compare with the constants.
 */
export const EMAIL_STATUS = { LOADING: 0, NOT_VERIFIED: 1, VERIFIED: 2 } as const;

export const REPORTS_TYPE = { transactionsReport: 'txns', tdsReport: 'tds' } as const;

/** First letters of the branch codes (IFSC) of a payments bank. */
export const IFSC_PREFIX = { PAYTM: 'PYTM' } as const;

/**
 * Another name for the shared `MONTHS`, not a copy of it.
 */
export const months = MONTHS;
// biome-ignore format: a list of words
export const MONTHS_STRING = [
  'January', 'February', 'March', 'April', 'May', 'June', 'July', 'August', 'September', 'October',
  'November', 'December',
] as const;

export const GENERAL_CONSTANTS = {
  SPACE: ' ',
  RUPEE_SIGN: '₹',
  INTERPUNCT: '•',
  COLON: ':',
  EMPTY_STRING: '',
  HASH: '#',
} as const;

/** Keys of `platformImages`. */
export const TRANSACTION_IMAGES = {
  BACK_BUTTON: 'back_icon_with_border',
  SOMETHING_WENT_WRONG: 'something_went_wrong_titanic',
  DEPOSIT: 'deposit_green_bg',
  WINNINGS: 'winnings_icon_yellow_bg',
  BONUS: 'bonus_icon_pink_bg',
  EXTRA_CASH: 'extra_cash_blue_bg',
  COPY: 'copy_grey',
  TXN_REPORT: 'Report',
  WHITE_ARROW: 'arrow_right_white',
  INFO: 'info_square',
  CLOSE: 'close_white',
  ERROR: 'error_404_image',
  NO_DATA: 'no_data_image',
  WITHDRAWAL_LIGHT: 'light_wo_circle',
  DOWNLOAD: 'download_report',
  NAVIGATE_IN: 'navigate_in_curved',
  TRIANGLE_ICON: 'triangle',
  PLAYER_GAME_BALANCE: 'playerGameBalance',
  WITHDRAWABLE_BALANCE: 'withdrawableBalance',
} as const;

export const ON_END_REACHED_THRESHOLD = 0.2;
export const COACHMARK_DELAY = 200;
export const MAX_CARDS = 10;
export const OPACITY = 1;
export const ACTIVE_OPACITY = 0.6;
/**
 * The same 60 as in `ANIMATION_START_THRESHOLD`, but not passed through `normalize`, so the two
 * need not be equal at run time.
 */
export const WITHDRAWAL_THRESHOLD = 60;
export const MAX_PAYMENT_MODE_TEXT_SIZE = 32;
export const ANIMATION_DURATION = 500;
/**
 * `normalize` runs once, when this module is loaded. The result then stays fixed, as do the other
 * normalized sizes below.
 */
export const ANIMATION_START_THRESHOLD = normalize(60);
export const MARGIN_SHIFT_VAL = normalize(-150);
export const TXN_CARD_HEIGHT = normalize(100);
/**
 * Before normalizing, this is 20 less than `TXN_CARD_HEIGHT`. A list that mixes both kinds of card
 * can't use one height for all of them.
 */
export const TXN_CARD_WO_TITLE_HEIGHT = normalize(80);
export const ON_SCROLL_EVENT = 'onScrollMyTransactions';
