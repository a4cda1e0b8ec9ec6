import { Lifetime } from '@device/tools/lifetime';
import { useCallback, useEffect, useState } from 'react';
import type { DataEvent } from './serverData';
import { useRetry } from './useRetry';

interface LoadingState<Data> {
  /** The latest data that was loaded. Kept if a later request fails. */
  record?: Data;
  hasFailed: boolean;
  /** The latest request has failed, so the data has to be loaded again. */
  isOutdated: boolean;
  refreshing: boolean;
}

interface Options {
  /** If false, nothing is loaded before the first `retry` or `refresh`. True by default. */
  loadsOnMount?: boolean;
  /**
   * Events after which the data may have changed. They are ignored while another screen is open, so also load
   * the data at each visit: `useFocusEffect(reload)`.
   */
  reloadAfter?: readonly DataEvent[];
}

/**
 * Loads data when the component is mounted, and again at each `retry` or `refresh`. After a failure, and
 * after the events in `reloadAfter`, it loads again as `useRetry` explains. `request` returns undefined
 * if it fails; the functions and events from the first render are used. If a request after an event
 * or by `reload` fails, the previous data stays without an error, because the player hasn't asked for
 * new data.
 * `refreshing` stays true after a failed `refresh`, so that the next `retry` shows the previous
 * data with a spinner.
 */
export function useLoadedData<Data>(
  request: () => Promise<Data | undefined>,
  { loadsOnMount = true, reloadAfter = [] }: Options = {},
) {
  const [fetchRecord] = useState(() => request);
  const [{ isOutdated, ...state }, setState] = useState<LoadingState<Data>>({
    hasFailed: false,
    isOutdated: false,
    refreshing: false,
  });

  // Ignores the results of earlier requests. They may have been held up by a lost connection.
  const [latestRequest] = useState(() => new Lifetime());
  const load = useCallback(
    async (isAfterEvent = false) => {
      latestRequest.end();
      const record = await latestRequest.settleUnlessEnded(fetchRecord());
      setState((previous) => {
        if (record) {
          return { record, hasFailed: false, isOutdated: false, refreshing: false };
        }
        return isAfterEvent && previous.record
          ? { ...previous, isOutdated: true, refreshing: false }
          : { ...previous, isOutdated: true, hasFailed: true };
      });
    },
    [fetchRecord, latestRequest],
  );

  const retry = useCallback(() => {
    setState((previous) => ({ ...previous, hasFailed: false }));
    void load();
  }, [load]);

  const refresh = useCallback(() => {
    setState((previous) => ({ ...previous, refreshing: true }));
    void load();
  }, [load]);

  const reload = useCallback(() => void load(true), [load]);

  useEffect(() => {
    if (loadsOnMount) {
      void load();
    }
  }, [load, loadsOnMount]);

  useRetry(
    state.hasFailed || isOutdated,
    () => (state.hasFailed ? retry() : void load(true)),
    reloadAfter,
  );
  return { ...state, retry, refresh, reload };
}
