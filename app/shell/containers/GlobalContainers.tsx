import { createRegister } from '@platform/core/createRegister';
import type { ComponentType } from 'react';
import { InAppNotificationHandler } from './InAppNotificationHandler';

/** Tiles that float above every screen; areas add theirs by name. */
export const floatingWidgets = createRegister<ComponentType>();

/** What a signed-in user may meet on any screen. */
export function GlobalContainers() {
  return (
    <>
      <Widgets />
      <InAppNotificationHandler />
    </>
  );
}

function Widgets() {
  return floatingWidgets.keys().map((name) => {
    const Widget = floatingWidgets.get(name);
    return Widget && <Widget key={name} />;
  });
}
