import { noop } from '@platform/core/store';
import { createContext } from 'react';

/** Index of the current story, and functions to change it. */
export const StoriesContext = createContext({
  currentIndex: 0,
  totalItems: 0,
  gotoNext: noop as () => void,
  gotoPrevious: noop as () => void,
});
