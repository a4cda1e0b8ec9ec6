/*
 * Turns requests for bonuses, transactions and withdrawals into API calls, and reports each
 * outcome as a success or failure action. The two watchers at the end connect the action types to
 * the workers. A worker passes its action to the API function through `callAsync`, checks the
 * reply and dispatches the result with `putResult`. The workers share no variables, and data
 * reaches the rest of the app only through these actions and the `dataChanged` signal.
 */
import { REDEEM_BONUS, type RedeemBonusAction } from '@platform/core/actions/redeemBonus';
import {
  FETCH_TRANSACTION_LIST,
  FETCH_WITHDRAWAL_LIST,
  type TransactionAction,
} from '@platform/core/actions/transactions';
import { isAccepted } from '@platform/core/reply';
import { dataChanged } from '@platform/core/serverData';
import { callAsync, runLatest } from '@platform/core/workers/sagaHelpers';
import { put, takeEvery } from 'redux-saga/effects';
import { getTransactionsList, getWithdrawalList, redeemBonusApi } from './transactionsApi';

type ActionOf<Action extends { type: string }, Type> = Extract<Action, { type: Type }>;

/**
 * Narrows the argument of `put` to the known actions, so that a misspelt type or a wrong field
 * fails to compile.
 */
const putResult = (action: RedeemBonusAction | TransactionAction) => put(action);

function* redeemBonus(action: ActionOf<RedeemBonusAction, typeof REDEEM_BONUS>): Generator {
  const result = yield* callAsync(() => redeemBonusApi(action));
  // Comes before the check of the reply, so it also runs after a failure: a missing or bad reply
  // doesn't prove that the balance is unchanged.
  dataChanged('money');
  if (!isAccepted(result)) {
    yield putResult({ type: 'KIVORA_REDEEM_BONUS_FAILURE' });
    return;
  }
  const { statusId, amount, Message, ...data } = result.body.data ?? {};
  // `Number('')` is 0, so an empty status has to be excluded first or it would count as accepted.
  // Both 0 and '0' pass, while '3' leads to the failure action with `redeemType` 3.
  const isVoucherAccepted = statusId !== undefined && statusId !== '' && Number(statusId) === 0;
  yield putResult(
    isVoucherAccepted
      ? {
          type: 'KIVORA_REDEEM_BONUS_SUCCESS',
          amount: amount || 0,
          redeemType: data['reward-type'],
        }
      : {
          type: 'KIVORA_REDEEM_BONUS_FAILURE',
          message: Message,
          redeemType: statusId === undefined ? undefined : Number(statusId),
        },
  );
}

type ListRequest = ActionOf<TransactionAction, typeof FETCH_TRANSACTION_LIST>;

function* fetchTransactionData(action: ListRequest): Generator {
  try {
    const result = yield* callAsync(() => getTransactionsList(action));
    yield putResult(
      isAccepted(result)
        ? { type: 'KIVORA_FETCH_TRANSACTION_LIST_SUCCESS', response: result.body }
        : { type: 'KIVORA_FETCH_TRANSACTION_LIST_FAILURE' },
    );
  } catch {
    // A thrown error ends in the same action as a refused reply, so the reducer needs only one
    // failure case.
    yield putResult({ type: 'KIVORA_FETCH_TRANSACTION_LIST_FAILURE' });
  }
}

type WithdrawalRequest = ActionOf<TransactionAction, typeof FETCH_WITHDRAWAL_LIST>;

function* fetchWithdrawlData(action: WithdrawalRequest): Generator {
  try {
    const result = yield* callAsync(() => getWithdrawalList(action));
    yield putResult(
      result.success && result.body?.data?.result
        ? { type: 'KIVORA_FETCH_WITHDRAWAL_LIST_SUCCESS', payload: { customDetails: result } }
        : {
            type: 'KIVORA_FETCH_WITHDRAWAL_LIST_FAILURE',
            payload: { error: 'Something went wrong' },
          },
    );
  } catch (error) {
    // Here `error` is whatever was thrown, while the branch above sends a fixed text. Readers of
    // the payload must accept both.
    yield putResult({ type: 'KIVORA_FETCH_WITHDRAWAL_LIST_FAILURE', payload: { error } });
  }
}

export function* watchRedeemBonusSagas(): Generator {
  yield runLatest(REDEEM_BONUS, redeemBonus);
}

/**
 * Handles requests for transactions side by side, so that several pages can load at once. A new
 * request for withdrawals replaces the previous one.
 */
export function* watchTxn(): Generator {
  // `takeEvery` doesn't block, so the generator goes straight on to register the withdrawal
  // watcher.
  yield takeEvery(FETCH_TRANSACTION_LIST, fetchTransactionData);
  yield runLatest(FETCH_WITHDRAWAL_LIST, fetchWithdrawlData);
}
