/*
 * Loads and changes the player's profile and balances on request. An action reaches its worker
 * through `latest`, the worker awaits the server through `wait`, and usable data goes to the store
 * as a result action. Workers with a callback pass it the result after a failure too, so the
 * caller learns of both outcomes. All workers belong to one task, which is cancelled and started
 * again at each sign-out.
 */
import type { Task } from 'redux-saga';
import { cancel, fork, put, take } from 'redux-saga/effects';
import {
  addGoogleMail,
  fetchCurrentBalanceV2,
  getHamburgerProfileData,
  getProfileData,
  getWalletBalance,
  updateProfile,
} from '../../account/profileApi';
import { isAccepted } from '../../login/loginApi';
import { actionTypes } from '../actions/auth';
import {
  ActionTypes,
  type addGoogleMail as addGoogleMailAction,
  type ProfileResult,
  type ResultCallback,
  type updateProfileDataAction,
} from '../actions/profile';
import { callBack, latest, wait } from './steps';

interface Request {
  type: string;
  callback?: ResultCallback;
}

/**
 * `put` alone would accept any action. The parameter's type makes the compiler compare each result
 * action with `ProfileResult`.
 */
function store(result: ProfileResult) {
  return put(result);
}

function* fetchCashProfileData({ callback }: Request): Generator {
  const result = yield* wait(fetchCurrentBalanceV2);
  // This is false after a failure and undefined if the reply has no data. In both cases nothing is
  // dispatched, and the store keeps what it had.
  const response = result.success && result.body?.data;
  if (response) {
    yield store({ type: ActionTypes.FETCH_CASH_PROFILE_DATA_SUCCESS, response });
  }
  callBack(callback, result);
}

/**
 * The store is updated before the callback is called, so a callback that reads the store finds the
 * new profile.
 */
function* fetchProfileData({ callback }: Request): Generator {
  const result = yield* wait(getProfileData);
  const response = result.success && result.body?.data;
  if (response) {
    yield store({ type: ActionTypes.FETCH_PROFILE_DATA_SUCCESS, response });
  }
  callBack(callback, result);
}

/** The callback still sees the balance of before, which it compares with the new one. */
function* fetchWalletBalance({ callback }: Request): Generator {
  const result = yield* wait(getWalletBalance);
  callBack(callback, result);
  const balance = result.success && result.body?.data;
  if (balance) {
    yield store({ type: ActionTypes.FETCH_CURRENT_BALANCE_SUCCESS, balance });
  }
}

function* updateProfileData({
  requestData,
  callback,
}: ReturnType<typeof updateProfileDataAction>): Generator {
  // `wait` calls its step without arguments, so the data is bound by an arrow function.
  const result = yield* wait(() => updateProfile(requestData));
  // A request can succeed without being accepted. The store then stays unchanged, and only the
  // callback gets the answer.
  if (isAccepted(result)) {
    yield store({ type: ActionTypes.UPDATE_PROFILE_DATA_SUCCESS, response: result.body });
  }
  callBack(callback, result);
}

function* addGoogleEmail(action: ReturnType<typeof addGoogleMailAction>): Generator {
  const result = yield* wait(() => addGoogleMail(action));
  // There are three outcomes: a failed request dispatches the failure, an accepted one the
  // success, and a reply that isn't accepted neither of them. The callback gets the result in all
  // three.
  if (!result.success) {
    yield store({ type: ActionTypes.ADD_GOOGLE_MAIL_FAILURE });
  } else if (isAccepted(result)) {
    yield store({ type: ActionTypes.ADD_GOOGLE_MAIL_SUCCESS, response: result.body });
  }
  callBack(action.callback, result);
}

/**
 * This request has no callback, so a failure isn't reported from here, and the earlier data stays.
 */
function* fetchHamburgerProfileData(): Generator {
  const result = yield* wait(getHamburgerProfileData);
  const response = result.success && result.body?.data;
  if (response) {
    yield store({ type: ActionTypes.FETCH_HAMBURGER_PROFILE_DATA_SUCCESS, response });
  }
}

/**
 * Each `latest` returns at once, so all the types are being watched before the first action is
 * handled. The watchers are attached to this saga, which keeps it running and lets one cancel
 * reach them all.
 */
function* serveRequests(): Generator {
  yield latest(ActionTypes.FETCH_CASH_PROFILE_DATA, fetchCashProfileData);
  yield latest(ActionTypes.FETCH_PROFILE_DATA, fetchProfileData);
  yield latest(ActionTypes.FETCH_CURRENT_BALANCE, fetchWalletBalance);
  yield latest(ActionTypes.UPDATE_PROFILE_DATA, updateProfileData);
  yield latest(ActionTypes.ADD_GOOGLE_MAIL, addGoogleEmail);
  yield latest(ActionTypes.FETCH_HAMBURGER_PROFILE_DATA, fetchHamburgerProfileData);
}

/** A reply that comes after the sign-out would show the next user somebody else's money. */
export function* watchFetchCashProfileData(): Generator {
  while (true) {
    // `fork` doesn't wait for the requests, so the `take` below can listen for the sign-out while
    // they are served. A cancelled worker doesn't continue after its pending step, so it
    // dispatches nothing. The next round then sets up fresh watchers for the next player.
    const requests: Task = yield fork(serveRequests);
    yield take(actionTypes.LOGOUT_USER_SUCCEEDED);
    yield cancel(requests);
  }
}
