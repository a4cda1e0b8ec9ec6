import { isLocationPermitted, isLocationSwitchedOn } from '@device/location/location';
import type { PlatformState } from '@platform/core/slices';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { AppPermissionModal } from './AppPermissionModal';
import { exitAlert, handleAddressNavigation } from './addressHandOff';
import { getLastKnownLocationDetails, type StoredLocation } from './storedLocation';
import { LOCATION_CHECK_SRC, type LocationCallback, type LocationCheckSource } from './vocabulary';

const A_DAY = 86_400_000;

interface Props {
  source: LocationCheckSource;
  /** Asks the phone each time, whatever was found before. */
  checkOnEachSession?: boolean;
  onLocationValidated?: LocationCallback;
  onBackPressedCallback?: () => void;
  showFullScreenLoader?: boolean;
  from_screen?: string;
  setShowNewAddressFlowPopUp?: (isShown: boolean) => void;
}

/**
 * Stands between a player and a paid game until it is known that he may play where he is. It
 * reports once what it has found; a player who turns back is told to the host instead.
 */
export function LocationCheck({
  source,
  checkOnEachSession = false,
  onLocationValidated,
  onBackPressedCallback,
  showFullScreenLoader,
  ...origin
}: Props) {
  const { enabled, timeToLiveInMillis } = useSelector(
    ({ splashStore }: PlatformState) => splashStore.appPermission,
  );
  const [known, setKnown] = useState<StoredLocation>();
  const handOff = { source, callback: onLocationValidated, ...origin };
  const [timeToLive] = useState(timeToLiveInMillis || A_DAY);
  useEffect(() => {
    void getLastKnownLocationDetails(timeToLive, source).then(setKnown);
  }, [source, timeToLive]);

  const isRemembered = known?.restrictedLocation === true && !known.askLocationPermission;
  const mustCheck =
    checkOnEachSession || (enabled && known && (known.askLocationPermission || isRemembered));
  const pass = useEffectEvent(() => {
    // Where no check may be shown, the host says what is known.
    if (isRemembered) {
      onLocationValidated?.(false);
    } else {
      handleAddressNavigation(handOff, true, 'Already checked', {});
    }
  });
  const mayPass = !checkOnEachSession && known !== undefined && !mustCheck;
  useEffect(() => {
    if (mayPass) {
      pass();
    }
  }, [mayPass]);

  async function turnBack(): Promise<void> {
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
      onBackdropPressed={() => void turnBack()}
      onBackPressed={() => onBackPressedCallback?.()}
      permissionModalClosed={() => isRemembered && exitAlert()}
      restrictedLocation={!checkOnEachSession && isRemembered}
      showFullScreenLoader={checkOnEachSession && showFullScreenLoader}
    />
  );
}
