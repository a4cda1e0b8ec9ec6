import { useAppSelector } from '@app/store/rootStore';
import { hasResult } from '@app/store/table/gameTableReducer';
import { useEffect, useRef } from 'react';

/** Closes a dialog when the game's result arrives. A dialog that opens later stays open. */
export function useCloseAtEnd(onClose: () => void): void {
  const isOver = useAppSelector(hasResult);
  const wasOver = useRef(isOver);
  useEffect(() => {
    if (isOver && !wasOver.current) {
      onClose();
    }
  }, [isOver, onClose]);
}
