/*
 * Full-page messages that take the place of a league's leaderboard: before the start, after a
 * cancellation, and while the ranks are locked. They share one layout, `Notice`, and pass it a
 * picture and their texts. Only the locked view reads the league itself, to choose its wording.
 */
import { leaderboardImages, lobbyImages, type PictureSource } from '@app/assets/images';
import { CustomReplaceText } from '@app/ui/CustomReplaceText';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isClosedToPlayer, type League } from '../rules';
import { isLive } from '../timer/timerState';

interface NoticeProps {
  picture: PictureSource;
  backdrop?: PictureSource;
  children: ReactNode;
}

/**
 * The backdrop comes first and is absolutely positioned, so it lies behind the picture and the
 * texts and takes no space in the column.
 */
function Notice({ picture, backdrop, children }: NoticeProps) {
  return (
    <View style={styles.page}>
      {backdrop && (
        <View style={StyleSheet.absoluteFill}>
          <Image source={backdrop} width="100%" height="100%" resizeMode="cover" />
        </View>
      )}
      <Image source={picture} width={normalize(90)} height={normalize(90)} />
      {children}
    </View>
  );
}

export const LeaderboardPreRegistration = () => (
  <Notice picture={lobbyImages.starCup}>
    <Text fontSize={16} color={COLORS.White7}>
      League has not started yet
    </Text>
    <Text textAlign="center" color={COLORS.White7}>
      {'Leaderboard will be active once the\nleague starts'}
    </Text>
  </Notice>
);

/**
 * The string reaches `CustomReplaceText` with its brackets, next to a separate red style, so keep
 * the pair when rewording it.
 */
const CANCELLED = 'This league has been [cancelled]';

export const LeaderboardCancelled = ({ isRefunded }: { isRefunded: boolean }) => (
  <Notice picture={lobbyImages.starCup}>
    <CustomReplaceText parentStyle={styles.cancelled} replaceWithStyle={{ color: COLORS.Red1 }}>
      {CANCELLED}
    </CustomReplaceText>
    {isRefunded && (
      <Text fontSize={14} color={COLORS.White7}>
        Your entry fee will be refunded
      </Text>
    )}
  </Notice>
);

/**
 * The order of the checks matters: a league that is still open to the player gets the invitation
 * to play, whatever its status. Only for a closed one does the status decide between "no more
 * entries" (live) and "over" (not live).
 */
function whyLocked(league: League): string {
  if (!isClosedToPlayer(league)) {
    return 'Play now to unlock the\nleaderboard';
  }
  return isLive(league.status) ? 'This league takes\nno more entries' : 'This league is over';
}

/** Shown instead of the ranks until the player has finished a game, or the prizes are paid. */
export const LeaderboardLocked = ({ league }: { league: League }) => (
  <Notice picture={leaderboardImages.leaderboardLocked} backdrop={leaderboardImages.blurBackground}>
    <Text fontSize={16} textAlign="center" color={COLORS.White7}>
      {whyLocked(league)}
    </Text>
  </Notice>
);

/**
 * A percentage padding is measured against the parent's width, not its height: in a parent 400
 * wide, the content starts 160 from the top.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: normalize(6), paddingTop: '40%' },
  cancelled: { fontSize: normalize(16), fontWeight: '500', color: COLORS.White7 },
});
