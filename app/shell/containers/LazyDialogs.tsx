import { MODAL_TYPE } from '@app/config/constants';
import { useAppSelector } from '@app/store/rootStore';
import { PlatformModalType } from '@platform/core/constants';
import { type ComponentType, useEffect, useState } from 'react';

/** Milliseconds in which the first screen has the processor for itself. */
const FIRST_SCREEN = 1000;

/** Their code comes with the first dialog, or once the first screen stands. */
export function LazyDialogs() {
  const isOpen = useAppSelector(
    ({ dialog, modal }) => dialog.type !== PlatformModalType.NONE || modal.name !== MODAL_TYPE.NONE,
  );
  const [Dialogs, setDialogs] = useState<ComponentType>();
  useEffect(() => {
    if (Dialogs) {
      return;
    }
    const load = () => {
      import('./Dialogs').then(
        ({ default: loaded }) => setDialogs(() => loaded),
        // In a browser the line may be down just now.
        () => {
          timer = setTimeout(load, FIRST_SCREEN);
        },
      );
    };
    let timer = setTimeout(load, isOpen ? 0 : FIRST_SCREEN);
    return () => clearTimeout(timer);
  }, [Dialogs, isOpen]);
  return Dialogs ? <Dialogs /> : null;
}
