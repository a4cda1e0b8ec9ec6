import { fakeServices } from '../services/fakeServices';

/**
 * Returns the package names of the UPI payment apps on the phone. Rejects on real phones: reading the
 * list needs native code, which is not written yet.
 */
export async function getPaymentApps(): Promise<string[]> {
  if (!fakeServices) {
    throw new Error('Listing the payment apps is not supported on phones yet');
  }
  return fakeServices.paymentApps;
}
