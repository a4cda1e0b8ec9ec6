import { standIn } from '../phone/standIn';

/**
 * Packages on the phone that pay by UPI. Listing them takes native code of ours, which is not written
 * yet, so the answer is a setting.
 */
export async function getPaymentApps(): Promise<string[]> {
  return standIn.paymentApps;
}
