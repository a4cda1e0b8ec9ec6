import type { GatewayReply } from '@kyc/engine/gateway/calls';
import type { Branch } from '@kyc/engine/gateway/numbers';
import type { BankConfig } from '@kyc/engine/uiConfig';
import { regexMatch } from '@kyc/engine/validations';

/** Key of an error text in the UI configuration. */
type Problem = keyof BankConfig['mainScreen']['errorMessaging'];

export const isIfsc = (text: string, { maxLength, regex }: BankConfig['fields']['ifsc']) =>
  text.length === maxLength && regexMatch(text.toUpperCase(), regex);

/** Returns why payments to a bank branch aren't possible, or undefined if they are. */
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
