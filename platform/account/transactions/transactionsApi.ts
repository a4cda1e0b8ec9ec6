/*
 * Sends the requests about transactions, withdrawals, vouchers, invoices, reports and the email
 * status. Each function builds its URL with `urlOf` and sends it through the shared `get` or
 * `post`. Some pass on the reply as it comes, so their callers have to check it.
 * `getTransactions`, `requestTransactionReport` and `getEmailStatus` unwrap it instead and return
 * an object with a `success` flag.
 */
import type { Transaction, Withdrawal } from '@platform/core/actions/transactions';
import { get, post } from '@platform/core/http';
import { dataOf, type Envelope, isAccepted } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';
import { EMAIL_STATUS, type TRANSACTION_CATEGORY } from './vocabulary';

/** Not used yet: `getTransactions` still calls version 1 of this URL. */
export const URL_ENDPOINTS = {
  myTransactionsAPIV2: 'api/all-txns/v2/fetch?page=%s&category=%s&subCategory=%s&offset=%s',
} as const;

type Value = string | number | boolean;

/** Returns the URL of an API path. Encodes the values of the query. */
function urlOf(path: string, query: Readonly<Record<string, Value>> = {}): string {
  // Only the values are encoded, so the path and the keys must already be valid in a URL. Example:
  // `{ page: 2, category: 'ALL' }` gives "page=2&category=ALL".
  const values = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  // The question mark is left out if there is no query.
  return baseUrl() + path + (values.length > 0 ? `?${values.join('&')}` : '');
}

/**
 * Filters of each category's page, as the server names them. `getTransactions` takes the index of a
 * filter.
 */
export const TRANSACTIONS_FILTER_MAPPING = {
  ALL: ['ALL'],
  ADDCASH: ['ALL', 'SUCCESS', 'FAILURE', 'PROCESSING'],
  CASHGAMES: ['ALL', 'BUY-IN', 'WINNINGS', 'REFUND'],
  WITHDRAWAL: ['ALL', 'SUCCESS', 'FAILURE', 'PROCESSING'],
  REWARDS: ['ALL', 'EARNED', 'EXPIRED'],
  TDS: ['ALL'],
  OTHERS: ['ALL'],
} as const satisfies Partial<Record<keyof typeof TRANSACTION_CATEGORY, readonly string[]>>;

interface Redemption {
  /** 0 if the voucher was accepted. */
  statusId?: number | string;
  amount?: number;
  'reward-type'?: number;
  Message?: string;
}

export const redeemBonusApi = ({ params }: { params: object }) =>
  post<Envelope<Redemption>>({
    url: urlOf('api/voucher/redeemption'),
    data: JSON.stringify(params),
  });

interface TransactionPage {
  count: number;
  start: number;
  withDetails?: boolean;
}

/**
 * The server's names for the parameters are shorter: `count` is sent as `cnt` and `start` as
 * `strt`. `withDetails` is sent even if it is false.
 */
export const getTransactionsList = ({ count, start, withDetails = false }: TransactionPage) =>
  get<Envelope<Transaction[]>>({
    url: urlOf('bfm/api/getTxns', { cnt: count, strt: start, withDetails }),
  });

export const getWithdrawalList = ({ limit, start }: { limit: number; start: number }) =>
  get<Envelope<{ result: Withdrawal[] }>>({
    url: urlOf('bfm/api/v2/withdrawal', { limit, strt: start }),
  });

interface HistoryPage {
  transactionList?: Transaction[];
  toShowOldTxns?: boolean;
  nextOffset?: number;
  fetchMoreTxns?: boolean;
}

/**
 * Loads one page of a category's history. An empty list is a success; a reply without a list is a
 * failure with empty data, so callers can read `data` in both cases.
 */
export async function getTransactions(
  category: keyof typeof TRANSACTIONS_FILTER_MAPPING,
  filter: number,
  page: number,
  offset: number,
) {
  // Index 2 of ADDCASH gives "FAILURE", for example. An index without a filter falls back to
  // "ALL".
  const subCategory = TRANSACTIONS_FILTER_MAPPING[category][filter] ?? 'ALL';
  const result = await get<Envelope<HistoryPage>>({
    url: urlOf('api/all-txns/v1/fetch', { page, category, subCategory, offset }),
  });
  const { transactionList, toShowOldTxns, nextOffset, fetchMoreTxns } = dataOf(result) ?? {};
  return Array.isArray(transactionList)
    ? { success: true, data: transactionList, showOld: toShowOldTxns, nextOffset, fetchMoreTxns }
    : { success: false, data: [] };
}

/**
 * Tells only whether the server accepted the request; the report itself isn't part of the result.
 */
export async function requestTransactionReport(duration: Value): Promise<{ success: boolean }> {
  const result = await get({ url: urlOf('api/user/generate-txn-report', { duration }) });
  return { success: isAccepted(result) };
}

// The base URL already ends with a slash. The server expects two in these two URLs.
export const getInvoiceDataFromApi = (userId: Value, pageNumber: number, pageSize: number) =>
  get({ url: urlOf('/bfm/invoice/data', { userId, pageNumber, pageSize }) });

export const getDownloadUrl = (invoiceId: Value) =>
  get({ url: urlOf('/bfm/invoice/download', { invoiceId }) });

export async function getEmailStatus() {
  const result = await get<Envelope<{ emailStatus?: number | string; email?: string }>>({
    url: urlOf('api/user/get-email-status'),
  });
  const { emailStatus, email } = dataOf(result) ?? {};
  // The status may arrive as text or as a number, and `Number` turns "2" into 2. Without a status,
  // LOADING takes its place and `success` is false.
  return emailStatus
    ? { success: true, emailStatus: Number(emailStatus), emailId: email }
    : { success: false, emailStatus: EMAIL_STATUS.LOADING };
}
