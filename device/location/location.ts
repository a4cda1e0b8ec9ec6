import * as phone from 'expo-location';
import { NativeModules } from 'react-native';
import {
  type Coordinates,
  LOCATION_FAILURE,
  LOCATION_TIMEOUT_MS,
  type LocationFailure,
  type LocationPermissions,
  MAX_LOCATION_AGE_MS,
  type PermissionAnswer,
} from './locationTypes';

interface AndroidPermissions {
  shouldShowRequestPermissionRationale(permission: string): Promise<boolean>;
}

const isPrecise = ({ granted, android }: phone.LocationPermissionResponse) =>
  granted && android?.accuracy !== 'coarse';

const refusal = (canAskAgain: boolean): PermissionAnswer =>
  canAskAgain ? 'denied' : 'never_ask_again';

export async function isLocationPermitted(): Promise<boolean> {
  return isPrecise(await phone.getForegroundPermissionsAsync());
}

export async function askLocationPermission(): Promise<LocationPermissions> {
  const answer = await phone.requestForegroundPermissionsAsync();
  const coarse = answer.granted ? 'granted' : refusal(answer.canAskAgain);
  if (isPrecise(answer)) {
    return { fine: 'granted', coarse };
  }
  // `canAskAgain` is about the coarse permission only. Android knows whether it would ask for the precise
  // one again.
  const { PermissionsAndroid }: { PermissionsAndroid?: AndroidPermissions } = NativeModules;
  const canAskAgain = await PermissionsAndroid?.shouldShowRequestPermissionRationale(
    'android.permission.ACCESS_FINE_LOCATION',
  );
  return { fine: refusal(canAskAgain ?? answer.canAskAgain), coarse };
}

/** Whether location is switched on in the phone's settings, for all apps. */
export function isLocationSwitchedOn(): Promise<boolean> {
  return phone.hasServicesEnabledAsync();
}

/**
 * Returns the phone's location. If location is switched off, Android first offers to switch it on.
 * Rejects with a `LocationFailure`, or with the module's own error if the permission is missing.
 */
export async function findLocation(): Promise<Coordinates> {
  const isOn = await phone.hasServicesEnabledAsync();
  // Asks the player to switch on network location, which is faster than GPS alone. A refusal matters only
  // if location is off completely.
  await phone.enableNetworkProviderAsync().catch(() => {
    if (!isOn) {
      throw failure(LOCATION_FAILURE.SETTINGS_NOT_SATISFIED, 'Location is switched off');
    }
  });
  const recent = await phone.getLastKnownPositionAsync({ maxAge: MAX_LOCATION_AGE_MS });
  const search = { accuracy: phone.Accuracy.High, mayShowUserSettingsDialog: false };
  const found = recent ?? (await withTimeout(phone.getCurrentPositionAsync(search)));
  return { latitude: found.coords.latitude, longitude: found.coords.longitude };
}

function failure(code: number, message: string): LocationFailure {
  return { code, message };
}

function withTimeout<Value>(search: Promise<Value>): Promise<Value> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(
      () => reject(failure(LOCATION_FAILURE.TIMEOUT, 'Location request timed out')),
      LOCATION_TIMEOUT_MS,
    );
    search
      .then(resolve, (error) => reject(failure(LOCATION_FAILURE.NO_PROVIDER, String(error))))
      .finally(() => clearTimeout(timer));
  });
}
