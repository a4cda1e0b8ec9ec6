import { Lifetime } from '@device/tools/lifetime';
import { useCallback, useEffect, useState } from 'react';
import type { DataEvent } from './serverData';
import { useDataEvent } from './useDataEvent';

interface LoadingState<Data> {
  /** The latest data that was loaded. Kept if a later request fails. */
  record?: Data;
  hasFailed: boolean;
  refreshing: boolean;
}

interface Options {
  /** If false, nothing is loaded before the first `retry` or `refresh`. True by default. */
  loadsOnMount?: boolean;
  /** Events after which the data may have changed. */
  reloadAfter?: readonly DataEvent[];
}

/**
 * Loads data when the component is mounted, and again at each `retry` or `refresh`, after the events
 * in `reloadAfter`, and after a failure as soon as the connection is back. `request` returns undefined
 * if it fails; the functions and events from the first render are used.
 */
export function useLoadedData<Data>(
  request: () => Promise<Data | undefined>,
  { loadsOnMount = true, reloadAfter = [] }: Options = {},
) {
  const [fetchRecord] = useState(() => request);
  const [state, setState] = useState<LoadingState<Data>>({ hasFailed: false, refreshing: false });

  // Ignores the results of earlier requests. They may have been held up by a lost connection.
  const [latestRequest] = useState(() => new Lifetime());
  const load = useCallback(async () => {
    latestRequest.end();
    const record = await latestRequest.settleUnlessEnded(fetchRecord());
    setState((previous) =>
      record ? { record, hasFailed: false, refreshing: false } : { ...previous, hasFailed: true },
    );
  }, [fetchRecord, latestRequest]);

  const retry = useCallback(() => {
    setState((previous) => ({ ...previous, hasFailed: false }));
    void load();
  }, [load]);

  const refresh = useCallback(() => {
    setState((previous) => ({ ...previous, refreshing: true }));
    void load();
  }, [load]);

  useEffect(() => {
    if (loadsOnMount) {
      void load();
    }
  }, [load, loadsOnMount]);

  useDataEvent(reloadAfter, () => void load());
  useDataEvent(['online', 'connection'], () => {
    if (state.hasFailed) {
      retry();
    }
  });
  return { ...state, retry, refresh };
}
