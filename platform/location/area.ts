/*
 * Describes the location area to the platform: typed parameters for two routes, dialogs that are
 * imported only when their function is called, and the saga that answers the location actions.
 */
import type { Area } from '@platform/core/area';
import { watchLocationChecks } from './locationWorkers';

/** Parameters of the address verification screens, which this app doesn't contain. */
declare module '@platform/core/routes' {
  interface RouteParams {
    AddressVerification: { page: string };
    InstantVerificationMethods: { isRewardUser: boolean; bonusAmount: number; userId: string };
  }
}

export const location: Area = {
  dialogs: {
    BANNED_ADDRESS_DOCUMENT: () => import('./BannedAddressDocModal'),
    INSTANT_ADDRESS_VERIFICATION: () => import('./InstantVerificationLanding'),
  },
  workers: [watchLocationChecks],
};
