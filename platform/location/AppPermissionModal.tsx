import { ModalWindow } from '@device/dialogs/ModalWindow';
import { useStateHolder } from '@device/tools/stateHolder';
import { textsOf } from '@platform/config/languages';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { useEffect, useState } from 'react';
import type { AddressCheckOptions } from './addressCheck';
import { MODAL_STATE, modalPermissionStates, type PermissionState } from './dialogStates';
import { LocationPermanentlyDeniedView } from './LocationPermanentlyDeniedView';
import { LocationSheet } from './LocationSheet';
import { createPermissionFlow } from './permissionFlow';
import { RestrictedLocation } from './RestrictedLocation';
import { VerificationLoader } from './VerificationLoader';

const text = textsOf('appPermission');

interface Props extends AddressCheckOptions {
  /** An earlier check has found that the location is restricted. Shows that without a new check. */
  restrictedLocation?: boolean;
  hasCrossButton: boolean;
  showFullScreenLoader?: boolean;
  onBackPressed: () => void;
  onBackdropPressed: () => void;
  onContinue?: () => void;
  permissionModalClosed: () => void;
}

/**
 * Runs a location check, and shows its dialogs: one for each thing that the player has to do, such
 * as granting a permission, and one if the location is restricted.
 */
export function AppPermissionModal({
  restrictedLocation = false,
  hasCrossButton,
  showFullScreenLoader,
  onBackPressed,
  onBackdropPressed,
  onContinue,
  ...options
}: Props) {
  const [flow] = useState(() => createPermissionFlow({ ...options, restrictedLocation }));
  const { view, isBusy, isRestricted, isHidden, isOpen } = useStateHolder(flow.state);

  useEffect(() => {
    if (!restrictedLocation) {
      void flow.check();
    }
    return flow.stop;
  }, [flow, restrictedLocation]);

  const continueWith = (step: () => void) => () => {
    onContinue?.();
    step();
  };
  if (!isOpen) {
    return null;
  }
  if (isRestricted) {
    return (
      <RestrictedLocation
        onClose={onBackPressed}
        onErrorRetry={continueWith(flow.check)}
        source={options.source}
        view={view}
      />
    );
  }
  if (isHidden || !view) {
    return (
      <>
        {/* An invisible window blocks the screen. A tap on it is probably a second tap on Play,
            so only the back button cancels the check. */}
        <ModalWindow onBack={onBackdropPressed} />
        {showFullScreenLoader && <VerificationLoader />}
      </>
    );
  }
  const { title, description, buttonLabel, state }: PermissionState = modalPermissionStates[view];
  return (
    <LocationSheet
      crossSide="left"
      onClose={hasCrossButton && !isPaidPlaystoreFlavour() ? onBackPressed : undefined}
      onDismiss={onBackdropPressed}
    >
      <LocationPermanentlyDeniedView
        buttonLabel={buttonLabel}
        description={description}
        onPress={continueWith(flow.press)}
        page={options.source}
        showButtonLoader={isBusy}
        showSettingsInfo={state === MODAL_STATE.PERMISSION_DENIED_PERMANENTLY}
        showTroubleShootingSteps={view === 'locationError'}
        title={title ?? text('locationPermissionTitle')}
      />
    </LocationSheet>
  );
}
