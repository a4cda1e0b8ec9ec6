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
  /** Where the next page starts. */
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
 * Adds a page to what is there. Lists are newest first: a page that begins with the same entry is
 * the first one again and changes nothing, one that begins with a newer entry starts the list over.
 */
function withPage<Item>(
  { list, next, ended }: History<Item>,
  page: readonly Item[],
  idOf: (item: Item) => string,
): History<Item> | undefined {
  const [first, incoming] = [list[0], page[0]];
  if (first && incoming) {
    const [known, arrived] = [
      Number.parseInt(idOf(first), 10),
      Number.parseInt(idOf(incoming), 10),
    ];
    if (known === arrived) {
      return undefined;
    }
    if (known < arrived) {
      return withPage({ list: [], next: 0, ended: false }, page, idOf);
    }
  }
  return {
    list: [...list, ...page],
    next: next + PAGE_SIZE,
    ended: ended || page.length < PAGE_SIZE,
  };
}

function withTransactions(state: TxnState, page: readonly Transaction[]): TxnState {
  const history = withPage(
    {
      list: state.transactionList,
      next: state.allTransactionPageNumber,
      ended: state.allTransactionPageEnd,
    },
    page,
    ({ tx }) => tx,
  );
  if (!history) {
    return { ...state, status: true };
  }
  return {
    ...state,
    transactionList: history.list,
    allTransactionPageNumber: history.next,
    allTransactionPageEnd: history.ended,
    status: true,
  };
}

function withWithdrawals(state: TxnState, page: readonly Withdrawal[]): TxnState {
  const history = withPage(
    {
      list: state.withdrawalList,
      next: state.withdrawalPageNumber,
      ended: state.withdrawalPageEnd,
    },
    page,
    ({ transactionId }) => transactionId,
  );
  if (!history) {
    return state;
  }
  return {
    ...state,
    withdrawalList: history.list,
    withdrawalPageNumber: history.next,
    withdrawalPageEnd: history.ended,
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
