import { fakeServices } from '../services/fakeServices';

/**
 * Packages on the phone that pay by UPI. Listing them takes native code of ours, which is not written
 * yet, so on phones this fails.
 */
export async function getPaymentApps(): Promise<string[]> {
  if (!fakeServices) {
    throw new Error('Nobody knows the payment apps');
  }
  return fakeServices.paymentApps;
}
