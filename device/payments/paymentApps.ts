import { serviceStandIn } from '../services/serviceStandIn';

/**
 * Packages on the phone that pay by UPI. Listing them takes native code of ours, which is not written
 * yet, so on phones this fails.
 */
export async function getPaymentApps(): Promise<string[]> {
  if (!serviceStandIn) {
    throw new Error('Nobody knows the payment apps');
  }
  return serviceStandIn.paymentApps;
}
