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
  // The answer speaks of the rough place only; whether the phone would ask for the very one, the
  // system knows.
  const { PermissionsAndroid }: { PermissionsAndroid?: AndroidPermissions } = NativeModules;
  const canAskAgain = await PermissionsAndroid?.shouldShowRequestPermissionRationale(
    'android.permission.ACCESS_FINE_LOCATION',
  );
  return { fine: refusal(canAskAgain ?? answer.canAskAgain), coarse };
}

/** The phone's own switch, for all apps. */
export function isLocationSwitchedOn(): Promise<boolean> {
  return phone.hasServicesEnabledAsync();
}

/** Offers the switch where it is off; fails with a `LocationFailure`. */
export async function findLocation(): Promise<Coordinates> {
  const isOn = await phone.hasServicesEnabledAsync();
  // Also offers the help of networks where that alone is off: satellites do without it, if slowly.
  await phone.enableNetworkProviderAsync().catch(() => {
    if (!isOn) {
      throw failure(LOCATION_FAILURE.SETTINGS_NOT_SATISFIED, 'Location is switched off');
    }
  });
  const recent = await phone.getLastKnownPositionAsync({ maxAge: MAX_LOCATION_AGE_MS });
  const search = { accuracy: phone.Accuracy.High, mayShowUserSettingsDialog: false };
  const found = recent ?? (await inTime(phone.getCurrentPositionAsync(search)));
  return { latitude: found.coords.latitude, longitude: found.coords.longitude };
}

function failure(code: number, message: string): LocationFailure {
  return { code, message };
}

function inTime<Value>(search: Promise<Value>): Promise<Value> {
  return new Promise((resolve, reject) => {
    const end = setTimeout(
      () => reject(failure(LOCATION_FAILURE.TIMEOUT, 'No place in time')),
      LOCATION_TIMEOUT_MS,
    );
    search
      .then(resolve, (error) => reject(failure(LOCATION_FAILURE.NO_PROVIDER, String(error))))
      .finally(() => clearTimeout(end));
  });
}
