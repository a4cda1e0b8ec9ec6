import { collect } from './collector';
import { standIn } from './standIn';

/** The store's own question for stars; whether it really asks, and what it hears, stays there. */
export async function askForReview(): Promise<void> {
  collect('storeReview', 'show');
  if (standIn.reviewFails) {
    throw new Error('The store has no review dialog');
  }
}
