import { allAreas } from '@platform/core/area';
import { type Part, usePart } from '@platform/core/parts';
import { useEffect, useState } from 'react';
import { InAppNotificationHandler } from './InAppNotificationHandler';

/** Milliseconds in which the first screen is drawn; fetching all this code would hold it up. */
const FIRST_LOOK = 100;

/** What a signed-in user may meet on any screen. */
export function GlobalContainers() {
  const [isScreenDrawn, setScreenDrawn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setScreenDrawn, FIRST_LOOK, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    <>
      {isScreenDrawn &&
        allAreas().flatMap(({ widgets = {} }) =>
          Object.entries(widgets).map(([name, part]) => <Widget key={name} part={part} />),
        )}
      <InAppNotificationHandler />
    </>
  );
}

function Widget({ part }: { part: Part }) {
  const Loaded = usePart(part);
  return Loaded ? <Loaded /> : null;
}
