import type { ReactElement } from 'react';

export interface WebPageProps {
  url: string;
  title: string;
  /**
   * Each time a page is through loading, also when it failed. Browsers don't tell that, and the address
   * only of pages from the app's own origin.
   */
  onLoadEnd?: (address?: string, hasFailed?: boolean) => void;
  /** Stands in the place of a page that failed; browsers don't tell of that and show their own. */
  errorView?: ReactElement;
  /** Runs in the page after each load; browsers keep frames to themselves and leave it out. */
  script?: string;
}

/** Links bring addresses from outside, and some schemes would run code in the app itself. */
export function isWebUrl(url: string): boolean {
  return /^https?:\/\//i.test(url);
}
