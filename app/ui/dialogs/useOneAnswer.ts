import { useRef } from 'react';

/** A sheet still takes presses while it leaves: only the first one answers it. */
export function useOneAnswer() {
  const isAnswered = useRef(false);
  return (answer: () => void) => () => {
    if (!isAnswered.current) {
      isAnswered.current = true;
      answer();
    }
  };
}
