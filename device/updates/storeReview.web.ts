import { fakeDevice } from '../phone/fakeDevice';
import { collect } from '../services/collector';

/** A browser has no store to ask for stars. */
export async function askForReview(): Promise<void> {
  collect('storeReview', 'requestReview');
  if (fakeDevice.reviewFails) {
    throw new Error('The store has no review dialog');
  }
}
