import { isWebAddress, type WebPageProps } from './webPageTypes';

/** A page of the web inside the app; it fills its box. */
export function WebPage({ url, title, onLoadEnd }: WebPageProps) {
  return (
    <iframe
      onLoad={onLoadEnd}
      src={isWebAddress(url) ? url : 'about:blank'}
      style={{ flex: 1, border: 0, background: '#FFFFFF' }}
      title={title}
    />
  );
}
