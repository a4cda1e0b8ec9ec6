import { isWebUrl, type WebPageProps } from './webPageTypes';

/** Shows a web page inside the app. Videos on the page may start automatically. */
export function WebPage({ url, title, onLoadEnd }: WebPageProps) {
  return (
    <iframe
      allow="autoplay; fullscreen; geolocation"
      onLoad={({ currentTarget }) => onLoadEnd?.(urlOf(currentTarget))}
      src={isWebUrl(url) ? url : 'about:blank'}
      style={{ flex: 1, border: 0, background: '#FFFFFF' }}
      title={title}
    />
  );
}

function urlOf({ contentWindow }: HTMLIFrameElement): string | undefined {
  try {
    return contentWindow?.location.href;
  } catch {
    return undefined;
  }
}
