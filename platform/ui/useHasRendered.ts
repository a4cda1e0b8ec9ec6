import { useEffect, useState } from 'react';

/**
 * Returns true once the component's first frame is on the screen. Content that can wait is rendered
 * after that, so that the first frame comes sooner.
 */
export function useHasRendered(): boolean {
  const [hasRendered, setHasRendered] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(setHasRendered, 0, true);
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);
  return hasRendered;
}
