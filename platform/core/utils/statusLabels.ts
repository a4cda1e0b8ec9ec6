import {
  KYC_STATUS,
  KYC_STATUS_CODE,
  type KycStatus,
  WITHDRAW_TRANSACTION_STATUS,
} from '../constants';

/**
 * Converts a `KYC_STATUS_CODE` to the status that the app shows. After an unknown code the player
 * can start a new verification.
 */
export function getKycStatus(code: unknown): KycStatus {
  switch (code) {
    case KYC_STATUS_CODE.COMPLETED:
      return KYC_STATUS.COMPLETED;
    case KYC_STATUS_CODE.PENDING:
      return KYC_STATUS.PENDING;
    case KYC_STATUS_CODE.REJECTED:
      return KYC_STATUS.REVERIFY;
    default:
      return KYC_STATUS.VERIFY;
  }
}

/**
 * Converts the server's code of a withdrawal to the status that the app shows. The codes that
 * aren't listed are steps of the bank's processing.
 */
export function getWithdrawStatus(code: unknown): string {
  switch (code) {
    case 1:
      return WITHDRAW_TRANSACTION_STATUS.New;
    case 3:
    case 6:
    case 7:
      return WITHDRAW_TRANSACTION_STATUS.Failed;
    case 8:
      return WITHDRAW_TRANSACTION_STATUS.Successful;
    default:
      return WITHDRAW_TRANSACTION_STATUS.Processing;
  }
}
