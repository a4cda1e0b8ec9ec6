/*
 * Calls the slice reducers as plain functions, without a store. An `undefined` state makes a
 * reducer start from its own initial state, and where the order of actions matters, one result is
 * passed on as the state of the next call. The cases cover rules that span several actions or
 * replies, such as which balance wins and what a sign-out clears.
 */
import { actionTypes, setUserAddress, setUserData } from '../actions/auth';
import { updateDialogState } from '../actions/dialog';
import { ActionTypes as ProfileActions, setKycStatus } from '../actions/profile';
import { REDEEM_BONUS_SUCCESS } from '../actions/redeemBonus';
import { ActionTypes } from '../actions/splash';
import { setWAlletTdsData } from '../actions/tds';
import { FETCH_TRANSACTION_LIST_SUCCESS, type TransactionAction } from '../actions/transactions';
import { authReducer } from './auth';
import { dialogReducer } from './dialog';
import { profileReducers } from './profile';
import { redeemBonusReducers } from './redeemBonus';
import { splashReducers } from './splash';
import { tdsReducers } from './tds';
import { txnReducers } from './transactions';

test('SET_USER_DATA stores the player, but does not finish the sign-in', () => {
  // The numeric id is stored as text, `userSegment` comes from `raraSegment` and not from
  // `segment`, and a `skill` of 0 is stored as 1.
  const userData = { userId: 1234, sid: 'sid-1', segment: 'any', raraSegment: 'regular', skill: 0 };
  expect(authReducer(undefined, setUserData(userData))).toMatchObject({
    isUserLoggedIn: false,
    userId: '1234',
    userSegment: 'regular',
    skill: 1,
  });
});

test('a verified address stays verified when its other fields change', () => {
  const verified = authReducer(undefined, setUserAddress({ state: 'Goa', verified: true }));
  // The second address has no `state`, and 'Goa' is gone from the result. So the address is
  // replaced as a whole, and just the `verified` flag is carried over.
  const { address } = authReducer(verified, setUserAddress({ blockType: 'none', verified: false }));
  expect(address).toEqual({ blockType: 'none', verified: true });
});

test('the balance reply and the profile reply set the same balances', () => {
  // Each purse has a different amount, so a mix-up of two purses makes the test fail.
  const purses = { cshBl: 1, bnsBl: 2, wBl: 3, dCBl: 4, iCBl: 5 };
  const shown = {
    cashBalance: 1,
    bonusBalance: 2,
    withdrawableBalance: 3,
    depositBalance: 4,
    instantCash: 5,
  };
  const balance = { ...purses, totBl: 15 };
  expect(
    profileReducers(undefined, { type: ProfileActions.FETCH_CURRENT_BALANCE_SUCCESS, balance }),
  ).toMatchObject({ ...shown, totalBalance: 15, balanceFetched: true });
  expect(
    profileReducers(undefined, {
      type: ProfileActions.FETCH_PROFILE_DATA_SUCCESS,
      response: purses,
    }),
  ).toMatchObject(shown);
});

test('a profile reply does not replace a loaded balance, which may be newer', () => {
  const balance = { dCBl: 50, totBl: 50 };
  const loaded = profileReducers(undefined, {
    type: ProfileActions.FETCH_CURRENT_BALANCE_SUCCESS,
    balance,
  });
  // The 40 of this reply must lose to the loaded 50, but the name from the same reply must still
  // be stored.
  const response = { dCBl: 40, dspnm: 'Meera' };
  expect(
    profileReducers(loaded, { type: ProfileActions.FETCH_PROFILE_DATA_SUCCESS, response }),
  ).toMatchObject({ depositBalance: 50, totalBalance: 50, displayName: 'Meera' });
});

