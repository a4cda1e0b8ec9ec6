import * as StoreReview from 'expo-store-review';

/**
 * Asks the app store to show its review dialog. The app learns neither whether it appears nor the
 * result.
 */
export function askForReview(): Promise<void> {
  return StoreReview.requestReview();
}
