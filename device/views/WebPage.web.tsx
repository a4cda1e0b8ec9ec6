import { isWebUrl, type WebPageProps } from './webPageTypes';

/** A page of the web inside the app; it fills its box. Videos in it may start by themselves. */
export function WebPage({ url, title, onLoadEnd }: WebPageProps) {
  return (
    <iframe
      allow="autoplay; fullscreen; geolocation"
      onLoad={({ currentTarget }) => onLoadEnd?.(addressOf(currentTarget))}
      src={isWebUrl(url) ? url : 'about:blank'}
      style={{ flex: 1, border: 0, background: '#FFFFFF' }}
      title={title}
    />
  );
}

function addressOf({ contentWindow }: HTMLIFrameElement): string | undefined {
  try {
    return contentWindow?.location.href;
  } catch {
    return undefined;
  }
}
