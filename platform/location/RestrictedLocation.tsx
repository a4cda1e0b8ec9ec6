/*
 * Shows the dialog for a restricted location, in three possible forms: a spinner while the saved
 * block status is read, then an explanation with a button, or one without a button if the result
 * is final. `RestrictedLocation` does the reading and decides what a press does, while
 * `StrictlyRestrictedState` picks the texts. The cross and a dismissal of the sheet call `onClose`
 * in each form.
 */
import { openAppSettings } from '@device/phone/appSettings';
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { getLocationConfig } from '@platform/core/actions/splash';
import { AsyncStorageProvider, type StrictBlockStatus } from '@platform/core/preferences';
import { KivoraPlatform } from '@platform/core/registry';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { stringFormatting } from '@platform/core/utils/text';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { COLORS } from '@platform/ui/colors';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import {
  MODAL_STATE,
  modalPermissionStates,
  type PermissionState,
  type PermissionStateName,
} from './dialogStates';
import { LocationSheet } from './LocationSheet';
import { LOCATION_CHECK_SRC, type LocationCheckSource } from './locationEvents';
import { locationStyles } from './locationStyles';

const text = textsOf('appPermission');
/**
 * Button label for views that don't bring their own, and for the case without a view.
 */
const okay = textsOf('addCash')('okButton');

interface Props {
  source: LocationCheckSource;
  view?: PermissionStateName;
  onClose: () => void;
  onErrorRetry: () => void;
}

/**
 * Explains why the player can't play for money at the current location, and how to reach the help
 * desk.
 */
export function RestrictedLocation({ source, view, onClose, onErrorRetry }: Props) {
  // Undefined means that the status is still being read, and the spinner shows.
  const [strict, setStrict] = useState<StrictBlockStatus>();
  useEffect(() => {
    // Refreshes the list of restricted states in the store. This dialog itself doesn't show it.
    dispatchAction(getLocationConfig());
    // If nothing is saved, a placeholder status takes its place. Leaving the value undefined would
    // keep the spinner on screen forever.
    void AsyncStorageProvider.getStrictLocationBlockStatus().then((status) =>
      setStrict(status ?? { status: 'none' }),
    );
  }, []);

  // Stays undefined without a view, for example when an earlier check found the restriction and no
  // new one ran. `press` then ends in its last branch and closes the dialog.
  const state = view && modalPermissionStates[view].state;
  function press(): void {
    // The app can't lift a permanent denial itself, so the press leads to the phone's settings.
    // The dialog stays open meanwhile.
    if (state === MODAL_STATE.PERMISSION_DENIED_PERMANENTLY) {
      void openAppSettings().catch(() => {});
    } else if (state === MODAL_STATE.LOCATION_ERROR) {
      onErrorRetry();
    } else {
      onClose();
    }
  }

  // For a restricted state or country neither a retry nor the settings are offered: no `onPress`
  // is passed, which removes the button.
  const isFinal = view === 'errorState' || view === 'errorCountry';
  return (
    <LocationSheet onClose={onClose} onDismiss={onClose}>
      {strict ? (
        <StrictlyRestrictedState
          bannedState={strict.state}
          onPress={isFinal ? undefined : press}
          source={source}
          view={view}
        />
      ) : (
        <ActivityIndicator color={COLORS.white} size="large" style={{ margin: normalize(24) }} />
      )}
    </LocationSheet>
  );
}

interface StrictProps {
  view?: PermissionStateName;
  source: LocationCheckSource;
  bannedState?: string;
  onPress?: () => void;
}

function StrictlyRestrictedState({ view, source, bannedState, onPress }: StrictProps) {
  // Without a view all three fields are undefined, so the general title and the help desk text are
  // used.
  const { title, description, buttonLabel }: Partial<PermissionState> = view
    ? modalPermissionStates[view]
    : {};
  // For withdrawals one part of this title is exchanged for another wording. `replace` changes the
  // first match, and a title that lacks the part stays as it is.
  const heading = title ?? text('restrictedTitle1');
  return (
    <>
      <VXText style={locationStyles.title} type={fontType.BC_16} weight={FONTS.semiBold}>
        {source === LOCATION_CHECK_SRC.WITHDRAW
          ? heading.replace(text('restrictedTitlePart'), text('restrictedTitlePart2'))
          : heading}
      </VXText>
      {view === 'errorState' && bannedState ? (
        <View style={[locationStyles.box, { alignItems: 'center' }]}>
          <VXText color={locationStyles.description.color} type={fontType.BC_12}>
            {text('tryOutside')}
          </VXText>
          <VXText type={fontType.BC_14} weight={FONTS.semiBold}>
            {stringFormatting(text('detectedGps'), [bannedState])}
          </VXText>
        </View>
      ) : null}
      <VXText selectable style={locationStyles.description} type={fontType.BC_12}>
        {description || (
          <>
            {text('queriesInfo1')}{' '}
            <VXText color={PALETTE.link} type={fontType.BC_12} weight={FONTS.medium}>
              {KivoraPlatform.getSupportEmail()}
            </VXText>{' '}
            {text('forQuery')}
          </>
        )}
      </VXText>
      {onPress && (
        <GradientButtonWithLoader
          buttonLabel={buttonLabel ?? okay}
          customButtonContainerStyle={locationStyles.button}
          onButtonPress={onPress}
        />
      )}
    </>
  );
}
