import type { DocumentStatus } from '@kyc/engine/vocabulary';
import { type Decision, decisionOn } from './decisions';

/**
 * State of the screens on which the user submits a bank account or a UPI id for payouts. The values
 * are part of the screen names in user events.
 */
export enum PayoutState {
  NOT_STARTED = 'not_started',
  STARTED = 'started',
  PENDING = 'pending',
  FAILED = 'failed',
  SUCCESS = 'success',
}

const STATE_BY_DECISION: Readonly<Record<Decision, PayoutState>> = {
  verified: PayoutState.SUCCESS,
  pending: PayoutState.PENDING,
  refused: PayoutState.FAILED,
};

export const stateAfter = (status?: DocumentStatus | null): PayoutState =>
  STATE_BY_DECISION[decisionOn(status)];
