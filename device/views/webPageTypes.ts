import type { ReactElement } from 'react';

export interface WebPageProps {
  url: string;
  title: string;
  /**
   * Called each time a page has loaded or has failed to load. Browsers don't report a failure, and give
   * the URL only for pages of the app's own origin.
   */
  onLoadEnd?: (url?: string, hasFailed?: boolean) => void;
  /**
   * Shown instead of a page that failed to load. Not used in browsers, which show an error page of
   * their own.
   */
  errorView?: ReactElement;
  /**
   * Sends the website's URL as the page's referrer, because video services refuse to play in an unknown
   * place. Browsers always send it.
   */
  sendsReferrer?: boolean;
  /** JavaScript that runs in the page after each load. Not used in browsers, which don't allow this. */
  script?: string;
}

/**
 * Whether a URL starts with http or https. URLs can come from links outside the app, and other schemes
 * could run code in the app itself.
 */
export function isWebUrl(url: string): boolean {
  return /^https?:\/\//i.test(url);
}
