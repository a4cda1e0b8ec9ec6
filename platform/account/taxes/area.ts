import type { Area } from '@platform/core/area';
import type { TdsBreakdown } from './tdsApi';

export interface WithdrawalOption {
  /** True for an offer without tax, false for a withdrawal with tax. */
  isOfferFlow?: boolean;
  totalAmount: number;
  label?: string;
  tdsDeducted: number;
  /** Amount that arrives in the player's bank account. */
  netAmount?: number;
}

/** Parameters of the pages for withdrawals. The pages themselves aren't part of this project. */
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
      /** Id of the withdrawal whose tax is shown. */
      transactionId?: number | string;
      /** Data to show. If it is missing, the dialog fetches it from the server. */
      withdrawalData?: TdsBreakdown;
      /** True for the tax of the financial year so far, false for the tax on one withdrawal. */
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
