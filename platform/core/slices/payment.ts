/*
 * Keeps the installed payment apps beside their package names. One action replaces both lists, so
 * they come from the same scan result; any other action, a sign-out included, returns the same
 * state object.
 */
import { ActionTypes, type PaymentApp, type saveInstalledAppsInfo } from '../actions/payment';

export interface PaymentState {
  installedApps: PaymentApp[];
  /** Package names of the installed apps. */
  installedPackages: string[];
}

const initialState: PaymentState = { installedApps: [], installedPackages: [] };

export function paymentReducers(
  state: PaymentState = initialState,
  action: ReturnType<typeof saveInstalledAppsInfo>,
): PaymentState {
  return action.type === ActionTypes.SAVE_INSTALLED_APPS_INFO
    ? { ...state, installedApps: action.payload.apps, installedPackages: action.payload.packages }
    : state;
}
