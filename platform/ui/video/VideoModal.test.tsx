/*
 * Renders the video dialog around a mocked web page and calls that page's load callback by hand,
 * with and without an error.
 */
import type { WebPageProps } from '@device/views/webPageTypes';
import { configEntries, remoteConfigConstants } from '@platform/config/remoteConfig';
import { act, render } from '@testing-library/react-native';
import VideoModal from './VideoModal';

/**
 * Holds the props of the latest render, so that the test can read the address and call the
 * callbacks. Jest lets a mock factory use an outer variable only if its name starts with `mock`.
 */
let mockPage: WebPageProps;
jest.mock('@device/views/WebPage', () => ({
  WebPage(props: WebPageProps) {
    mockPage = props;
    return null;
  },
}));
jest.mock('@platform/services/analytics/ClevertapProvider');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));

test('a new video id replaces the video, and only a video without an error is reported as loaded', () => {
  const videos = { one: { videoIds: { english: 'v1' } }, two: { videoIds: { english: 'v2' } } };
  const entry = { config: { videos }, brand: '', appType: '' };
  configEntries.set(remoteConfigConstants.VIDEO_COMMS_CONFIG, entry);
  const onVideoLoaded = jest.fn();
  const modal = (videoId: string) => (
    <VideoModal
      data={{ videoId }}
      isSubcomponent
      onClose={() => {}}
      onVideoLoaded={onVideoLoaded}
    />
  );
  const { rerender } = render(modal('one'));
  act(() => mockPage.onLoadEnd?.('', true));
  expect(onVideoLoaded).not.toHaveBeenCalled();
  // The ids are read from the configuration only on mount, so `v2` appears because the new id
  // remounts the window.
  rerender(modal('two'));
  expect(mockPage.url).toContain('/embed/v2?');
  act(() => mockPage.onLoadEnd?.('', false));
  expect(onVideoLoaded).toHaveBeenCalledTimes(1);
});
