import { allAreas } from '@platform/core/area';
import { type LazyComponent, useLazyComponent } from '@platform/core/lazyComponents';
import { useHasRendered } from '@platform/ui/useHasRendered';

/** Renders the widgets of all areas, which can appear on any screen after the sign-in. */
export function GlobalContainers() {
  // Load the widgets after the first frame, because their code would delay it.
  const hasRendered = useHasRendered();
  return (
    <>
      {hasRendered &&
        allAreas().flatMap(({ widgets = {} }) =>
          Object.entries(widgets).map(([name, part]) => <Widget key={name} part={part} />),
        )}
    </>
  );
}

function Widget({ part }: { part: LazyComponent }) {
  const Loaded = useLazyComponent(part);
  return Loaded ? <Loaded /> : null;
}
