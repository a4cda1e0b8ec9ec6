import { WebView } from 'react-native-webview';
import { isWebAddress, type WebPageProps } from './webPageTypes';

/** A page of the web inside the app; it fills its box. */
export function WebPage({ url, title, onLoadEnd, script }: WebPageProps) {
  return (
    <WebView
      accessibilityLabel={title}
      cacheEnabled={false}
      geolocationEnabled
      injectedJavaScript={script}
      onLoadEnd={onLoadEnd}
      sharedCookiesEnabled
      source={{ uri: isWebAddress(url) ? url : 'about:blank' }}
      style={{ flex: 1 }}
    />
  );
}
