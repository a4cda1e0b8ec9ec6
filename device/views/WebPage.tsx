import { useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { PALETTE } from './palette';
import { isWebUrl, type WebPageProps } from './webPageTypes';

/** Milliseconds: Android tells that a page is through before it tells that the page has failed. */
const ERROR_MAY_FOLLOW = 100;

/** A page of the web inside the app; it fills its box. Videos in it may start by themselves. */
export function WebPage({ url, title, onLoadEnd, errorView, script }: WebPageProps) {
  const page = useRef<WebView>(null);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [lives, setLives] = useState(1);
  return (
    <WebView
      accessibilityLabel={title}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      cacheEnabled={false}
      geolocationEnabled
      injectedJavaScript={script}
      key={lives}
      mediaPlaybackRequiresUserAction={false}
      onError={({ nativeEvent }) => {
        clearTimeout(end.current);
        onLoadEnd?.(nativeEvent.url, true);
      }}
      onLoad={({ nativeEvent }) => {
        end.current = setTimeout(() => onLoadEnd?.(nativeEvent.url, false), ERROR_MAY_FOLLOW);
      }}
      // A phone short of memory ends pages while the player is elsewhere, maybe to read his code.
      onRenderProcessGone={({ nativeEvent }) => !nativeEvent.didCrash && setLives(lives + 1)}
      ref={page}
      renderError={() => errorView ?? <Failure onRetry={() => page.current?.reload()} />}
      sharedCookiesEnabled
      source={{ uri: isWebUrl(url) ? url : 'about:blank' }}
      style={{ flex: 1 }}
    />
  );
}

function Failure({ onRetry }: { onRetry: () => void }) {
  return (
    <View role="alert" style={styles.failure}>
      <Text allowFontScaling={false} style={styles.text}>
        This page could not be loaded
      </Text>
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
    backgroundColor: PALETTE.ground,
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
