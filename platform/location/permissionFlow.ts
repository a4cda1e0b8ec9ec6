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
import { type HandOff, handleAddressNavigation } from './addressHandOff';
import { MODAL_STATE, modalPermissionStates, type PermissionStateName } from './dialogStates';
import {
  ClevertapEvents,
  LOCATION_CHECK_SRC,
  type LocationValidationDetail,
  reportRequest,
  trackLocation,
} from './vocabulary';

interface PermissionDialogState {
  /** None until it is known what the phone allows. */
  view?: PermissionStateName;
  isBusy: boolean;
  isRestricted: boolean;
  /** Works without being seen, while nothing is needed of the player. */
  isHidden: boolean;
  isOpen: boolean;
}

interface Options extends HandOff {
  restrictedLocation: boolean;
  /** The check has ended well. */
  permissionModalClosed: () => void;
}

/** Twice refused for good, the phone doesn't ask again however often the app does. */
const MAX_REFUSALS = 2;

/** From the moment at which the settings page is open: the app starts anew with what is set there. */
const RESTART_DELAY = 1000;

/** From the first question to the server's verdict on the player's place. */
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
  let isWatched = true;
  let refusals = 0;
  let place: Partial<Coordinates> = {};
  let searchTime = 0;

  const report = (isValid: boolean, detail: unknown) =>
    handleAddressNavigation(handOff, isValid, detail, place);

  async function check(): Promise<void> {
    const isPermitted = await isLocationPermitted().catch(() => false);
    const isOn = await isLocationSwitchedOn().catch(() => false);
    if (!isWatched) {
      return;
    }
    const isReady = isPermitted && isOn;
    update({
      view: !isPermitted ? 'permissionUnavailable' : isOn ? 'processing' : 'gpsOff',
      isHidden: isPaidPlaystoreFlavour() && isReady && source !== LOCATION_CHECK_SRC.START,
    });
    if (isPermitted) {
      reportRequest(source, true);
    }
    if (isReady) {
      await locate();
    }
  }

  async function requestPermissions(): Promise<void> {
    const answer = await askLocationPermission().catch(() => undefined);
    trackLocation('MPF_LOC_DEVICE_PERMISSION_REQUESTED', { page: source });
    if (answer && isWatched) {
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
    const isRough = fine !== 'granted' && coarse === 'granted';
    if (isRough && refusals < MAX_REFUSALS && !hasSeenSteps) {
      update({ view: 'coarseError', isBusy: false });
      return;
    }
    // Refused for good, the rough place says nothing that the exact one hasn't said.
    for (const isRefused of [fine !== 'granted', coarse === 'denied']) {
      if (isRefused) {
        reportRequest(source, false);
        trackLocation('MPF_LOC_REQUEST_USER_INPUT', { page: source, allowed: false });
      }
    }
    if (fine === 'never_ask_again') {
      update({ view: 'permissionDeniedPermanently', isBusy: false });
    }
    if (fine === 'granted') {
      reportRequest(source, true);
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
      place = await findLocation();
    } catch (error) {
      await showProblem(error);
      return;
    }
    searchTime = monotonicNow() - start;
    const { latitude, longitude } = place;
    if (!isWatched) {
      return;
    }
    if (latitude && longitude) {
      dispatchAction(
        validateGeolocationAction(latitude, longitude, source, acceptVerdict, acceptFailure),
      );
    } else {
      update({ view: 'permissionDeniedPermanently', isBusy: false, isHidden: false });
    }
  }

  /** Also leaves the hidden mode: nobody could press Retry on what isn't there. */
  async function showProblem(errorLog?: unknown): Promise<void> {
    const isOn = await isLocationSwitchedOn().catch(() => false);
    update({ view: isOn ? 'locationError' : 'gpsOff', isBusy: false, isHidden: false });
    trackLocation('MPF_LOC_GPS_ERROR', { errorLog });
  }

  function reportVerdict(httpstatus: number | undefined, validationTime: number): void {
    const seconds = (time: number) => Math.floor(time / 1000);
    sendCTEvent(ClevertapEvents.LOCATION_API_RESPONSE, {
      httpstatus,
      validationTime: validationTime < 0 ? -1 : seconds(validationTime),
      fetchLocationTime: seconds(searchTime),
    });
  }

  function acceptVerdict(
    success: boolean,
    isRestricted: boolean,
    httpsStatus: number | undefined,
    validationTime: number,
    fromRestrictedModal: boolean,
    country?: string,
  ): void {
    reportVerdict(httpsStatus, validationTime);
    if (!isWatched) {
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

  function acceptFailure(error: unknown, status?: number): void {
    if (!isWatched) {
      return;
    }
    showMessageHandler({
      title: languagesJson.getValue('errorMessage', 'errorTryAgain'),
      duration: snackbarMessageLength.LENGT_SHORT,
      backgroundColor: '#D7212E',
    });
    reportVerdict(status, -1);
    void showProblem(error);
    report(false, error);
  }

  return {
    state,
    check,

    /** What the button does depends on what the dialog says. */
    press(): void {
      const { view } = get();
      switch (view && modalPermissionStates[view].state) {
        case MODAL_STATE.PERMISSION_UNAVAILABLE:
        case MODAL_STATE.LOCATION_ERROR:
          void requestPermissions();
          break;
        case MODAL_STATE.PERMISSION_DENIED_PERMANENTLY:
          void openAppSettings().then(
            () => setTimeout(restartApp, RESTART_DELAY),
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

    /** What is still under way then changes nothing and asks nobody. */
    stop(): void {
      isWatched = false;
    },
  };
}
