import { allAreas } from '@platform/core/area';
import { type Part, usePart } from '@platform/core/parts';
import { PopupProvider } from '@platform/ui/popups';
import { InAppNotificationHandler } from './InAppNotificationHandler';

/** What a signed-in user may meet on any screen. */
export function GlobalContainers() {
  return (
    <>
      <PopupProvider>
        {allAreas().flatMap(({ widgets = {} }) =>
          Object.entries(widgets).map(([name, part]) => <Widget key={name} part={part} />),
        )}
      </PopupProvider>
      <InAppNotificationHandler />
    </>
  );
}

function Widget({ part }: { part: Part }) {
  const Loaded = usePart(part);
  return Loaded ? <Loaded /> : null;
}
