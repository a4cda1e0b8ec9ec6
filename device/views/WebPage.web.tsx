import { isWebUrl, type WebPageProps } from './webPageTypes';

/**
 * Shows a web page inside the app. Videos on the page may start automatically. The page can't read the
 * player's location, although the app itself may.
 */
export function WebPage({ url, title, onLoadEnd }: WebPageProps) {
  return (
    <iframe
      allow="autoplay; fullscreen; geolocation 'none'"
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
