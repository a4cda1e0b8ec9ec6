import { useCallback, useEffect, useRef, useState } from 'react';
import { type Reply, recordOf } from './referralApi';

interface Loading<Data> {
  /** The last one that came; a later failure leaves it. */
  record?: Data;
  hasFailed: boolean;
  refreshing: boolean;
}

/** Loads a record at once and whenever it is asked to, by the request of the first drawing. */
export function useRecord<Data extends object>(request: () => Promise<Reply<Data>>) {
  const [ask] = useState(() => request);
  const [state, setState] = useState<Loading<Data>>({ hasFailed: false, refreshing: false });

  const lastRequest = useRef(0);
  const load = useCallback(async () => {
    lastRequest.current += 1;
    const turn = lastRequest.current;
    const record = recordOf(await ask());
    // One that hung while the connection was lost says nothing of those asked for after it.
    if (turn === lastRequest.current) {
      setState((before) =>
        record ? { record, hasFailed: false, refreshing: false } : { ...before, hasFailed: true },
      );
    }
  }, [ask]);

  const retry = useCallback(() => {
    setState((before) => ({ ...before, hasFailed: false }));
    void load();
  }, [load]);

  const refresh = useCallback(() => {
    setState((before) => ({ ...before, refreshing: true }));
    void load();
  }, [load]);

  useEffect(() => void load(), [load]);
  return { ...state, retry, refresh };
}
