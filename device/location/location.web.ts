/*
 * Finds the location and its permission through the browser's own APIs, while `fakeDevice` adds
 * two states that a page can't get from them: a location switch and a permission for the coarse
 * location only. Both are read at each call, so a change takes effect at once.
 */
import { fakeDevice } from '../phone/fakeDevice';
import {
  type Coordinates,
  LOCATION_FAILURE,
  LOCATION_TIMEOUT_MS,
  type LocationFailure,
  type LocationPermissions,
  MAX_LOCATION_AGE_MS,
  type PermissionAnswer,
} from './locationTypes';

async function permissionState(): Promise<PermissionState> {
  return (await navigator.permissions.query({ name: 'geolocation' })).state;
}

function requestPosition(): Promise<GeolocationPosition> {
  return new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, {
      enableHighAccuracy: true,
      timeout: LOCATION_TIMEOUT_MS,
      maximumAge: MAX_LOCATION_AGE_MS,
    }),
  );
}

/** Browsers have a single location permission. `fakeDevice` can limit it to the coarse location. */
function permissionsOf(answer: PermissionAnswer): LocationPermissions {
  // With a granted permission limited to coarse, the result is `fine: 'denied'` and `coarse:
  // 'granted'`. Other answers apply to both.
  const isCoarse = answer === 'granted' && fakeDevice.allowsOnlyCoarseLocation;
  return { fine: isCoarse ? 'denied' : answer, coarse: answer };
}

export async function isLocationPermitted(): Promise<boolean> {
  return (await permissionState()) === 'granted' && !fakeDevice.allowsOnlyCoarseLocation;
}

/** Browsers ask the player when a page requests the location, and never again after a refusal. */
export async function askLocationPermission(): Promise<LocationPermissions> {
  // The position is requested only to make the browser ask. Its result is dropped, and the state
  // is read again below.
  if ((await permissionState()) === 'prompt') {
    await requestPosition().catch(() => {});
  }
  // The state is still `prompt` if the player closed the question without deciding, so the app may
  // ask again.
  const answers = { granted: 'granted', prompt: 'denied', denied: 'never_ask_again' } as const;
  return permissionsOf(answers[await permissionState()]);
}

/** Set by `fakeDevice`, because a page can't read the device's location switch. */
export async function isLocationSwitchedOn(): Promise<boolean> {
  return fakeDevice.locationSwitchedOn;
}

export async function findLocation(): Promise<Coordinates> {
  if (!fakeDevice.locationSwitchedOn) {
    throw failure(LOCATION_FAILURE.SETTINGS_NOT_SATISFIED, 'Location is switched off');
  }
  try {
    const { coords } = await requestPosition();
    return { latitude: coords.latitude, longitude: coords.longitude };
  } catch (error) {
    const { code, TIMEOUT, message } = error as GeolocationPositionError;
    // Every error except a timeout becomes `NO_PROVIDER`, even a refused permission.
    const reason = code === TIMEOUT ? LOCATION_FAILURE.TIMEOUT : LOCATION_FAILURE.NO_PROVIDER;
    throw failure(reason, message);
  }
}

function failure(code: number, message: string): LocationFailure {
  return { code, message };
}
