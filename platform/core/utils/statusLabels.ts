import {
  KYC_STATUS,
  KYC_STATUS_CODE,
  type KycStatus,
  WITHDRAW_TRANSACTION_STATUS,
} from '../constants';

/** What players are told of the server's `KYC_STATUS_CODE`; by an unknown one they begin anew. */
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

/** The same of a withdrawal, whose other numbers are stations on its way through the bank. */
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
