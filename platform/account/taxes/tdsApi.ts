import { get } from '@platform/core/http';
import type { Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

/**
 * The tax on the winnings of a financial year (TDS, tax deducted at source), either so far or as
 * calculated for one withdrawal. All amounts are in rupees, and the server calculates them.
 */
export interface TdsBreakdown {
  /** Total withdrawals of the year. */
  wrt?: number;
  /** Total deposits of the year, plus the balance at its start. */
  art?: number;
  /** Balance at the start of the year. */
  st_year_blnc?: number;
  /** Net winnings: `wrt` minus `art`. */
  nw?: number;
  /** The financial year runs from 1 April of `from` to 31 March of `to`. */
  fin_year?: { from?: number; to?: number };
  /** Tax on the net winnings. */
  tds_nw?: number;
  /** Tax that was already deducted this year. */
  tds_deducted?: number;
  /** True if `tds_final` results from earlier winnings, false if from this withdrawal. */
  is_nw_tds?: boolean;
  /** Tax to be paid now: `tds_nw` minus `tds_deducted`. */
  tds_final?: number;
}

type Value = string | number;

/** Template tag that returns the URL of an API path. Encodes the inserted values. */
function urlOf(parts: TemplateStringsArray, ...values: Value[]): string {
  return baseUrl() + String.raw(parts, ...values.map((value) => encodeURIComponent(value)));
}

export const fetchCurrentTdsBreakdown = () =>
  get<Envelope<TdsBreakdown>>({ url: urlOf`bfm/tds/user/current` });

export const fetchWithdrawalTaxBreakdownInfo = (transactionId: string) =>
  get<Envelope<TdsBreakdown>>({ url: urlOf`bfm/tds/info/${transactionId}` });

export const fetchTdsTransactions = (start: number, count: number) =>
  get({ url: urlOf`bfm/tds/all-txns?start=${start}&count=${count}` });

export const fetchTdsTransactionDetails = (id: Value) => get({ url: urlOf`bfm/tds/${id}` });

export const fetchTdsCertificates = () => get({ url: urlOf`bfm/tds/calender-availability` });

/** Returns the URL at which a quarter's tax certificate can be downloaded. */
export const fetchTdsCertificateUrl = (userId: Value, year: Value, quarter: Value) =>
  urlOf`bfm/tds/certificate/download?userId=${userId}&year=${year}&quarter=${quarter}`;

export const fetchTDSLiabilityInfo = () => get({ url: urlOf`api/tds-liability` });

export const fetchTDSBlockStatus = () =>
  get<Envelope<{ blocked?: boolean }>>({ url: urlOf`api/tds-liability/block-status` });
