import { useRef, useState } from 'react';
import { isStillOpen } from './question';

/**
 * For a button whose answer has to be looked up first. The dialog stays meanwhile, and can be closed;
 * the button shows that it works, and takes no second press.
 */
export function useAsyncPress(
  info: object,
  answer: () => unknown,
): [isAnswering: boolean, press: () => Promise<void>] {
  const [isAnswering, setIsAnswering] = useState(false);
  const isTaken = useRef(false);
  const press = async () => {
    if (isTaken.current || !isStillOpen(info)) {
      return;
    }
    isTaken.current = true;
    setIsAnswering(true);
    await answer();
    isTaken.current = false;
    setIsAnswering(false);
  };
  return [isAnswering, press];
}
