/*
 * Shows a web page under the default header, with a loader over it until the page has loaded. The
 * route parameters go to `getGuideTitle` and `getGuideUrl`, which choose the title and the
 * address. `WebPage` reports the end of loading, which clears `isLoading`, and `MainView` hands
 * that state to its loader.
 */
import { WebPage } from '@device/views/WebPage';
import type { ScreenProps } from '@platform/core/area';
import { URLParams } from '@platform/core/urlParams';
import { useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getGuideTitle, getGuideUrl } from './guidePage';
import { HeaderType, MainView } from './MainView';

/**
 * The `?.` lets the script pass over pages that have no such button. The closing `true` gives the
 * script a plain value as its result.
 */
const HIDE_APP_DOWNLOAD = `
  document.querySelector('.mobile-download-btn')?.style.setProperty('display', 'none');
  true;
`;

/** Shows a page of the company's website inside the app. */
export default function Guide({ navigation, route }: ScreenProps<'Guide'>) {
  // The screen can be opened without parameters. The title is then the default one and the address
  // is an empty string.
  const params = route.params ?? {};
  // Starts as true, so that the loader is there from the first render. Nothing sets it back to
  // true, so a later load inside the same page doesn't bring the loader back.
  const [isLoading, setIsLoading] = useState(true);
  const title = getGuideTitle(params);
  const { top } = useSafeAreaInsets();
  return (
    <MainView
      headerInfo={{ title, onBackPressed: () => navigation.goBack() }}
      headerType={HeaderType.DEFAULT_HEADER}
      isLoading={isLoading}
      style={styles.screen}
    >
      <KeyboardAvoidingView
        behavior="padding"
        // `BelowCutout` moves the screen down, which `KeyboardAvoidingView` doesn't know.
        keyboardVerticalOffset={top}
        style={[styles.page, Boolean(params[URLParams.hideBottom]) && styles.shortened]}
      >
        <WebPage
          onLoadEnd={() => setIsLoading(false)}
          script={HIDE_APP_DOWNLOAD}
          title={title}
          url={getGuideUrl(params)}
        />
      </KeyboardAvoidingView>
    </MainView>
  );
}

/**
 * `shortened` comes after `page` in the style list and so replaces its `flex: 1`. A flex sum below
 * 1 takes only that share of the free space, so the page gets 90% of the height under the header
 * and the rest shows the background of `screen`.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  page: { flex: 1 },
  shortened: { flex: 0.9 },
});
