import { useEffect, useEffectEvent, useState } from 'react';
import { type DataEvent, onDataEvent } from './serverData';

/** Calls the listener after these events, while the component is mounted. */
export function useDataEvent(
  names: readonly DataEvent[],
  listener: (name: DataEvent) => void,
): void {
  const notify = useEffectEvent(listener);
  const [firstNames] = useState(names);
  useEffect(() => onDataEvent(firstNames, (name) => notify(name)), [firstNames]);
}
