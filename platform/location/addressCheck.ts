import { showAlert } from '@device/dialogs/alert';
import { exitApp } from '@device/phone/exitApp';
import { runInNextTask } from '@device/tools/nextTask';
import { textsOf } from '@platform/config/languages';
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { getNavigation, navigate } from '@platform/core/navigation';
import { addressRoutes, WalletRoutes } from '@platform/core/routes';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import {
  LOCATION_CHECK_SRC,
  type LocationCallback,
  type LocationCheckSource,
} from './locationEvents';
import { isFlowRestricted } from './storedLocation';

/** Checks the state in the player's address document, not the phone's location. */
function isAddressRestricted(source: LocationCheckSource): boolean {
  return isFlowRestricted(getPlatformState().authStore.address ?? {}, source);
}

/**
 * Returns whether to show the page for this flow. Store builds show most of these pages only to
 * players with a verified address in an allowed state.
 */
export function showLocHocChild(source: LocationCheckSource): boolean {
  const { address } = getPlatformState().authStore;
  return (
    source === LOCATION_CHECK_SRC.START ||
    !isPaidPlaystoreFlavour() ||
    (Boolean(address?.verified) && !isAddressRestricted(source))
  );
}

export interface AddressCheckOptions {
  source: LocationCheckSource;
  callback?: LocationCallback;
  from_screen?: string;
  setShowNewAddressFlowPopUp?: (isShown: boolean) => void;
}

/**
 * Reports the result of a location check to `callback`. Before most flows the player's address
 * counts too: if it is restricted, or unknown in a store build, the callback gets false even for a
 * valid location, and a dialog or screen about the address opens.
 */
export function handleAddressNavigation(
  { source, callback, from_screen, setShowNewAddressFlowPopUp }: AddressCheckOptions,
  isValid: boolean,
  detail: unknown,
  locationData: object,
): void {
  const report = (isAllowed: boolean, reason: unknown) =>
    callback?.(isAllowed, reason, locationData);
  if (source === LOCATION_CHECK_SRC.START) {
    report(isValid, detail);
    return;
  }
  const { address, isInstantAddressVerified, instantAddress } = getPlatformState().authStore;
  if (!address?.state && !isInstantAddressVerified && isPaidPlaystoreFlavour()) {
    if (isValid) {
      leaveScreen();
      if (!instantAddress.isFeatureActive) {
        navigate(addressRoutes.ADDRESS_VERIFICATION, { page: source });
      } else if (from_screen === WalletRoutes.MY_WALLET) {
        runInNextTask(() => setShowNewAddressFlowPopUp?.(true));
      } else {
        const type = PlatformModalType.INSTANT_ADDRESS_VERICATION;
        dispatchAction(updateDialogState({ type, data: { source } }));
      }
    }
    report(false, detail || 'Address not verified');
    return;
  }
  if (isValid && isAddressRestricted(source)) {
    dispatchAction(updateDialogState({ type: PlatformModalType.BANNED_ADDRESS_DOCUMENT }));
    report(false, 'Banned address document');
    return;
  }
  report(isValid, detail);
}

function leaveScreen(): void {
  const navigation = getNavigation();
  if (navigation?.canGoBack()) {
    navigation.goBack();
  }
}

/**
 * Asks the player to confirm that the app shall close. `onCancel` is called if the player stays.
 */
export function exitAlert(onCancel?: LocationCallback): void {
  const text = textsOf('exitApp');
  showAlert({
    title: text('confirmExit'),
    message: text('really'),
    buttons: [
      { text: text('cancel'), onPress: () => onCancel?.(false, 'Back pressed') },
      { text: text('ok'), onPress: exitApp },
    ],
  });
}
