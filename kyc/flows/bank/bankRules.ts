import type { GatewayReply } from '@kyc/engine/gateway/calls';
import type { Branch } from '@kyc/engine/gateway/numbers';
import type { BankConfig } from '@kyc/engine/uiConfig';
import { regexMatch } from '@kyc/engine/validations';
import type { DocumentStatus } from '@kyc/engine/vocabulary';
import { decisionOn } from '../decisions';

/** Also parts of the names by which user events call the screen. */
export enum BankState {
  NOT_STARTED = 'not_started',
  STARTED = 'started',
  PENDING = 'pending',
  FAILED = 'failed',
  SUCCESS = 'success',
}

/** Names of messages. */
type Problem = keyof BankConfig['mainScreen']['errorMessaging'];

export const isIfsc = (text: string, { maxLength, regex }: BankConfig['fields']['ifsc']) =>
  text.length === maxLength && regexMatch(text.toUpperCase(), regex);

/** Why the branch can't be paid to; nothing when it can. */
export function findBranchProblem({
  status,
  data,
}: Partial<GatewayReply<Branch>>): Problem | undefined {
  if (!status?.success || !data) {
    return 'invalidIfsc';
  }
  if (data.isIfscFromBannedState) {
    return 'bannedStateBankIfsc';
  }
  if (data.isBankBanned) {
    return 'bannedBankIfsc';
  }
  return data.isBankDigital ? 'bankDigital' : undefined;
}

/** Among other documents, one that is decided later leads back to them at once. */
export function stateAfter(
  status: DocumentStatus | undefined,
  isParallelFlow: boolean,
): BankState | 'landing' {
  const decision = decisionOn(status);
  if (decision === 'pending') {
    return isParallelFlow ? 'landing' : BankState.PENDING;
  }
  return decision === 'verified' ? BankState.SUCCESS : BankState.FAILED;
}
