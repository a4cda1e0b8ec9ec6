import { WebView } from 'react-native-webview';
import { isWebAddress, type WebPageProps } from './webPageTypes';

/** A page of the web inside the app; it fills its box. Videos in it may start by themselves. */
export function WebPage({ url, title, onLoadEnd, errorView, script }: WebPageProps) {
  return (
    <WebView
      accessibilityLabel={title}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      cacheEnabled={false}
      geolocationEnabled
      injectedJavaScript={script}
      mediaPlaybackRequiresUserAction={false}
      onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent.url, 'code' in nativeEvent)}
      renderError={errorView && (() => errorView)}
      sharedCookiesEnabled
      source={{ uri: isWebAddress(url) ? url : 'about:blank' }}
      style={{ flex: 1 }}
    />
  );
}
