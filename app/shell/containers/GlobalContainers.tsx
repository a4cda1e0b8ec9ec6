import { allAreas } from '@platform/core/area';
import { type LazyComponent, useLazyComponent } from '@platform/core/lazyComponents';
import { useHasRendered } from '@platform/ui/useHasRendered';
import { InAppNotificationHandler } from './InAppNotificationHandler';

/** What a signed-in user may meet on any screen. */
export function GlobalContainers() {
  // Fetching all this code would hold up the first screen.
  const isScreenDrawn = useHasRendered();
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

function Widget({ part }: { part: LazyComponent }) {
  const Loaded = useLazyComponent(part);
  return Loaded ? <Loaded /> : null;
}
