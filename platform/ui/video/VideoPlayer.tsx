/*
 * Plays one video in an embedded web page, inside a frame whose size depends on the orientation. A
 * loader is shown until the page has finished loading. If there is no id, or the page fails, an
 * error text takes the place of the video. Each id gets a player of its own, so nothing carries
 * over from the previous video.
 */
import { WebPage } from '@device/views/WebPage';
import { languagesJson } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '../colors';
import { Loader } from '../Loader';
import { fontType, VXText } from '../VXText';
import { getFrameSize } from './videoDetails';

interface VideoPlayerProps {
  /** Id of the video at the video service. */
  videoId?: string;
  portrait: boolean;
  onVideoLoaded?: () => void;
}

const OPTIONS = 'autoplay=1&color=white&loop=1&mute=0&rel=0';

// Elements of the video page that are hidden: the settings, links out of the app, and suggestions
// at the end of the video.
const HIDDEN = [
  '.branding-img',
  '.ytp-youtube-button',
  '.ytp-settings-button',
  '.ytp-chrome-top',
  '.html5-endscreen',
  '.ytp-endscreen-previous',
  '.ytp-endscreen-next',
  '.ytp-watch-on-youtube-button',
];
/**
 * A style rule also covers elements that the page adds later, such as those at the end of the
 * video, which hiding them one by one would miss. `!important` lets it win over the page's
 * ordinary styles.
 */
const HIDE_LINKS = `
  document.head.insertAdjacentHTML(
    'beforeend',
    '<style>${HIDDEN.join(',')} { display: none !important }</style>',
  );
  true;
`;

export function VideoPlayer({ videoId, portrait, onVideoLoaded }: VideoPlayerProps) {
  return (
    <View style={[styles.frame, getFrameSize(portrait)]}>
      {videoId ? (
        <Player key={videoId} onVideoLoaded={onVideoLoaded} videoId={videoId} />
      ) : (
        <NoVideo />
      )}
    </View>
  );
}

function Player({ videoId, onVideoLoaded }: { videoId: string; onVideoLoaded?: () => void }) {
  // Starts as `true` for each video because `VideoPlayer` uses the id as the key. Without that, a
  // second video would load with no loader.
  const [isLoading, setIsLoading] = useState(true);
  return (
    <>
      <Loader customStyle={styles.veil} isLoading={isLoading} />
      <WebPage
        errorView={<NoVideo />}
        onLoadEnd={(_, hasFailed) => {
          // Loading has also ended after a failure, so the loader is removed in both cases, but
          // only a success is reported.
          setIsLoading(false);
          if (!hasFailed) {
            onVideoLoaded?.();
          }
        }}
        script={HIDE_LINKS}
        sendsReferrer
        title="Video"
        url={`https://www.youtube.com/embed/${encodeURIComponent(videoId)}?${OPTIONS}`}
      />
    </>
  );
}

function NoVideo() {
  return (
    <View style={styles.failure}>
      <VXText role="alert" type={fontType.BC_12}>
        {languagesJson.getValue('errorMessage', 'error')}
      </VXText>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    borderRadius: normalize(10),
    overflow: 'hidden',
    backgroundColor: COLORS.black,
  },
  veil: { backgroundColor: COLORS.modalBackdropDark },
  failure: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.black,
  },
});
