/**
 * Controls the dialog of the location check. Its steps:
 * 1. `check` finds out whether the app has the permission for the precise location, and whether
 *    location is switched on in the phone's settings.
 * 2. If not, the dialog says so, and its button asks for the permission or offers to switch
 *    location on. After the player has refused for good, Android no longer asks. Then the button
 *    opens the phone's settings, and the app restarts.
 * 3. `locate` finds the location and sends it to the server.
 * 4. If the location is valid, the dialog closes. If it is restricted, the dialog says why. After a
 *    failure, the player can retry.
 */
import {
  askLocationPermission,
  findLocation,
  isLocationPermitted,
  isLocationSwitchedOn,
} from '@device/location/location';
import type { Coordinates, LocationPermissions } from '@device/location/locationTypes';
import { openAppSettings } from '@device/phone/appSettings';
import { restartApp } from '@device/phone/restart';
import { monotonicNow } from '@device/tools/monotonic';
import { createStateHolder } from '@device/tools/stateHolder';
import { languagesJson } from '@platform/config/languages';
import {
  setUserLocationStatusInStore,
  validateGeolocationAction,
} from '@platform/core/actions/auth';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { dispatchAction } from '@platform/core/store';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { showMessageHandler, snackbarMessageLength } from '@platform/core/utils/messages';
import { sendCTEvent } from '@platform/services/analytics/events';
import { type AddressCheckOptions, handleAddressNavigation } from './addressCheck';
import { MODAL_STATE, modalPermissionStates, type PermissionStateName } from './dialogStates';
import {
  ClevertapEvents,
  LOCATION_CHECK_SRC,
  type LocationValidationDetail,
  trackLocation,
  trackLocationRequest,
} from './locationEvents';

interface PermissionDialogState {
  /** Text and button of the dialog. Undefined until the phone's permissions are known. */
  view?: PermissionStateName;
  isBusy: boolean;
  isRestricted: boolean;
  /** The check runs without a visible dialog, as long as the player doesn't have to do anything. */
  isHidden: boolean;
  isOpen: boolean;
}

interface Options extends AddressCheckOptions {
  restrictedLocation: boolean;
  /** Called if the location is valid. */
  permissionModalClosed: () => void;
}

/**
 * After this many final refusals, the dialog explains the phone's settings instead of asking for
 * the precise location.
 */
const MAX_REFUSALS = 2;

/**
 * Time between opening the phone's settings and restarting the app, which applies the new settings.
 */
const RESTART_DELAY_MS = 1000;

