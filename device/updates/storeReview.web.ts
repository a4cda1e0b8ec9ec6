import { standIn } from '../phone/standIn';
import { collect } from '../services/collector';

/** A browser has no store to ask for stars. */
export async function askForReview(): Promise<void> {
  collect('storeReview', 'requestReview');
  if (standIn.reviewFails) {
    throw new Error('The store has no review dialog');
  }
}
