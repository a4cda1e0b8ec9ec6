import { Lifetime } from '@device/tools/lifetime';
import { useCallback, useEffect, useState } from 'react';

interface Loading<Data> {
  /** The last one that came; a later failure leaves it. */
  record?: Data;
  hasFailed: boolean;
  refreshing: boolean;
}

/**
 * Loads a record at once and whenever it is asked to, by the request of the first drawing, which
 * answers nothing when it fails. With `isAskedAtOnce` false the first one, too, is left to the caller.
 */
export function useRecord<Data>(request: () => Promise<Data | undefined>, isAskedAtOnce = true) {
  const [ask] = useState(() => request);
  const [state, setState] = useState<Loading<Data>>({ hasFailed: false, refreshing: false });

  // One that hung while the connection was lost says nothing of those asked for after it.
  const [question] = useState(() => new Lifetime());
  const load = useCallback(async () => {
    question.end();
    const record = await question.settleUnlessEnded(ask());
    setState((before) =>
      record ? { record, hasFailed: false, refreshing: false } : { ...before, hasFailed: true },
    );
  }, [ask, question]);

  const retry = useCallback(() => {
    setState((before) => ({ ...before, hasFailed: false }));
    void load();
  }, [load]);

  const refresh = useCallback(() => {
    setState((before) => ({ ...before, refreshing: true }));
    void load();
  }, [load]);

  useEffect(() => {
    if (isAskedAtOnce) {
      void load();
    }
  }, [load, isAskedAtOnce]);
  return { ...state, retry, refresh };
}
