/*
 * Extends the basic responsible gaming texts with the choices, bounds and messages of the limits
 * page. The shared "limit reached" messages are spread in first and the page's own fields follow,
 * so a field of the same name here would win. The bounds are plain data and are also written out
 * by hand in the texts, so change both together: `maxLimit: 999_999` appears as ₹9,99,999, in
 * Indian digit grouping.
 */
import { RESPONSIBLE_GAMING_URL } from '../environment';
import { responsibleGamingDefaults } from './platformConfig';

/**
 * `daily` and `monthly` are spread one by one below. Spreading `addCashLimit` as a whole wouldn't
 * be enough, since the new `daily` and `monthly` objects would replace the old ones and drop their
 * `limitReachedMessage`. Placeholders are told apart only by position: in `dailyAndMonthly` the
 * first "%s" is the daily amount and the second the monthly one.
 */
const { timeLimit, addCashLimit } = responsibleGamingDefaults;

/** Adds the settings for the page where players limit their playing time and the cash they add. */
export const allLimitDefaults = {
  timeLimit: {
    ...timeLimit,
    successToastMessage: 'Daily game time limit set to %s.',
    clearLimitToastMessage: 'No time limit set.',
    /** Limits that the player can choose, in hours per day. */
    options: [2, 4, 6, 8],
  },
  addCashLimit: {
    daily: {
      ...addCashLimit.daily,
      minLimit: 100,
      maxLimit: 999_999,
      placeHolderText: 'Enter Amount (min ₹100)',
      minErrorMessage: 'Daily limit needs to be more than ₹100',
      maxErrorMessage: 'Daily limit needs to be less than ₹9,99,999',
    },
    monthly: {
      ...addCashLimit.monthly,
      minLimit: 250,
      maxLimit: 9_999_999,
      placeHolderText: 'Enter Amount (min ₹250)',
      minErrorMessage: 'Monthly limit needs to be more than ₹250',
      maxErrorMessage: 'Monthly limit needs to be less than ₹99,99,999',
    },
    successToastMessage: {
      daily: 'Daily add cash limit set to ₹%s.',
      monthly: 'Monthly add cash limit set to ₹%s.',
      dailyAndMonthly: 'Daily add cash limit set to ₹%s and monthly limit set to ₹%s.',
      noLimit: 'No add cash limit set.',
    },
  },
  responsibleGamingCardInfo: {
    ADD_CASH: [
      {
        title: 'Add Cash Limits',
        description:
          'Decide how much cash you can add in a day and in a month. Once a limit is reached, you can add cash again when the next day or month begins.',
      },
    ],
    TIME_LIMIT: [
      {
        title: 'Time Spent Limit',
        description:
          'Decide how many hours you want to play in a day. We let you know once you have reached your limit.',
      },
    ],
    LEARN_MORE: [
      {
        title: 'Guidelines for responsible gaming',
        description:
          'Games are meant to be fun. Play for entertainment, within your means and within your time.',
        extraPoints: [
          'You must be 18 years or older to play.',
          'Set limits on the cash that you add and on the time that you play every day.',
          'You will be notified when you exceed a limit.',
        ],
        url: RESPONSIBLE_GAMING_URL,
      },
    ],
  },
};
