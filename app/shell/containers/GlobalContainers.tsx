import { allAreas } from '@platform/core/area';
import { type Part, usePart } from '@platform/core/parts';
import { useIsDrawn } from '@platform/ui/useIsDrawn';
import { InAppNotificationHandler } from './InAppNotificationHandler';

/** What a signed-in user may meet on any screen. */
export function GlobalContainers() {
  // Fetching all this code would hold up the first screen.
  const isScreenDrawn = useIsDrawn();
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
