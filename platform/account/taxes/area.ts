import type { Area } from '@platform/core/area';
import type { TdsBreakdown } from './tdsApi';

export interface WithdrawalOption {
  /** An offer under which no tax is due. */
  isOfferFlow?: boolean;
  totalAmount: number;
  label?: string;
  tdsDeducted: number;
  /** What reaches the bank account. */
  netAmount?: number;
}

/** What the pages for withdrawals, which lie outside this app, hand to each other. */
interface Withdrawal {
  withdrawalAmount: number;
  createWithdrawRequest: () => void;
  selectedOption?: unknown;
  selectedOptionMethod?: unknown;
}

declare module '@platform/core/routes' {
  interface RouteParams {
    withdrawalconfirmationgst: Withdrawal & { isTdsFlow: boolean };
    WithdrawOffer: Withdrawal & { isTdsFlow: boolean };
  }
}

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    NO_TDS: object | undefined;
    TDS_POLICY_INFO: object | undefined;
    TDS_TAX_BREAKDOWN: {
      /** Of the withdrawal. */
      transactionId?: number | string;
      /** Spares the question to the server. */
      withdrawalData?: TdsBreakdown;
      /** The financial year so far rather than one withdrawal. */
      isCurrentBreakdown?: boolean;
    };
    WITHDRAWAL_OPTIONS: Withdrawal & { withdrawalOptions: readonly WithdrawalOption[] };
  }
}

export const taxes: Area = {
  dialogs: {
    NO_TDS: () => import('./NoTdsModal'),
    TDS_POLICY_INFO: () => import('./PolicyInfoModal'),
    TDS_TAX_BREAKDOWN: () => import('./TaxBreakdownModal'),
    WITHDRAWAL_OPTIONS: () => import('./WithdrawalOptionsPopup'),
  },
};
