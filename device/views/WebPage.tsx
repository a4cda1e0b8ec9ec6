import { useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { backendOrigin } from '../network/backendOrigin';
import { AnnouncedText } from './AnnouncedText';
import { PALETTE } from './palette';
import { isWebUrl, type WebPageProps } from './webPageTypes';

/**
 * Time to wait for an error, because Android reports a failed page first as loaded and then as failed.
 */
const ERROR_DELAY_MS = 100;

/**
 * Shows a web page inside the app. Videos on the page may start automatically. The page can't read the
 * player's location, although the app itself may.
 */
export function WebPage({ url, title, onLoadEnd, errorView, sendsReferrer, script }: WebPageProps) {
  const page = useRef<WebView>(null);
  const loadTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [loadCount, setLoadCount] = useState(1);
  return (
    <WebView
      accessibilityLabel={title}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      cacheEnabled={false}
      injectedJavaScript={script}
      key={loadCount}
      mediaPlaybackRequiresUserAction={false}
      onError={({ nativeEvent }) => {
        clearTimeout(loadTimer.current);
        onLoadEnd?.(nativeEvent.url, true);
      }}
      onLoad={({ nativeEvent }) => {
        loadTimer.current = setTimeout(() => onLoadEnd?.(nativeEvent.url, false), ERROR_DELAY_MS);
      }}
      // If memory is short, the phone ends the page while the player is in another app, for example to
      // read a verification code. A new `key` then loads the page again.
      onRenderProcessGone={({ nativeEvent }) =>
        !nativeEvent.didCrash && setLoadCount(loadCount + 1)
      }
      ref={page}
      renderError={() => errorView ?? <Failure onRetry={() => page.current?.reload()} />}
      sharedCookiesEnabled
      source={{
        uri: isWebUrl(url) ? url : 'about:blank',
        ...(sendsReferrer && { headers: { Referer: backendOrigin } }),
      }}
      style={{ flex: 1 }}
    />
  );
}

function Failure({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.failure}>
      <AnnouncedText allowFontScaling={false} role="alert" style={styles.text}>
        {'This page could not be loaded'}
      </AnnouncedText>
      <Pressable
        accessibilityLabel="Retry"
        accessibilityRole="button"
        onPress={onRetry}
        style={styles.button}
      >
        <Text allowFontScaling={false} style={styles.text}>
          Retry
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  failure: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    backgroundColor: PALETTE.background,
  },
  text: { fontFamily: 'Poppins-SemiBold', fontSize: 14, lineHeight: 21, color: '#FFFFFF' },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    borderRadius: 10,
    paddingHorizontal: 24,
    backgroundColor: PALETTE.actDark,
  },
});
