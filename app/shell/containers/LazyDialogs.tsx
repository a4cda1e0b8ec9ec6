import { MODAL_TYPE } from '@app/config/constants';
import { useAppSelector } from '@app/store/rootStore';
import { PlatformModalType } from '@platform/core/constants';
import { lazy, Suspense, useEffect, useState } from 'react';

const Dialogs = lazy(() => import('./Dialogs'));

/** Milliseconds in which the first screen has the processor for itself. */
const FIRST_SCREEN = 1000;

/** Their code comes with the first dialog, or once the first screen stands. */
export function LazyDialogs() {
  const isOpen = useAppSelector(
    ({ dialog, modal }) => dialog.type !== PlatformModalType.NONE || modal.name !== MODAL_TYPE.NONE,
  );
  const [isWanted, setIsWanted] = useState(isOpen);
  if (isOpen && !isWanted) {
    setIsWanted(true);
  }
  useEffect(() => {
    const timer = setTimeout(setIsWanted, FIRST_SCREEN, true);
    return () => clearTimeout(timer);
  }, []);
  return isWanted ? (
    <Suspense>
      <Dialogs />
    </Suspense>
  ) : null;
}
