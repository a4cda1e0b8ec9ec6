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
import { latest, runCallback, wait } from '@platform/core/workers/steps';
import { put } from 'redux-saga/effects';

/** The location service's own code for a position that came too late. */
const NOT_FETCHED = { code: 3, message: 'Could not fetch location' };

/** Milliseconds: the player waits before a sheet that can only tell him to wait. */
const LONGEST = 15_000;

type GeolocationRequest = ReturnType<typeof validateGeolocationAction>;
type StateRequest = ReturnType<typeof validateStatelocationAction>;

function apiCallForvalidateGeolocation({ latitude, longitude }: GeolocationRequest) {
  return post<Envelope<LocationRecord>>({
    url: `${baseUrl()}api/user/locationV2`,
    data: { lat: latitude, lng: longitude },
    timer: LONGEST,
  });
}

function apiCallForvalidateStatelocation(state: string) {
  return get<Envelope<LocationRecord>>({
    url: `${baseUrl()}api/user/setUserLocation?state=${encodeURIComponent(state)}`,
    timer: LONGEST,
  });
}

/** The offer lies beside the envelope's own fields. */
function getInstantAddressVerificationData() {
  return get<Envelope & { addressValidationConfig?: InstantAddressOffer }>({
    url: `${baseUrl()}api/global/config`,
  });
}

/** A place that the server neither allows nor blocks is not valid, and not restricted either. */
function evaluateLocation({ blockType, allowedFlows }: LocationRecord, flow: string) {
  const isValid =
    blockType === LOCATION_BLOCK_TYPE.NONE ||
    (blockType === LOCATION_BLOCK_TYPE.PARTIAL && Boolean(allowedFlows?.includes(flow)));
  const isRestricted =
    blockType === LOCATION_BLOCK_TYPE.FULL ||
    (blockType === LOCATION_BLOCK_TYPE.PARTIAL && !isValid);
  return { isValid, isRestricted };
}

/** Later checks trust the stored place for days, so only one that the server allows is kept. */
function saveLocationResult(place: LocationRecord, isValid: boolean, state = ''): void {
  const { STRICT, NONE } = LOCATION_BLOCK_TYPE;
  void AsyncStorageProvider.setStrictLocationBlockStatus({
    status: place.isStrict ? STRICT : NONE,
    state: place.state,
  });
  if (isValid) {
    void AsyncStorageProvider.setUserLocationDetail({
      isLocationRestricted: false,
      blockType: place.blockType ?? '',
      allowedFlows: place.allowedFlows ?? [],
      locationFetchedTime: Date.now(),
      state,
    });
  }
}

function* storeAddress({ address }: LocationRecord): Generator {
  yield put(setUserAddress({ ...address, verified: Boolean(address?.state) }));
}

function* storeLocation(body: Envelope<LocationRecord>, place: LocationRecord): Generator {
  yield put(setUserLocation(body));
  yield put(setAllowedFlows(place.allowedFlows, place.address?.allowedFlows));
}

/** A check that failed says nothing of the place: what is known of it stays. */
function* validateGeoLocation(request: GeolocationRequest): Generator {
  const { locationCheckSrc, onSuccess, onError } = request;
  let status: number | undefined;
  try {
    const start = monotonicNow();
    const result = yield* wait(() => apiCallForvalidateGeolocation(request));
    const duration = elapsedSince(start);
    const place = dataOf(result);
    if (!result.success || !place) {
      yield put(setGeoLocationInvalid());
      runCallback(onSuccess, false, false, undefined, duration, false);
      runCallback(onError, NOT_FETCHED);
      return;
    }
    status = result.status;
    const { isValid, isRestricted } = evaluateLocation(place, locationCheckSrc);
    saveLocationResult(place, isValid, place.state);
    yield put(isValid ? setGeoLocationValid() : setGeoLocationInvalid());
    // Whoever asked judges by the address as well.
    yield* storeAddress(place);
    runCallback(onSuccess, isValid, isRestricted, status, duration, false, place.country);
    yield* storeLocation(result.body, place);
  } catch {
    runCallback(onError, NOT_FETCHED, status);
  }
}

function* validateStateLocation(request: StateRequest): Generator {
  const { state, locationCheckSrc, onSuccess, onError, fromRestrictedModal } = request;
  let status: number | undefined;
  try {
    const start = monotonicNow();
    const result = yield* wait(() => apiCallForvalidateStatelocation(state));
    const duration = elapsedSince(start);
    if (!result.success) {
      runCallback(onError, result.error);
      return;
    }
    status = result.status;
    const place = dataOf(result);
    if (!place) {
      runCallback(onError, new Error(NOT_FETCHED.message), status);
      return;
    }
    const { isValid, isRestricted } = evaluateLocation(place, locationCheckSrc.src);
    saveLocationResult(place, isValid, state);
    yield* storeAddress(place);
    yield* storeLocation(result.body, place);
    runCallback(onSuccess, isValid, isRestricted, status, duration, fromRestrictedModal);
  } catch (error) {
    runCallback(onError, error, status);
  }
}

function* fetchInstantAddressData(): Generator {
  const result = yield* wait(getInstantAddressVerificationData);
  if (result.success) {
    yield put(setInstantAddressVerificationData(result.body?.addressValidationConfig));
  }
}

export function* watchLocationChecks(): Generator {
  yield latest(actionTypes.VALIDATE_GEOLOCATION, validateGeoLocation);
  yield latest(actionTypes.VALIDATE_STATELOCATION, validateStateLocation);
  yield latest(actionTypes.FETCH_INSTANT_ADDRESS_VERIFICATION_DATA, fetchInstantAddressData);
}
