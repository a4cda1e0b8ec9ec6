/*
 * Puts the back button, the banner and the play time on a background image. It reads the league by
 * its id and leaves out the banner or the time while the league lacks them, so it can be shown
 * before the league has loaded and for one that can't be found.
 */
import { leaderboardImages } from '@app/assets/images';
import { BackgroundImage, Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '../BackButton';
import { type LeagueId, useLeague } from '../leagues';
import { getLeaderboardDetailsHeader } from '../playTime';

/** Header of a league's screen: back button, banner and the time at which the league is played. */
export function LeaderboardHeader({ tournamentId }: { tournamentId: LeagueId }) {
  const { desc, scheduleInfo } = useLeague(tournamentId);
  // The empty object lets a league without a schedule pass. Its start time is then undefined, and
  // no time is shown.
  const { leaderboardStartTime, leaderboardEndTime } = scheduleInfo ?? {};
  // The conditions end in `null` rather than use `&&`, because an empty address or a start time of
  // 0 would otherwise be rendered itself, outside a text element.
  return (
    <BackgroundImage source={leaderboardImages.detailsHeaderBg} style={styles.bar}>
      <View style={styles.back}>
        <BackButton />
      </View>
      {desc?.tournamentBannerImage ? (
        <Image
          source={{ uri: desc.tournamentBannerImage }}
          accessibilityLabel={desc.name}
          width="100%"
          height={normalize(34)}
        />
      ) : null}
      {leaderboardStartTime ? (
        <Text weight={600} style={styles.time}>
          {getLeaderboardDetailsHeader(Number(leaderboardStartTime), Number(leaderboardEndTime))}
        </Text>
      ) : null}
    </BackgroundImage>
  );
}

/**
 * Used for the bar and for the offset of the back button. If this is 95 and `normalize(75)` is 75,
 * the button starts 10 below the top.
 */
const HEIGHT = normalize(75, 'height');

const styles = StyleSheet.create({
  bar: {
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: normalize(8),
    borderBottomRightRadius: normalize(8),
    overflow: 'hidden',
  },
  // Keeps the button level with the banner, because the header is taller on tall screens.
  back: { position: 'absolute', top: (HEIGHT - normalize(75)) / 2, left: 0, zIndex: 1 },
  time: { marginTop: normalize(4) },
});
