import { useEffect, useEffectEvent, useState } from 'react';
import { type DataEvent, onDataEvent } from './serverData';

/** Calls the listener after these events, while the component is mounted. */
export function useDataEvent(names: readonly DataEvent[], listener: () => void): void {
  const notify = useEffectEvent(listener);
  const [firstNames] = useState(names);
  useEffect(() => onDataEvent(firstNames, () => notify()), [firstNames]);
}
