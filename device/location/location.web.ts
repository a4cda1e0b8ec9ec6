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

async function permission(): Promise<PermissionState> {
  return (await navigator.permissions.query({ name: 'geolocation' })).state;
}

function ask(): Promise<GeolocationPosition> {
  return new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, {
      enableHighAccuracy: true,
      timeout: LOCATION_TIMEOUT_MS,
      maximumAge: MAX_LOCATION_AGE_MS,
    }),
  );
}

/** A browser knows one permission; development can let it stand for a rough place only. */
function permissionsOf(answer: PermissionAnswer): LocationPermissions {
  const isRough = answer === 'granted' && fakeDevice.knowsPlaceRoughly;
  return { fine: isRough ? 'denied' : answer, coarse: answer };
}

export async function isLocationPermitted(): Promise<boolean> {
  return (await permission()) === 'granted' && !fakeDevice.knowsPlaceRoughly;
}

/** The browser asks when somebody wants the place, and never again after a no. */
export async function askLocationPermission(): Promise<LocationPermissions> {
  if ((await permission()) === 'prompt') {
    await ask().catch(() => {});
  }
  const answers = { granted: 'granted', prompt: 'denied', denied: 'never_ask_again' } as const;
  return permissionsOf(answers[await permission()]);
}

/** Nothing tells a page whether the device's switch is off. */
export async function isLocationSwitchedOn(): Promise<boolean> {
  return fakeDevice.locationSwitchedOn;
}

export async function findLocation(): Promise<Coordinates> {
  if (!fakeDevice.locationSwitchedOn) {
    throw failure(LOCATION_FAILURE.SETTINGS_NOT_SATISFIED, 'Location is switched off');
  }
  try {
    const { coords } = await ask();
    return { latitude: coords.latitude, longitude: coords.longitude };
  } catch (error) {
    const { code, TIMEOUT, message } = error as GeolocationPositionError;
    const reason = code === TIMEOUT ? LOCATION_FAILURE.TIMEOUT : LOCATION_FAILURE.NO_PROVIDER;
    throw failure(reason, message);
  }
}

function failure(code: number, message: string): LocationFailure {
  return { code, message };
}
