/*
 * Answers the store actions that ask the server about a place, given by coordinates or by the name
 * of a state, and the action that loads the instant address offer. A check sends its request,
 * turns the reply into a verdict for one flow, saves it on the phone, updates the store and calls
 * the callbacks that came with the action. The order of the last steps matters, because a callback
 * may read the store.
 */
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import {
  actionTypes,
  setAllowedFlows,
  setGeoLocationInvalid,
  setGeoLocationValid,
  setInstantAddressVerificationData,
  setUserAddress,
  setUserLocation,
  type validateGeolocationAction,
  type validateStatelocationAction,
} from '@platform/core/actions/auth';
import { get, post } from '@platform/core/http';
import { AsyncStorageProvider } from '@platform/core/preferences';
import {
  type InstantAddressOffer,
  LOCATION_BLOCK_TYPE,
  type LocationRecord,
} from '@platform/core/records';
import { dataOf, type Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';
import { callAsync, runCallback, runLatest } from '@platform/core/workers/sagaHelpers';
import { put } from 'redux-saga/effects';

/** The location service uses code 3 for a timeout. */
const NOT_FETCHED = { code: 3, message: 'Could not fetch location' };

/** Shorter than for other requests, because the player waits in front of a dialog. */
const REQUEST_TIMEOUT_MS = 15_000;

type GeolocationRequest = ReturnType<typeof validateGeolocationAction>;
type StateRequest = ReturnType<typeof validateStatelocationAction>;

function apiCallForvalidateGeolocation({ latitude, longitude }: GeolocationRequest) {
  return post<Envelope<LocationRecord>>({
    url: `${baseUrl()}api/user/locationV2`,
    data: { lat: latitude, lng: longitude },
    timer: REQUEST_TIMEOUT_MS,
  });
}

/**
 * The state's name goes into the query, so it must be encoded: 'Tamil Nadu' becomes
 * 'Tamil%20Nadu'.
 */
function apiCallForvalidateStatelocation(state: string) {
  return get<Envelope<LocationRecord>>({
    url: `${baseUrl()}api/user/setUserLocation?state=${encodeURIComponent(state)}`,
    timer: REQUEST_TIMEOUT_MS,
  });
}

/** The reply has the offer in `addressValidationConfig`, not in `data`. */
function getInstantAddressVerificationData() {
  return get<Envelope & { addressValidationConfig?: InstantAddressOffer }>({
    url: `${baseUrl()}api/global/config`,
  });
}

/** With an unknown `blockType`, a location is neither valid nor restricted. */
function evaluateLocation({ blockType, allowedFlows }: LocationRecord, flow: string) {
  // Example: 'partial' with `allowedFlows` ['deposit'] is valid for 'deposit' and restricted for
  // 'join'. A missing list counts as empty, so 'partial' then restricts every flow.
  const isValid =
    blockType === LOCATION_BLOCK_TYPE.NONE ||
    (blockType === LOCATION_BLOCK_TYPE.PARTIAL && Boolean(allowedFlows?.includes(flow)));
  const isRestricted =
    blockType === LOCATION_BLOCK_TYPE.FULL ||
    (blockType === LOCATION_BLOCK_TYPE.PARTIAL && !isValid);
  return { isValid, isRestricted };
}

/** Saves only a valid location, because later checks rely on the saved one for days. */
function saveLocationResult(location: LocationRecord, isValid: boolean, state = ''): void {
  const { STRICT, NONE } = LOCATION_BLOCK_TYPE;
  // Saved for a refused location too, with the state from the reply and not the `state` argument.
  // Nothing waits for these writes, so the check goes on before they have finished.
  void AsyncStorageProvider.setStrictLocationBlockStatus({
    status: location.isStrict ? STRICT : NONE,
    state: location.state,
  });
  // A refused location leaves the earlier record as it was. The time comes from the wall clock,
  // because the age must still make sense after a restart of the app. A record with an empty
  // `state` doesn't count as fresh when it is read later.
  if (isValid) {
    void AsyncStorageProvider.setUserLocationDetail({
      isLocationRestricted: false,
      blockType: location.blockType ?? '',
      allowedFlows: location.allowedFlows ?? [],
      locationFetchedTime: Date.now(),
      state,
    });
  }
}

function* storeAddress({ address }: LocationRecord): Generator {
  // `verified` is derived here: it is true only if the address has a state. A reply without an
  // address gives `{ verified: false }`.
  yield put(setUserAddress({ ...address, verified: Boolean(address?.state) }));
}

function* storeLocation(body: Envelope<LocationRecord>, location: LocationRecord): Generator {
  yield put(setUserLocation(body));
  yield put(setAllowedFlows(location.allowedFlows, location.address?.allowedFlows));
}

/**
 * Sends the phone's location to the server, which decides about it. If the request fails, the saved
 * location and the known address stay as they are.
 */
function* validateGeoLocation(request: GeolocationRequest): Generator {
  const { locationCheckSrc, onSuccess, onError } = request;
  // Stays undefined until a usable reply has arrived, so `onError` gets a status only for a
  // failure after that point.
  let status: number | undefined;
  try {
    // A monotonic clock, so that a change of the phone's time can't distort the duration.
    const start = monotonicNow();
    const result = yield* callAsync(() => apiCallForvalidateGeolocation(request));
    const duration = elapsedSince(start);
    const location = dataOf(result);
    if (!result.success || !location) {
      // Here both callbacks are called: `onSuccess` with neither valid nor restricted, then
      // `onError`.
      yield put(setGeoLocationInvalid());
      runCallback(onSuccess, false, false, undefined, duration, false);
      runCallback(onError, NOT_FETCHED);
      return;
    }
    status = result.status;
    const { isValid, isRestricted } = evaluateLocation(location, locationCheckSrc);
    saveLocationResult(location, isValid, location.state);
    yield put(isValid ? setGeoLocationValid() : setGeoLocationInvalid());
    // Store the address before `onSuccess` is called, because the callback reads it.
    yield* storeAddress(location);
    runCallback(onSuccess, isValid, isRestricted, status, duration, false, location.country);
    // Unlike the address, these values are stored after the callback, so `onSuccess` must not
    // count on finding the new allowed flows in the store.
    yield* storeLocation(result.body, location);
  } catch {
    runCallback(onError, NOT_FETCHED, status);
  }
}

/**
 * Checks a state by its name. Unlike the check by coordinates, it calls only `onError` after a
 * failed request, leaves the valid or invalid mark of the geolocation alone, and stores everything
 * before `onSuccess`.
 */
function* validateStateLocation(request: StateRequest): Generator {
  const { state, locationCheckSrc, onSuccess, onError, fromRestrictedModal } = request;
  let status: number | undefined;
  try {
    const start = monotonicNow();
    const result = yield* callAsync(() => apiCallForvalidateStatelocation(state));
    const duration = elapsedSince(start);
    if (!result.success) {
      runCallback(onError, result.error);
      return;
    }
    status = result.status;
    const location = dataOf(result);
    if (!location) {
      runCallback(onError, new Error(NOT_FETCHED.message), status);
      return;
    }
    // In this action `locationCheckSrc` is an object that has the flow's name in `src`. In the
    // action with coordinates it is the name itself.
    const { isValid, isRestricted } = evaluateLocation(location, locationCheckSrc.src);
    // Saves the state that was asked for, not the one in the reply.
    saveLocationResult(location, isValid, state);
    yield* storeAddress(location);
    yield* storeLocation(result.body, location);
    runCallback(onSuccess, isValid, isRestricted, status, duration, fromRestrictedModal);
  } catch (error) {
    runCallback(onError, error, status);
  }
}

function* fetchInstantAddressData(): Generator {
  const result = yield* callAsync(getInstantAddressVerificationData);
  // After a failed request, the offer in the store stays as it is.
  if (result.success) {
    yield put(setInstantAddressVerificationData(result.body?.addressValidationConfig));
  }
}

/**
 * The three actions have no effect until this saga runs. The location area lists it among its
 * workers.
 */
export function* watchLocationChecks(): Generator {
  yield runLatest(actionTypes.VALIDATE_GEOLOCATION, validateGeoLocation);
  yield runLatest(actionTypes.VALIDATE_STATELOCATION, validateStateLocation);
  yield runLatest(actionTypes.FETCH_INSTANT_ADDRESS_VERIFICATION_DATA, fetchInstantAddressData);
}
