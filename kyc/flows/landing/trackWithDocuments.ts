import type { UserEventKey } from '@kyc/engine/events';
import { trackEvent } from '@kyc/engine/trackEvent';
import { describeDocuments } from '../describeDocuments';

/** Sends a user event with the statuses and error reasons of the user's documents. */
export function trackWithDocuments(key: UserEventKey, data: object = {}): void {
  trackEvent(key, { ...describeDocuments(), ...data });
}
