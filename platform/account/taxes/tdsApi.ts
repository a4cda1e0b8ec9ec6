import { get } from '@platform/core/http';
import type { Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

/**
 * The tax on a financial year's winnings, in rupees: so far, or as one withdrawal makes it. The
 * server has reckoned every figure.
 */
export interface TdsBreakdown {
  /** Withdrawals of the year. */
  wrt?: number;
  /** Deposits of the year, with the balance that it began with. */
  art?: number;
  st_year_blnc?: number;
  /** Net winnings. */
  nw?: number;
  /** From 1 April of the one year to 31 March of the other. */
  fin_year?: { from?: number; to?: number };
  /** Due on the net winnings. */
  tds_nw?: number;
  tds_deducted?: number;
  /** The rest is due because of the winnings, not of this withdrawal. */
  is_nw_tds?: boolean;
  tds_final?: number;
}

type Value = string | number;

/** Fills the address with the values, each encoded. */
function address(parts: TemplateStringsArray, ...values: Value[]): string {
  return baseUrl() + String.raw(parts, ...values.map((value) => encodeURIComponent(value)));
}

export const fetchCurrentTdsBreakdown = () =>
  get<Envelope<TdsBreakdown>>({ url: address`bfm/tds/user/current` });

export const fetchWithdrawalTaxBreakdownInfo = (transactionId: string) =>
  get<Envelope<TdsBreakdown>>({ url: address`bfm/tds/info/${transactionId}` });

export const fetchTdsTransactions = (start: number, count: number) =>
  get({ url: address`bfm/tds/all-txns?start=${start}&count=${count}` });

export const fetchTdsTransactionDetails = (id: Value) => get({ url: address`bfm/tds/${id}` });

export const fetchTdsCertificates = () => get({ url: address`bfm/tds/calender-availability` });

/** Where a quarter's certificate is to be had. */
export const fetchTdsCertificateUrl = (userId: Value, year: Value, quarter: Value) =>
  address`bfm/tds/certificate/download?userId=${userId}&year=${year}&quarter=${quarter}`;

export const fetchTDSLiabilityInfo = () => get({ url: address`api/tds-liability` });

export const fetchTDSBlockStatus = () =>
  get<Envelope<{ blocked?: boolean }>>({ url: address`api/tds-liability/block-status` });
