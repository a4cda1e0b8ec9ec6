/*
 * Defines the actions for two paged lists, transactions and withdrawals, and one for hiding a box.
 * Each list has a request, a success and a failure action. The literal `type` tells them apart, so
 * checking it narrows an action to its own fields.
 */
import type { Envelope } from '../reply';

export const FETCH_TRANSACTION_LIST = 'KIVORA_FETCH_TRANSACTION_LIST';
export const FETCH_TRANSACTION_LIST_SUCCESS = 'KIVORA_FETCH_TRANSACTION_LIST_SUCCESS';
export const FETCH_TRANSACTION_LIST_FAILURE = 'KIVORA_FETCH_TRANSACTION_LIST_FAILURE';
export const FETCH_WITHDRAWAL_LIST = 'KIVORA_FETCH_WITHDRAWAL_LIST';
export const FETCH_WITHDRAWAL_LIST_SUCCESS = 'KIVORA_FETCH_WITHDRAWAL_LIST_SUCCESS';
export const FETCH_WITHDRAWAL_LIST_FAILURE = 'KIVORA_FETCH_WITHDRAWAL_LIST_FAILURE';
export const HIDE_TDS_INFO_BOX = 'KIVORA_HIDE_TDS_INFO_BOX';

export interface Transaction {
  tx: string;
  [detail: string]: unknown;
}

export interface Withdrawal {
  transactionId: string;
  [detail: string]: unknown;
}

export type TransactionAction =
  | { type: typeof FETCH_TRANSACTION_LIST; count: number; start: number; withDetails?: boolean }
  | { type: typeof FETCH_TRANSACTION_LIST_SUCCESS; response: Envelope<Transaction[]> }
  | { type: typeof FETCH_TRANSACTION_LIST_FAILURE }
  | { type: typeof FETCH_WITHDRAWAL_LIST; limit: number; start: number }
  | {
      type: typeof FETCH_WITHDRAWAL_LIST_SUCCESS;
      /**
       * The envelope lies deeper than in the transaction action, and its list is under `result`,
       * so the two replies can't be unpacked the same way.
       */
      payload: { customDetails: { body: Envelope<{ result: Withdrawal[] }> } };
    }
  | { type: typeof FETCH_WITHDRAWAL_LIST_FAILURE; payload: { error: unknown } }
  | { type: typeof HIDE_TDS_INFO_BOX };
