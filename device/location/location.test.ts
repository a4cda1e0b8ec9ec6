import { NativeModules } from 'react-native';
import { askLocationPermission, findLocation } from './location';

/** What the player allows, as Android keeps it. */
const mockAllowed = { coarse: false, fine: false };
const mockSettings = { isOn: true, usesNetworks: true, acceptsOffer: false };

// Answered as the module does: in full for the rough place, and of the very one whether it is allowed.
jest.mock('expo-location', () => {
  const permission = async () => ({
    granted: mockAllowed.coarse,
    canAskAgain: true,
    android: { accuracy: mockAllowed.fine ? 'fine' : mockAllowed.coarse ? 'coarse' : 'none' },
  });
  const turnOn = async () => {
    if (!mockSettings.usesNetworks && !mockSettings.acceptsOffer) {
      throw new Error('Location request failed due to unsatisfied device settings');
    }
  };
  return {
    Accuracy: { High: 4 },
    requestForegroundPermissionsAsync: permission,
    hasServicesEnabledAsync: async () => mockSettings.isOn,
    enableNetworkProviderAsync: turnOn,
    getLastKnownPositionAsync: async () => null,
    async getCurrentPositionAsync({ mayShowUserSettingsDialog = true }) {
      if (mayShowUserSettingsDialog) {
        await turnOn();
      }
      return { coords: { latitude: 19, longitude: 73 } };
    },
  };
});

test.each([
  ['the very place', { coarse: true, fine: true }, true, 'granted', 'granted'],
  ['a rough place at first', { coarse: true, fine: false }, true, 'denied', 'granted'],
  ['a rough place for good', { coarse: true, fine: false }, false, 'never_ask_again', 'granted'],
])('who allows %s', async (_, allowed, isAskedAgain, fine, coarse) => {
  Object.assign(mockAllowed, allowed);
  NativeModules.PermissionsAndroid = {
    shouldShowRequestPermissionRationale: async () => isAskedAgain,
  };
  expect(await askLocationPermission()).toEqual({ fine, coarse });
});

test('only who leaves the whole switch off can’t be found', async () => {
  Object.assign(mockSettings, { isOn: true, usesNetworks: false });
  expect(await findLocation()).toEqual({ latitude: 19, longitude: 73 });
  mockSettings.isOn = false;
  await expect(findLocation()).rejects.toMatchObject({ code: 5 });
});
