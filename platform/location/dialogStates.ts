/*
 * Maps each step of the location dialog to its texts and to a number that selects the action of
 * its button. The permission flow keeps only the key of an entry and looks up the number when the
 * button is pressed. Entries may share a number: `errorCountry` and `locationError` have different
 * titles but the same action, and `coarseError` acts like `permissionUnavailable`.
 */
import { textsOf } from '@platform/config/languages';
import { twoWay } from '@platform/core/enumeration';
import { KivoraPlatform } from '@platform/core/registry';

export const MODAL_STATE = twoWay({
  PERMISSION_UNAVAILABLE: 1,
  PERMISSION_DENIED_PERMANENTLY: 2,
  GPS_OFF: 3,
  GPS_ON: 4,
  LOCATION_ERROR: 5,
  PROCESSING: 6,
});

export interface PermissionState {
  state: number;
  title?: string;
  description?: string;
  buttonLabel?: string;
}

const text = textsOf('appPermission');
/**
 * Replaces only the first `%brandName`, because the pattern is a string.
 */
const branded = (words: string) => words.replace('%brandName', KivoraPlatform.getAppName());

/** Texts of the dialog in each step of the location check. `state` decides what its button does. */
export const modalPermissionStates = {
  permissionUnavailable: {
    state: MODAL_STATE.PERMISSION_UNAVAILABLE,
    description: text('gpsPermissionResolution'),
    buttonLabel: text('allowPermissionText'),
  },
  // A getter, so that the app's name is read when the entry is used and not while this module
  // loads.
  get permissionDeniedPermanently() {
    return {
      state: MODAL_STATE.PERMISSION_DENIED_PERMANENTLY,
      title: branded(text('openSettingsTitle')),
      buttonLabel: text('openSettingsText'),
    };
  },
  gpsOff: {
    state: MODAL_STATE.GPS_OFF,
    description: text('gpsPermissionResolution'),
    buttonLabel: text('turnOnGPSText'),
  },
  get gpsOn() {
    return {
      state: MODAL_STATE.GPS_ON,
      description: branded(text('determineLocationMsg')),
      buttonLabel: text('gpsOnBtnText'),
    };
  },
  locationError: {
    state: MODAL_STATE.LOCATION_ERROR,
    title: text('wentWrong'),
    buttonLabel: text('retry'),
  },
  processing: {
    state: MODAL_STATE.PROCESSING,
    title: text('processing'),
    description: text('gpsPermissionResolution'),
    buttonLabel: text('processingBtnText'),
  },
  errorState: { state: MODAL_STATE.LOCATION_ERROR },
  errorCountry: { state: MODAL_STATE.LOCATION_ERROR, title: text('outIndia') },
  coarseError: {
    state: MODAL_STATE.PERMISSION_UNAVAILABLE,
    title: text('coarseTitle'),
    description: text('coarseDesc'),
    buttonLabel: text('coarseBtn'),
  },
};

/**
 * A new entry above becomes a permitted `view` of the permission flow without further changes.
 */
export type PermissionStateName = keyof typeof modalPermissionStates;
