import {
  KYC_STATUS,
  KYC_STATUS_CODE,
  type KycStatus,
  WITHDRAW_TRANSACTION_STATUS,
} from '../constants';

const kycLabels = new Map<unknown, KycStatus>([
  [KYC_STATUS_CODE.PENDING, KYC_STATUS.PENDING],
  [KYC_STATUS_CODE.COMPLETED, KYC_STATUS.COMPLETED],
  [KYC_STATUS_CODE.REJECTED, KYC_STATUS.REVERIFY],
]);

export function getKycStatus(code: unknown): KycStatus {
  return kycLabels.get(code) ?? KYC_STATUS.VERIFY;
}

const withdrawLabels = new Map<unknown, string>([
  [1, WITHDRAW_TRANSACTION_STATUS.New],
  [3, WITHDRAW_TRANSACTION_STATUS.Failed],
  [6, WITHDRAW_TRANSACTION_STATUS.Failed],
  [7, WITHDRAW_TRANSACTION_STATUS.Failed],
  [8, WITHDRAW_TRANSACTION_STATUS.Successful],
]);

export function getWithdrawStatus(code: unknown): string {
  return withdrawLabels.get(code) ?? WITHDRAW_TRANSACTION_STATUS.Processing;
}
