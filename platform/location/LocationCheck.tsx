import { isLocationPermitted, isLocationSwitchedOn } from '@device/location/location';
import type { PlatformState } from '@platform/core/slices';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { AppPermissionModal } from './AppPermissionModal';
import { exitAlert, handleAddressNavigation } from './addressCheck';
import {
  LOCATION_CHECK_SRC,
  type LocationCallback,
  type LocationCheckSource,
} from './locationEvents';
import { getLastKnownLocationDetails, type StoredLocation } from './storedLocation';

const DAY_MS = 86_400_000;

interface Props {
  source: LocationCheckSource;
  /** Finds the phone's location each time, even if a saved result is still valid. */
  checkOnEachSession?: boolean;
  onLocationValidated?: LocationCallback;
  onBackPressedCallback?: () => void;
  /** Called when the player continues the check, for example with "Retry". */
  onContinue?: () => void;
  showFullScreenLoader?: boolean;
  from_screen?: string;
  setShowNewAddressFlowPopUp?: (isShown: boolean) => void;
}

/**
 * Checks that the player may play for money at the current location, before a paid game starts.
 * Uses the saved result of an earlier check while that is valid. Calls `onLocationValidated` with
 * each result: after a failure the player can retry, so another result may follow. Calls
 * `onBackPressedCallback` if the player leaves the check.
 */
export function LocationCheck({
  source,
  checkOnEachSession = false,
  onLocationValidated,
  onBackPressedCallback,
  onContinue,
  showFullScreenLoader,
  ...origin
}: Props) {
  const { enabled, timeToLiveInMillis } = useSelector(
    ({ splashStore }: PlatformState) => splashStore.appPermission,
  );
  const [known, setKnown] = useState<StoredLocation>();
  const handOff = { source, callback: onLocationValidated, ...origin };
  const [timeToLive] = useState(timeToLiveInMillis || DAY_MS);
  useEffect(() => {
    void getLastKnownLocationDetails(timeToLive, source).then(setKnown);
  }, [source, timeToLive]);

  const isKnownRestricted = known?.restrictedLocation === true && !known.askLocationPermission;
  const mustCheck =
    checkOnEachSession || (enabled && known && (known.askLocationPermission || isKnownRestricted));
  const reportKnownResult = useEffectEvent(() => {
    // The remote configuration has turned off new checks, so the saved restriction counts.
    if (isKnownRestricted) {
      onLocationValidated?.(false);
    } else {
      handleAddressNavigation(handOff, true, 'Already checked', {});
    }
  });
  const isCheckSkipped = !checkOnEachSession && known !== undefined && !mustCheck;
  useEffect(() => {
    if (isCheckSkipped) {
      reportKnownResult();
    }
  }, [isCheckSkipped]);

  async function leaveCheck(): Promise<void> {
    if (!isPaidPlaystoreFlavour() || source !== LOCATION_CHECK_SRC.START) {
      onBackPressedCallback?.();
    } else if (!((await isLocationPermitted()) && (await isLocationSwitchedOn()))) {
      exitAlert(onLocationValidated);
    }
  }

  if (!mustCheck) {
    return null;
  }
  return (
    <AppPermissionModal
      {...handOff}
      hasCrossButton={!checkOnEachSession}
      onBackdropPressed={() => void leaveCheck()}
      onBackPressed={() => onBackPressedCallback?.()}
      onContinue={onContinue}
      permissionModalClosed={() => isKnownRestricted && exitAlert()}
      restrictedLocation={!checkOnEachSession && isKnownRestricted}
      showFullScreenLoader={checkOnEachSession && showFullScreenLoader}
    />
  );
}
