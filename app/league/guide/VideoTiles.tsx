import { leaderboardImages, type PictureSource } from '@app/assets/images';
import { trackInBothServices } from '@app/config/analytics';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { TouchableView } from '@app/ui/TouchableView';
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { hasVideo } from '@platform/ui/video/videoDetails';
import { StyleSheet } from 'react-native';

/** Ids that the video player has for the videos about leagues. */
export const VideoIds = {
  LEADERBOARD_FTUX: 'WHAT_IS_VDL',
  WHAT_IS_VDL: 'WHAT_IS_VDL',
  HOW_TO_PLAY: 'VDL_HOW_TO_PLAY',
} as const;

interface Video {
  id: (typeof VideoIds)[keyof typeof VideoIds];
  title: string;
  preview: PictureSource;
}

const VIDEOS: readonly Video[] = [
  { id: VideoIds.WHAT_IS_VDL, title: 'What is it?', preview: leaderboardImages.vdlWhatIs },
  { id: VideoIds.HOW_TO_PLAY, title: 'How to play', preview: leaderboardImages.vdlHowToPlay },
];

function play({ id: videoId }: Video): void {
  dispatchAction(updateDialogState({ type: PlatformModalType.VIDEO_PLAYER, data: { videoId } }));
  trackInBothServices('VIDEO_CONTAINER_CLICK', { videoId });
}

/** Shows the videos about leagues that are available and enabled in the configuration. */
export function VideoTiles({ isWide }: { isWide: boolean }) {
  const { showVideos } = ConfigUtils.getLeaderboardConfig().leaderboardFtux ?? {};
  const videos = VIDEOS.filter(({ id }) => showVideos?.[id] === true && hasVideo(id));
  if (videos.length === 0) {
    return null;
  }
  const spread = isWide ? 'space-between' : 'space-around';
  return (
    <Row contentGravity={videos.length === 1 ? 'center' : spread}>
      {videos.map((video) => (
        <TouchableView
          key={video.id}
          accessibilityLabel={video.title}
          onPress={() => play(video)}
          style={[styles.tile, isWide && styles.wide]}
        >
          <Image source={video.preview} width="100%" height="100%" />
        </TouchableView>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: normalize(120),
    height: normalize(120),
    borderRadius: normalize(10),
    overflow: 'hidden',
  },
  wide: { width: normalize(154) },
});
