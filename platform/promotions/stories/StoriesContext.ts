import { noop } from '@platform/core/store';
import { createContext } from 'react';

/** Where the player is in the stories, and the ways from there. */
export const StoriesContext = createContext({
  currentIndex: 0,
  totalItems: 0,
  gotoNext: noop as () => void,
  gotoPrevious: noop as () => void,
});
