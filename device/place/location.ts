/*
 * Asks for access to the phone's location and finds its position through `expo-location`.
 * `permissionsOf` splits the library's single answer into fine and coarse access. `findPlace`
 * prefers a recent known position to a new search, which `inTime` limits. It doesn't request the
 * permission itself, so this must be granted beforehand.
 */
import * as phone from 'expo-location';
import { Linking } from 'react-native';
import {
  LOCATION_FAILURE,
  LONGEST_SEARCH,
  type LocationFailure,
  type LocationPermissions,
  OLDEST_PLACE,
  type PermissionAnswer,
  type Place,
} from './locationTypes';

function permissionsOf(answer: phone.LocationPermissionResponse): LocationPermissions {
  const refused: PermissionAnswer = answer.canAskAgain ? 'denied' : 'never_ask_again';
  // With approximate access Android still answers `granted`, so the accuracy decides: `coarse` is
  // then granted, while `fine` counts as refused.
  const isCoarse = answer.granted && answer.android?.accuracy === 'coarse';
  return {
    fine: answer.granted && !isCoarse ? 'granted' : refused,
    coarse: answer.granted ? 'granted' : refused,
  };
}

export async function isLocationPermitted(): Promise<boolean> {
  return permissionsOf(await phone.getForegroundPermissionsAsync()).fine === 'granted';
}

export async function askLocationPermission(): Promise<LocationPermissions> {
  return permissionsOf(await phone.requestForegroundPermissionsAsync());
}

/** The phone's own switch, for all apps. */
export function isLocationSwitchedOn(): Promise<boolean> {
  return phone.hasServicesEnabledAsync();
}

/** Offers the switch where it is off; fails with a `LocationFailure`. */
export async function findPlace(): Promise<Place> {
  if (!(await phone.hasServicesEnabledAsync())) {
    await phone.enableNetworkProviderAsync().catch(() => {
      throw failure(LOCATION_FAILURE.SETTINGS_NOT_SATISFIED, 'Location is switched off');
    });
  }
  const recent = await phone.getLastKnownPositionAsync({ maxAge: OLDEST_PLACE });
  const found =
    recent ?? (await inTime(phone.getCurrentPositionAsync({ accuracy: phone.Accuracy.High })));
  return { latitude: found.coords.latitude, longitude: found.coords.longitude };
}

function failure(code: number, message: string): LocationFailure {
  return { code, message };
}

/**
 * Whichever comes first, the result or the timer, settles the promise, and the later one has no
 * effect. A timeout doesn't stop the search, it only ends the waiting.
 */
function inTime<Value>(search: Promise<Value>): Promise<Value> {
  return new Promise((resolve, reject) => {
    const end = setTimeout(
      () => reject(failure(LOCATION_FAILURE.TIMEOUT, 'No place in time')),
      LONGEST_SEARCH,
    );
    search
      .then(resolve, (error) => reject(failure(LOCATION_FAILURE.NO_PROVIDER, String(error))))
      .finally(() => clearTimeout(end));
  });
}

export function openAppSettings(): Promise<void> {
  return Linking.openSettings();
}
