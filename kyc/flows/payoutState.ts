import type { DocumentStatus } from '@kyc/engine/vocabulary';
import { type Decision, decisionOn } from './decisions';

/**
 * How far the place is to which winnings are paid, a bank account or a UPI id. Also parts of the names
 * by which user events call the screen.
 */
export enum PayoutState {
  NOT_STARTED = 'not_started',
  STARTED = 'started',
  PENDING = 'pending',
  FAILED = 'failed',
  SUCCESS = 'success',
}

const AFTER: Readonly<Record<Decision, PayoutState>> = {
  verified: PayoutState.SUCCESS,
  pending: PayoutState.PENDING,
  refused: PayoutState.FAILED,
};

export const stateAfter = (status?: DocumentStatus | null): PayoutState =>
  AFTER[decisionOn(status)];
