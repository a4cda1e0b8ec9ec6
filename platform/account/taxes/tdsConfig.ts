/*
 * Gives the remote settings about taxes a type and looks them up at each call instead of once at
 * import.
 */
import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { getSettings } from '@platform/config/settings';

interface RowText {
  title?: string;
  description?: string;
}

/**
 * TypeScript doesn't check these types at run time, so `TaxBreakdown` reads the texts with
 * defaults and `?.`.
 */
interface TdsConfig {
  tdsPolicyChangeDate: number;
  taxFreeAmount: { noTdsPopupHeading?: string; noTdsPopupDescription?: string };
  taxBreakdown: {
    withdrawRunningTotal?: RowText;
    addCashRunningTotal?: RowText;
    netWinnings?: RowText;
    tdsNetWinnings?: RowText;
    tdsDeducted?: RowText;
    /**
     * `is_nw_tds` of a breakdown decides which description is shown.
     */
    tdsApplicable?: {
      title?: string;
      descriptionPendingAmount?: string;
      descriptionWithdrawAmount?: string;
    };
    disclaimer?: string;
  };
}

export const tdsConfig = () => getSettings<TdsConfig>(remoteConfigConstants.TDS_CONFIG);
