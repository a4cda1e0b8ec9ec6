import { uuid } from '@device/uuid';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { post } from '@platform/core/http';
import { isAccepted } from '@platform/core/reply';
import { dispatchAction } from '@platform/core/store';
import { errorMessage } from '@platform/core/texts/errorMessage';
import { baseUrl } from '@platform/core/utils/build';
import { useRef, useState } from 'react';

/** Moves money into the app or out of it, one transfer at a time. */
export function useTransfer(kind: 'deposit' | 'withdrawal', onDone: () => void) {
  const [isBusy, setBusy] = useState(false);
  const [problem, setProblem] = useState('');
  const isRunning = useRef(false);
  // When an answer was lost, the next try is the same transfer, and counts once.
  const pending = useRef<{ id: string; amount: number }>(undefined);

  const transfer = async (amount: number) => {
    if (isRunning.current) {
      return;
    }
    isRunning.current = true;
    setBusy(true);
    setProblem('');
    if (pending.current?.amount !== amount) {
      pending.current = { id: uuid(), amount };
    }
    const result = await post({ url: `${baseUrl()}api/money/${kind}`, data: pending.current });
    isRunning.current = false;
    setBusy(false);
    if (isAccepted(result)) {
      pending.current = undefined;
      dispatchAction(fetchCurrentBalanceAction());
      onDone();
    } else {
      setProblem(result.success ? errorMessage.error : result.errorMessage);
    }
  };
  return { isBusy, problem, transfer };
}
