import { actionTypes } from '@platform/core/actions/auth';
import {
  ActionTypes,
  type addGoogleMail as addGoogleMailAction,
  fetchHamburgerProfileDataAction,
  fetchProfileDataAction,
  type ProfileResult,
  type ResultCallback,
  type updateProfileDataAction,
} from '@platform/core/actions/profile';
import { type CallResult, dataOf, type Envelope, isAccepted } from '@platform/core/reply';
import { pauseAfter } from '@platform/core/utils/pauses';
import { latest, oneByOne, runCallback, wait } from '@platform/core/workers/steps';
import { call, delay, put, race, take } from 'redux-saga/effects';
import {
  addGoogleMail,
  fetchCurrentBalanceV2,
  getHamburgerProfileData,
  getProfileData,
  getWalletBalance,
  updateProfile,
} from './profileApi';

interface Request {
  type: string;
  callback?: ResultCallback;
}

function store(result: ProfileResult) {
  return put(result);
}

/** A worker that stores what a call brings, and then tells the asker how the call ended. */
function loader<Data>(
  request: () => Promise<CallResult<Envelope<Data>>>,
  toResult: (data: Data) => ProfileResult,
) {
  return function* ({ callback }: Request): Generator {
    const result = yield* wait(request);
    const data = dataOf(result);
    if (data) {
      yield store(toResult(data));
    }
    runCallback(callback, result);
  };
}

const fetchCashProfileData = loader(fetchCurrentBalanceV2, (response) => ({
  type: ActionTypes.FETCH_CASH_PROFILE_DATA_SUCCESS,
  response,
}));

const fetchProfileData = loader(getProfileData, (response) => ({
  type: ActionTypes.FETCH_PROFILE_DATA_SUCCESS,
  response,
}));

const fetchHamburgerProfileData = loader(getHamburgerProfileData, (response) => ({
  type: ActionTypes.FETCH_HAMBURGER_PROFILE_DATA_SUCCESS,
  response,
}));

/**
 * A wrong balance doesn't stay on screen because one call has failed. The callback hears of the
 * first call only, and still sees the balance of before, which it compares with the new one.
 */
function* fetchWalletBalance({ callback }: Request): Generator {
  let result = yield* wait(getWalletBalance);
  runCallback(callback, result);
  let balance = dataOf(result);
  for (let failures = 1; !balance; failures += 1) {
    yield delay(pauseAfter(failures));
    result = yield* wait(getWalletBalance);
    balance = dataOf(result);
  }
  yield store({ type: ActionTypes.FETCH_CURRENT_BALANCE_SUCCESS, balance });
}

/** A change whose answer got lost may have been made all the same: the profile tells. */
function* followUnanswered(result: CallResult): Generator {
  if (!result.success && !result.error.response) {
    yield put(fetchProfileDataAction());
    yield put(fetchHamburgerProfileDataAction());
  }
}

function* updateProfileData({
  requestData,
  callback,
}: ReturnType<typeof updateProfileDataAction>): Generator {
  const result = yield* wait(() => updateProfile(requestData));
  if (isAccepted(result)) {
    yield store({ type: ActionTypes.UPDATE_PROFILE_DATA_SUCCESS, response: result.body });
  }
  runCallback(callback, result);
  yield* followUnanswered(result);
}

function* addGoogleEmail(action: ReturnType<typeof addGoogleMailAction>): Generator {
  const result = yield* wait(() => addGoogleMail(action));
  if (!result.success) {
    yield store({ type: ActionTypes.ADD_GOOGLE_MAIL_FAILURE });
  } else if (isAccepted(result)) {
    yield store({ type: ActionTypes.ADD_GOOGLE_MAIL_SUCCESS, response: result.body });
  }
  runCallback(action.callback, result);
  yield* followUnanswered(result);
}

function* serveRequests(): Generator {
  yield latest(ActionTypes.FETCH_CASH_PROFILE_DATA, fetchCashProfileData);
  yield latest(ActionTypes.FETCH_PROFILE_DATA, fetchProfileData);
  yield latest(ActionTypes.FETCH_CURRENT_BALANCE, fetchWalletBalance);
  yield oneByOne(ActionTypes.UPDATE_PROFILE_DATA, updateProfileData);
  yield latest(ActionTypes.ADD_GOOGLE_MAIL, addGoogleEmail);
  yield latest(ActionTypes.FETCH_HAMBURGER_PROFILE_DATA, fetchHamburgerProfileData);
}

/** What a player has asked for ends with his sign-out, repetitions and all. */
export function* watchFetchCashProfileData(): Generator {
  while (true) {
    yield race([call(serveRequests), take(actionTypes.LOGOUT_USER_SUCCEEDED)]);
  }
}
