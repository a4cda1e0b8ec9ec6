import { useAppSelector } from '@app/store/rootStore';
import { hasResult } from '@app/store/table/gameTableReducer';
import { useEffect, useRef } from 'react';

/** Closes a dialog of the running game as soon as its result is there. */
export function useCloseAtEnd(onClose: () => void): void {
  const isOver = useAppSelector(hasResult);
  const wasOver = useRef(isOver);
  useEffect(() => {
    if (isOver && !wasOver.current) {
      onClose();
    }
  }, [isOver, onClose]);
}