test('kycStatusChanged is true only if the status differs from the one before', () => {
  // The state starts with the code `NOT_DONE`, so 4 counts as a change. It is also the code for
  // `COMPLETED`, or `isKycVerified` would stay false.
  const first = profileReducers(undefined, setKycStatus(4));
  expect(first).toMatchObject({ kycStatusChanged: true, isKycVerified: true });
  expect(profileReducers(first, setKycStatus(4)).kycStatusChanged).toBe(false);
});

test('a further page of transactions is added, a repeated first page ignored, and a newer one replaces all', () => {
  // Builds a reply whose `tx` numbers count down: `page(9000, 10)` holds 9000 to 8991, and
  // `page(8990, 4)` continues with 8990 to 8987.
  const page = (from: number, count: number): TransactionAction => ({
    type: FETCH_TRANSACTION_LIST_SUCCESS,
    response: { data: Array.from({ length: count }, (_, index) => ({ tx: String(from - index) })) },
  });
  const first = txnReducers(undefined, page(9000, 10));
  expect(first).toMatchObject({ allTransactionPageNumber: 10, allTransactionPageEnd: false });
  // Ten entries left the end open; these four bring the list to 14 and mark the end.
  const both = txnReducers(first, page(8990, 4));
  expect(both.transactionList).toHaveLength(14);
  expect(both.allTransactionPageEnd).toBe(true);
  // `toBe` compares identity, so the repeated page must give back the same array and not an equal
  // copy.
  expect(txnReducers(both, page(9000, 10)).transactionList).toBe(both.transactionList);
  // 9001 is newer than the first stored entry, so the 14 old entries give way to these ten and the
  // end is open again.
  expect(txnReducers(both, page(9001, 10))).toMatchObject({
    allTransactionPageNumber: 10,
    allTransactionPageEnd: false,
    transactionList: { length: 10 },
  });
});

test('a sign-out clears transactions, taxes, bonus, banners and the open dialog', () => {
  // Each slice is filled before it gets this action. On an untouched slice the checks would pass
  // even if the reducer ignored the sign-out.
  const logout = { type: actionTypes.LOGOUT_USER_SUCCEEDED };
  const response = { data: [{ tx: '9000' }] };
  const history = txnReducers(undefined, { type: FETCH_TRANSACTION_LIST_SUCCESS, response });
  expect(txnReducers(history, logout).transactionList).toEqual([]);
  const taxes = tdsReducers(undefined, setWAlletTdsData({ deductions: 120 }));
  expect(tdsReducers(taxes, logout).walletTdsData).toMatchObject({ deductions: null });
  const voucher = redeemBonusReducers(undefined, { type: REDEEM_BONUS_SUCCESS, amount: 50 });
  expect(redeemBonusReducers(voucher, logout).redeemAmount).toBe(0);
  const type = ActionTypes.GET_ADD_CASH_BANNER_JSON_SUCCEEDED;
  const offered = splashReducers(undefined, { type, response: [{ name: 'Yours' }] });
  expect(splashReducers(offered, logout).addCashBanners).toEqual([]);
  const dialog = dialogReducer(undefined, updateDialogState({ type: 'VIDEO_PLAYER' }));
  expect(dialogReducer(dialog, logout).type).toBe('NONE');
});

test('GET_CONFIG_SUCCEEDED replaces missing and invalid settings by defaults', () => {
  const config = (response: object) =>
    splashReducers(undefined, { type: ActionTypes.GET_CONFIG_SUCCEEDED, response });
  // Two results differ from the initial state: a missing `claimSuccessAutoCloseTime` turns 3000
  // into false, and a missing `maxUPIAppsToShow` turns 6 into undefined.
  expect(config({ apiCallTimeout: 0 })).toMatchObject({
    apiCallTimeout: 65_000,
    claimSuccessAutoCloseTime: false,
    maxUPIAppsToShow: undefined,
  });
  expect(config({ apiCallTimeout: 9 }).apiCallTimeout).toBe(9);
  // `Number('soon')` is NaN, which is falsy like the 0 above, so the default applies.
  expect(config({ apiCallTimeout: 'soon' }).apiCallTimeout).toBe(65_000);
});
