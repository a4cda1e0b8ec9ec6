import { useCallback, useEffect, useState } from 'react';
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

  const load = useCallback(async () => {
    const record = recordOf(await ask());
    setState((before) =>
      record ? { ...before, record, refreshing: false } : { ...before, hasFailed: true },
    );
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