/** Creates the state and the actions for one location check. */
export function createPermissionFlow({
  restrictedLocation,
  permissionModalClosed,
  ...handOff
}: Options) {
  const { source } = handOff;
  const state = createStateHolder<PermissionDialogState>({
    isBusy: false,
    isRestricted: restrictedLocation,
    isHidden: !restrictedLocation,
    isOpen: true,
  });
  const { get, update } = state;
  let isActive = true;
  let refusals = 0;
  let coordinates: Partial<Coordinates> = {};
  let locationSearchMs = 0;

  const report = (isValid: boolean, detail: unknown) =>
    handleAddressNavigation(handOff, isValid, detail, coordinates);

  async function check(): Promise<void> {
    const isPermitted = await isLocationPermitted().catch(() => false);
    const isOn = await isLocationSwitchedOn().catch(() => false);
    if (!isActive) {
      return;
    }
    const isReady = isPermitted && isOn;
    update({
      view: !isPermitted ? 'permissionUnavailable' : isOn ? 'processing' : 'gpsOff',
      isHidden: isPaidPlaystoreFlavour() && isReady && source !== LOCATION_CHECK_SRC.START,
    });
    if (isPermitted) {
      trackLocationRequest(source, true);
    }
    if (isReady) {
      await locate();
    }
  }

  async function requestPermissions(): Promise<void> {
    const answer = await askLocationPermission().catch(() => undefined);
    trackLocation('MPF_LOC_DEVICE_PERMISSION_REQUESTED', { page: source });
    if (answer && isActive) {
      await handlePermissions(answer);
    }
    trackLocation('MPF_LOC_DEVICE_PERMISSION_RESPONSE', {
      page: source,
      permissionResponse: answer ?? {},
    });
  }

  async function handlePermissions({ fine, coarse }: LocationPermissions): Promise<void> {
    const hasSeenSteps = await AsyncStorageProvider.getSettingsInfoModalShown();
    refusals += fine === 'never_ask_again' ? 1 : 0;
    const isApproximate = fine !== 'granted' && coarse === 'granted';
    if (isApproximate && refusals < MAX_REFUSALS && !hasSeenSteps) {
      update({ view: 'coarseError', isBusy: false });
      return;
    }
    // Tracks one refusal for the precise and one for the approximate location. The second one is
    // left out if it was final.
    for (const isRefused of [fine !== 'granted', coarse === 'denied']) {
      if (isRefused) {
        trackLocationRequest(source, false);
        trackLocation('MPF_LOC_REQUEST_USER_INPUT', { page: source, allowed: false });
      }
    }
    if (fine === 'never_ask_again') {
      update({ view: 'permissionDeniedPermanently', isBusy: false });
    }
    if (fine === 'granted') {
      trackLocationRequest(source, true);
      trackLocation('MPF_LOC_REQUEST_USER_INPUT', { page: source, allowed: true });
      await locate();
    }
  }

  async function locate(): Promise<void> {
    if (get().isRestricted) {
      return;
    }
    update({ view: 'processing', isBusy: true });
    const start = monotonicNow();
    try {
      coordinates = await findLocation();
    } catch (error) {
      await showProblem(error);
      return;
    }
    locationSearchMs = monotonicNow() - start;
    const { latitude, longitude } = coordinates;
    if (!isActive) {
      return;
    }
    if (latitude && longitude) {
      dispatchAction(
        validateGeolocationAction(latitude, longitude, source, handleResult, handleFailure),
      );
    } else {
      update({ view: 'permissionDeniedPermanently', isBusy: false, isHidden: false });
    }
  }

  /**
   * Shows the problem in the dialog. Makes a hidden dialog visible, because the player needs its
   * button.
   */
  async function showProblem(errorLog?: unknown): Promise<void> {
    const isOn = await isLocationSwitchedOn().catch(() => false);
    update({ view: isOn ? 'locationError' : 'gpsOff', isBusy: false, isHidden: false });
    trackLocation('MPF_LOC_GPS_ERROR', { errorLog });
  }

  function trackResponse(httpstatus: number | undefined, validationTime: number): void {
    const seconds = (time: number) => Math.floor(time / 1000);
    sendCTEvent(ClevertapEvents.LOCATION_API_RESPONSE, {
      httpstatus,
      validationTime: validationTime < 0 ? -1 : seconds(validationTime),
      fetchLocationTime: seconds(locationSearchMs),
    });
  }

  function handleResult(
    success: boolean,
    isRestricted: boolean,
    httpsStatus: number | undefined,
    validationTime: number,
    fromRestrictedModal: boolean,
    country?: string,
  ): void {
    trackResponse(httpsStatus, validationTime);
    if (!isActive) {
      return;
    }
    const detail: LocationValidationDetail = {
      success,
      isRestricted,
      httpsStatus,
      validationTime,
      fromRestrictedModal,
      country,
    };
    if (success) {
      dispatchAction(setUserLocationStatusInStore(true));
      permissionModalClosed();
      report(true, detail);
      update({ isOpen: false, isBusy: false });
      void AsyncStorageProvider.setSettingsInfoModalShown(false);
    } else if (isRestricted) {
      report(false, detail);
      const isAbroad = country?.toLowerCase() !== 'india';
      update({
        view: isAbroad ? 'errorCountry' : 'errorState',
        isBusy: false,
        isRestricted: true,
      });
    } else {
      void showProblem();
    }
  }

  function handleFailure(error: unknown, status?: number): void {
    if (!isActive) {
      return;
    }
    showMessageHandler({
      title: languagesJson.getValue('errorMessage', 'errorTryAgain'),
      duration: snackbarMessageLength.LENGT_SHORT,
      backgroundColor: '#D7212E',
    });
    trackResponse(status, -1);
    void showProblem(error);
    report(false, error);
  }

  return {
    state,
    check,

    /** Handles the dialog's button. */
    press(): void {
      const { view } = get();
      switch (view && modalPermissionStates[view].state) {
        case MODAL_STATE.PERMISSION_UNAVAILABLE:
        case MODAL_STATE.LOCATION_ERROR:
          void requestPermissions();
          break;
        case MODAL_STATE.PERMISSION_DENIED_PERMANENTLY:
          void openAppSettings().then(
            () => setTimeout(restartApp, RESTART_DELAY_MS),
            () => {},
          );
          break;
        case MODAL_STATE.GPS_OFF:
        case MODAL_STATE.GPS_ON:
          void locate();
          break;
      }
      trackLocation('MPF_LOC_MODAL_BUTTON_PRESS', { page: source });
    },

    /** Ends the check when the dialog is removed. Later results are not reported. */
    stop(): void {
      isActive = false;
    },
  };
}
