/*
 * Checks how `location.ts` turns the answers of a mocked `expo-location` into permissions,
 * coordinates and failures. The mock reads `mockAllowed` and `mockSettings` at each call, so a
 * test changes these objects before it calls the code. Changes stay in place for the steps that
 * follow.
 */
import { NativeModules } from 'react-native';
import { askLocationPermission, findLocation } from './location';

/** Permissions that the player has granted. */
const mockAllowed = { coarse: false, fine: false };
const mockSettings = { isOn: true, usesNetworks: true, acceptsOffer: false };

// Like the real module, this mock reports `canAskAgain` for the coarse permission only.
jest.mock('expo-location', () => {
  const permission = async () => ({
    granted: mockAllowed.coarse,
    canAskAgain: true,
    android: { accuracy: mockAllowed.fine ? 'fine' : mockAllowed.coarse ? 'coarse' : 'none' },
  });
  // Rejects while network location is off and the player refuses to switch it on.
  const offerNetworkLocation = async () => {
    if (!mockSettings.usesNetworks && !mockSettings.acceptsOffer) {
      throw new Error('Location request failed due to unsatisfied device settings');
    }
  };
  return {
    Accuracy: { High: 4 },
    requestForegroundPermissionsAsync: permission,
    hasServicesEnabledAsync: async () => mockSettings.isOn,
    enableNetworkProviderAsync: offerNetworkLocation,
    // With no recent position, `findLocation` has to start a new search.
    getLastKnownPositionAsync: async () => null,
    async getCurrentPositionAsync({ mayShowUserSettingsDialog = true }) {
      // The dialog is on by default, so the search would reject here if `findLocation` didn't pass
      // false.
      if (mayShowUserSettingsDialog) {
        await offerNetworkLocation();
      }
      return { coords: { latitude: 19, longitude: 73 } };
    },
  };
});

test.each([
  ['granted', { coarse: true, fine: true }, true, 'granted', 'granted'],
  ['denied while Android may ask again', { coarse: true, fine: false }, true, 'denied', 'granted'],
  [
    'never_ask_again when Android may not ask again',
    { coarse: true, fine: false },
    false,
    'never_ask_again',
    'granted',
  ],
])('the precise location permission is %s', async (_, allowed, isAskedAgain, fine, coarse) => {
  Object.assign(mockAllowed, allowed);
  NativeModules.PermissionsAndroid = {
    shouldShowRequestPermissionRationale: async () => isAskedAgain,
  };
  expect(await askLocationPermission()).toEqual({ fine, coarse });
});

test('findLocation fails only if location is switched off completely', async () => {
  Object.assign(mockSettings, { isOn: true, usesNetworks: false });
  expect(await findLocation()).toEqual({ latitude: 19, longitude: 73 });
  // Network location is still off from above, so the refused offer now ends in
  // `SETTINGS_NOT_SATISFIED`, which is 5.
  mockSettings.isOn = false;
  await expect(findLocation()).rejects.toMatchObject({ code: 5 });
});
