import { ModalWindow } from '@device/dialogs/ModalWindow';
import { useHeld } from '@device/tools/stateHolder';
import { textsOf } from '@platform/config/languages';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { useEffect, useState } from 'react';
import type { HandOff } from './addressHandOff';
import { MODAL_STATE, modalPermissionStates, type PermissionState } from './dialogStates';
import { LocationPermanentlyDeniedView } from './LocationPermanentlyDeniedView';
import { LocationSheet } from './LocationSheet';
import { createPermissionFlow } from './permissionFlow';
import { RestrictedLocation } from './RestrictedLocation';
import { VerificationLoader } from './VerificationLoader';

const text = textsOf('appPermission');

interface Props extends HandOff {
  /** What is known of this place already: no place is asked for. */
  restrictedLocation?: boolean;
  hasCrossButton: boolean;
  showFullScreenLoader?: boolean;
  onBackPressed: () => void;
  onBackdropPressed: () => void;
  permissionModalClosed: () => void;
}

/** Finds out where the player is and has the server judge it, with his help where it is needed. */
export function AppPermissionModal({
  restrictedLocation = false,
  hasCrossButton,
  showFullScreenLoader,
  onBackPressed,
  onBackdropPressed,
  ...options
}: Props) {
  const [flow] = useState(() => createPermissionFlow({ ...options, restrictedLocation }));
  const { view, isBusy, isRestricted, isHidden, isOpen } = useHeld(flow.state);

  useEffect(() => {
    if (!restrictedLocation) {
      void flow.check();
    }
    return flow.stop;
  }, [flow, restrictedLocation]);

  if (!isOpen) {
    return null;
  }
  if (isRestricted) {
    return (
      <RestrictedLocation
        onClose={onBackPressed}
        onErrorRetry={flow.check}
        source={options.source}
        view={view}
      />
    );
  }
  if (isHidden || !view) {
    return (
      <>
        {/* Nothing is to be seen of it: a press is one more on Play, and no wish to turn back. */}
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
        onPress={flow.press}
        page={options.source}
        showButtonLoader={isBusy}
        showSettingsInfo={state === MODAL_STATE.PERMISSION_DENIED_PERMANENTLY}
        showTroubleShootingSteps={view === 'locationError'}
        title={title ?? text('locationPermissionTitle')}
      />
    </LocationSheet>
  );
}
