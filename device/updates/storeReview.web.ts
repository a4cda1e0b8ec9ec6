import { fakeDevice } from '../phone/fakeDevice';
import { collect } from '../services/collector';

/** Only records the call, because a browser has no app store. */
export async function askForReview(): Promise<void> {
  collect('storeReview', 'requestReview');
  if (fakeDevice.reviewFails) {
    throw new Error('The store has no review dialog');
  }
}
