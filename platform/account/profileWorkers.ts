/*
 * Connects the profile actions to the server requests. A worker sends the request, puts a
 * successful reply in the store and reports the result to the action's callback, if it has one.
 * Balance and menu data go through the shared objects in `sharedProfile`, which do the saving
 * themselves. Changes to the profile or email that end without a reply trigger new fetches.
 * `watchFetchCashProfileData` is the entry point and starts the handling again after each
 * sign-out.
 */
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
import {
  callAsync,
  runCallback,
  runEach,
  runInOrder,
  runLatest,
} from '@platform/core/workers/sagaHelpers';
import { call, put, race, take } from 'redux-saga/effects';
import { addGoogleMail, fetchCurrentBalanceV2, getProfileData, updateProfile } from './profileApi';
import { menuProfile, walletBalance } from './sharedProfile';

interface Request {
  type: string;
  callback?: ResultCallback;
}

/**
 * Wraps `put` so that the compiler accepts only actions of the type `ProfileResult`.
 */
function save(result: ProfileResult) {
  return put(result);
}

/**
 * Creates a worker that sends the request, saves the reply in the store, and then calls the
 * action's callback with the result.
 */
function createFetchWorker<Data>(
  request: () => Promise<CallResult<Envelope<Data>>>,
  toResult: (data: Data) => ProfileResult,
) {
  // Saving comes before the callback, so a callback that reads the store finds the new data.
  // Without data in the reply the store keeps its old content, but the callback still runs and
  // learns the result.
  return function* ({ callback }: Request): Generator {
    const result = yield* callAsync(request);
    const data = dataOf(result);
    if (data) {
      yield save(toResult(data));
    }
    runCallback(callback, result);
  };
}

const fetchCashProfileData = createFetchWorker(fetchCurrentBalanceV2, (response) => ({
  type: ActionTypes.FETCH_CASH_PROFILE_DATA_SUCCESS,
  response,
}));

const fetchProfileData = createFetchWorker(getProfileData, (response) => ({
  type: ActionTypes.FETCH_PROFILE_DATA_SUCCESS,
  response,
}));

/**
 * Reports to no callback. The new data reaches the menu through the store.
 */
function* reloadMenuProfile(): Generator {
  yield call(menuProfile.reload);
}

/** Calls the callback with the first result, even if the request is then repeated. */
function* reloadBalance({ callback }: Request): Generator {
  runCallback(callback, yield* callAsync(walletBalance.reload));
}

/** Without a reply the server may still have saved the change, so fetch the profile again. */
function* refetchWithoutReply(result: CallResult): Generator {
  // An error with a response means that the server has answered, so the outcome is known and
  // nothing is fetched.
  if (!result.success && !result.error.response) {
    // These are ordinary actions, picked up by the handlers in `handleActions`. The worker does
    // not wait for their replies.
    yield put(fetchProfileDataAction());
    yield put(fetchHamburgerProfileDataAction());
  }
}

function* updateProfileData({
  requestData,
  callback,
}: ReturnType<typeof updateProfileDataAction>): Generator {
  const result = yield* callAsync(() => updateProfile(requestData));
  // Saves the whole body of an accepted reply, whereas the fetch workers save only the data taken
  // out of it.
  if (isAccepted(result)) {
    yield save({ type: ActionTypes.UPDATE_PROFILE_DATA_SUCCESS, response: result.body });
  }
  runCallback(callback, result);
  yield* refetchWithoutReply(result);
}

function* addGoogleEmail(action: ReturnType<typeof addGoogleMailAction>): Generator {
  const result = yield* callAsync(() => addGoogleMail(action));
  // There are three outcomes. A failed request saves the failure, an accepted reply saves the
  // success, and a reply that was not accepted changes nothing in the store, so only the callback
  // tells the caller about it.
  if (!result.success) {
    yield save({ type: ActionTypes.ADD_GOOGLE_MAIL_FAILURE });
  } else if (isAccepted(result)) {
    yield save({ type: ActionTypes.ADD_GOOGLE_MAIL_SUCCESS, response: result.body });
  }
  runCallback(action.callback, result);
  yield* refetchWithoutReply(result);
}

function* handleActions(): Generator {
  yield runLatest(ActionTypes.FETCH_CASH_PROFILE_DATA, fetchCashProfileData);
  yield runLatest(ActionTypes.FETCH_PROFILE_DATA, fetchProfileData);
  yield runEach(ActionTypes.FETCH_CURRENT_BALANCE, reloadBalance);
  yield runInOrder(ActionTypes.UPDATE_PROFILE_DATA, updateProfileData);
  yield runLatest(ActionTypes.ADD_GOOGLE_MAIL, addGoogleEmail);
  yield runLatest(ActionTypes.FETCH_HAMBURGER_PROFILE_DATA, reloadMenuProfile);
}

/** Handles the profile actions. A sign-out cancels all requests, also those that are repeated. */
export function* watchFetchCashProfileData(): Generator {
  while (true) {
    // When the sign-out wins, `race` cancels `handleActions` along with the tasks attached to it,
    // and the loop starts fresh handlers for the next player. `handleActions` must not finish by
    // itself, because that would also end the race and start it again at once.
    yield race([call(handleActions), take(actionTypes.LOGOUT_USER_SUCCEEDED)]);
  }
}
