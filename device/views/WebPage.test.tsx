/*
 * Checks how `WebPage` reports the end of loading and which headers it requests. The web view is
 * replaced by a mock that renders nothing and keeps its props, so the tests can fire its events
 * themselves.
 */
import { render } from '@testing-library/react-native';
import type { WebViewProps } from 'react-native-webview';
import { backendOrigin } from '../network/backendOrigin';
import { WebPage } from './WebPage';

let mockPage: Record<string, (event: object) => void>;
jest.mock('react-native-webview', () => ({
  WebView(props: WebViewProps) {
    mockPage = props as typeof mockPage;
    return null;
  },
}));

test('a page that Android reports as loaded and then as failed counts as failed', () => {
  jest.useFakeTimers();
  const onLoadEnd = jest.fn();
  const url = 'https://example.test/video';
  render(<WebPage onLoadEnd={onLoadEnd} title="Video" url={url} />);
  mockPage.onLoad?.({ nativeEvent: { url } });
  mockPage.onError?.({ nativeEvent: { url, code: -2 } });
  // The error has cleared the timer that the load event started, so running the timers adds no
  // second call with false.
  jest.runAllTimers();
  expect(onLoadEnd.mock.calls).toEqual([[url, true]]);
  mockPage.onLoad?.({ nativeEvent: { url } });
  jest.runAllTimers();
  expect(onLoadEnd).toHaveBeenLastCalledWith(url, false);
});

test('a page with a video learns which website shows it', () => {
  const url = 'https://example.test/video';
  render(<WebPage sendsReferrer title="Video" url={url} />);
  expect(mockPage.source).toEqual({ uri: url, headers: { Referer: backendOrigin } });
});
