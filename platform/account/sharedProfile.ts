import { ActionTypes, type ProfileResult } from '@platform/core/actions/profile';
import { dataOf } from '@platform/core/reply';
import { keepCurrent } from '@platform/core/serverData';
import { dispatchAction } from '@platform/core/store';
import { getHamburgerProfileData, getWalletBalance } from './profileApi';

function save(result: ProfileResult): boolean {
  dispatchAction(result);
  return true;
}

export const walletBalance = keepCurrent({
  request: getWalletBalance,
  save(result) {
    const balance = dataOf(result);
    return balance ? save({ type: ActionTypes.FETCH_CURRENT_BALANCE_SUCCESS, balance }) : false;
  },
  // Bonuses and credits can expire at midnight.
  changesAfter: ['connection', 'money', 'newDay'],
});

/**
 * Name, picture, referral code, KYC status and number of missions, as the menu shows them. The menu
 * requests them when it opens.
 */
export const menuProfile = keepCurrent({
  request: getHamburgerProfileData,
  save(result) {
    const response = dataOf(result);
    return response
      ? save({ type: ActionTypes.FETCH_HAMBURGER_PROFILE_DATA_SUCCESS, response })
      : false;
  },
  changesAfter: [],
});
