/*
 * Combines the verdict on a place with what the store knows about the player's address, and tells
 * the caller whether the flow may go on. A finished location check ends in
 * `handleAddressNavigation`, which may also open an address screen or dialog, while
 * `showLocHocChild` only answers yes or no. Both read `authStore` at the moment of the call, so a
 * new address must be in the store before they run. The source `START` skips the address rules in
 * both.
 */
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
import { isFlowRestricted } from './storedLocation';
import { LOCATION_CHECK_SRC, type LocationCallback, type LocationCheckSource } from './vocabulary';

/** Where the player's papers say that he lives, not where he stands. */
function isAddressRestricted(source: LocationCheckSource): boolean {
  // Without an address, the empty object has no `blockType`, so the result is false. A caller that
  // needs a known address must test for that itself.
  return isFlowRestricted(getPlatformState().authStore.address ?? {}, source);
}

/** For a page that only players with an allowed address may see. */
export function showLocHocChild(source: LocationCheckSource): boolean {
  // Example: a verified address with `blockType` 'partial' and `allowedFlows` ['deposit'] lets
  // 'deposit' through in the paid Play Store build, but not 'withdraw'.
  const { address } = getPlatformState().authStore;
  return (
    source === LOCATION_CHECK_SRC.START ||
    !isPaidPlaystoreFlavour() ||
    (Boolean(address?.verified) && !isAddressRestricted(source))
  );
}

export interface HandOff {
  source: LocationCheckSource;
  callback?: LocationCallback;
  from_screen?: string;
  setShowNewAddressFlowPopUp?: (isShown: boolean) => void;
}

/** Passes a place's verdict on, unless the player's address stands against it or is not known. */
export function handleAddressNavigation(
  { source, callback, from_screen, setShowNewAddressFlowPopUp }: HandOff,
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
  // An address counts as known if it has a state or if the instant verification succeeded. While
  // it is unknown, even a valid place is reported as false.
  if (!address?.state && !isInstantAddressVerified && isPaidPlaystoreFlavour()) {
    if (isValid) {
      // Go back first, so that the address step doesn't open on top of the screen that asked for
      // the check.
      leaveScreen();
      if (!instantAddress.isFeatureActive) {
        navigate(addressRoutes.ADDRESS_VERIFICATION, { page: source });
      } else if (from_screen === WalletRoutes.MY_WALLET) {
        // The wallet shows the pop-up itself through the setter that it handed over. It is called
        // in a later task, not during this function.
        runInNextTask(() => setShowNewAddressFlowPopUp?.(true));
      } else {
        const type = PlatformModalType.INSTANT_ADDRESS_VERICATION;
        dispatchAction(updateDialogState({ type, data: { source } }));
      }
    }
    // After a valid place, `detail` can still describe a success, so the callback must go by its
    // first argument.
    report(false, detail || 'Address not verified');
    return;
  }
  // Only a valid place gets this far into the test, so an invalid one keeps its own `detail` as
  // the reason.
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

/** Asks before the app ends; only its buttons close it. */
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
