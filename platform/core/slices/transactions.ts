import { actionTypes, type SessionResult } from '../actions/auth';
import {
  FETCH_TRANSACTION_LIST_SUCCESS,
  FETCH_WITHDRAWAL_LIST_SUCCESS,
  HIDE_TDS_INFO_BOX,
  type Transaction,
  type TransactionAction,
  type Withdrawal,
} from '../actions/transactions';

export interface TxnState {
  routingQueue: never[];
  lastPage: null;
  previousPage: null;
  transactionList: Transaction[];
  withdrawalList: Withdrawal[];
  allTransactionPageEnd: boolean;
  /** Position in the server's list at which the next page starts. */
  allTransactionPageNumber: number;
  withdrawalPageEnd: boolean;
  withdrawalPageNumber: number;
  showTdsInfoBox: boolean;
  status?: boolean;
}

const PAGE_SIZE = 10;

const initialState: TxnState = {
  routingQueue: [],
  lastPage: null,
  previousPage: null,
  transactionList: [],
  withdrawalList: [],
  allTransactionPageEnd: false,
  allTransactionPageNumber: 0,
  withdrawalPageEnd: false,
  withdrawalPageNumber: 0,
  showTdsInfoBox: true,
};

interface History<Item> {
  list: Item[];
  next: number;
  ended: boolean;
}

/**
 * Adds a page to the loaded list, which has the newest entry first. A page with the same first
 * entry as the list is the first page again, and changes nothing. A page with a newer first entry
 * replaces the list.
 */
function withPage<Item>(
  history: History<Item>,
  page: readonly Item[],
  idOf: (item: Item) => string,
): History<Item> {
  const [first, incoming] = [history.list[0], page[0]];
  if (first && incoming) {
    const newer = Number.parseInt(idOf(incoming), 10) - Number.parseInt(idOf(first), 10);
    if (newer === 0) {
      return history;
    }
    if (newer > 0) {
      return withPage({ list: [], next: 0, ended: false }, page, idOf);
    }
  }
  return {
    list: [...history.list, ...page],
    next: history.next + PAGE_SIZE,
    ended: history.ended || page.length < PAGE_SIZE,
  };
}

function withTransactions(state: TxnState, page: readonly Transaction[]): TxnState {
  const known = {
    list: state.transactionList,
    next: state.allTransactionPageNumber,
    ended: state.allTransactionPageEnd,
  };
  const { list, next, ended } = withPage(known, page, ({ tx }) => tx);
  return {
    ...state,
    transactionList: list,
    allTransactionPageNumber: next,
    allTransactionPageEnd: ended,
    status: true,
  };
}

function withWithdrawals(state: TxnState, page: readonly Withdrawal[]): TxnState {
  const known = {
    list: state.withdrawalList,
    next: state.withdrawalPageNumber,
    ended: state.withdrawalPageEnd,
  };
  const { list, next, ended } = withPage(known, page, ({ transactionId }) => transactionId);
  return {
    ...state,
    withdrawalList: list,
    withdrawalPageNumber: next,
    withdrawalPageEnd: ended,
  };
}

export function txnReducers(
  state: TxnState = initialState,
  action: TransactionAction | SessionResult,
): TxnState {
  switch (action.type) {
    case FETCH_TRANSACTION_LIST_SUCCESS: {
      const page = action.response.data;
      return page ? withTransactions(state, page) : state;
    }
    case FETCH_WITHDRAWAL_LIST_SUCCESS: {
      const page = action.payload.customDetails.body.data?.result;
      return page ? withWithdrawals(state, page) : state;
    }
    case HIDE_TDS_INFO_BOX:
      return { ...state, showTdsInfoBox: false };
    case actionTypes.LOGOUT_USER_SUCCEEDED:
      return initialState;
    default:
      return state;
  }
}
