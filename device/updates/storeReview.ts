import * as StoreReview from 'expo-store-review';

/** The store's own question for stars; whether it really asks, and what it hears, stays there. */
export function askForReview(): Promise<void> {
  return StoreReview.requestReview();
}
