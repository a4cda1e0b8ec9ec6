/*
 * Draws one place of the podium: a picture, the name plate under it and, unless hidden, the prize.
 * A final rank from 1 to 3 gets an animated badge with its own measures from `podium`; otherwise
 * the picture sits on a plain ring. In both cases a negative margin pulls the plate over the
 * picture, and that margin is scaled together with the image.
 */
import { lobbyImages } from '@app/assets/images';
import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { isHomeUser } from '@app/store/homeUser';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { COLORS } from '@app/ui/theme';
import type { AnimationHandle } from '@device/views/animationPlayer';
import { normalize } from '@platform/core/screen';
import type { RefObject } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getRandomProfile, type LeagueId, useLeague } from '../leagues';
import { NameContainer } from './NameContainer';
import { getCompletedLeaderboardRankStyle, getScaleFromIndex, hasBadge } from './podium';

interface Props {
  /** Undefined if no player has this rank yet. */
  playerRankData?: RankRecord;
  /** Index in the list of the best ranks, from 0. */
  index: number;
  tournamentId?: LeagueId;
  /**
   * Goes to the badge's `autoPlay`, so it has no effect while a ring is drawn.
   */
  startAnimation?: boolean;
  /** Scales the whole item. By default only the image is scaled: the first rank's is larger. */
  customScale?: number;
  hidePrize?: boolean;
  /**
   * Handle for the badge's animation. It is connected only while a badge is drawn.
   */
  lottieRef?: RefObject<AnimationHandle | null>;
  leaderboardCompleted?: boolean;
  /**
   * Colour of both the ring and the name plate when there is no badge.
   */
  defaultRankTheme?: string;
  showScore?: boolean;
  /** Shows the player's own name instead of "You". */
  forceDisplayName?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** One rank on the podium. The profile image has a ring, or a badge once the ranks are final. */
export function TopRankItem({
  playerRankData,
  index,
  tournamentId,
  startAnimation = true,
  customScale,
  hidePrize = false,
  lottieRef,
  leaderboardCompleted = false,
  defaultRankTheme = '#C0ACDE',
  showScore = false,
  forceDisplayName = false,
  containerStyle,
}: Props) {
  // A hook, so it has to run in every render, even when `hidePrize` leaves its result unused.
  const { battleRewardType } = useLeague(tournamentId);
  const { rank, userId, userMeta, score, winningAmount = 0 } = playerRankData ?? {};
  // The badge follows the record's own `rank`, not `index`. A record with rank 1 at index 1 gets
  // the gold badge, but by default keeps the smaller scale of 0.75.
  const isBadge = hasBadge(rank, leaderboardCompleted);
  // The lookup also works for a vacant place: 0 is not in the table and falls back to the bronze
  // values, which are used only if `isBadge` holds.
  const badgeStyle = getCompletedLeaderboardRankStyle(rank ?? 0);
  const isYou = !forceDisplayName && isHomeUser(userId);
  // Without a user id the picture is the one for unknown users. An id that isn't a number counts
  // as 0 when the profile picture is chosen.
  const renderProfileImage = (size: number) => (
    <Image
      source={userId ? getRandomProfile(Number(userId) || 0) : lobbyImages.unknownUser}
      fallback={lobbyImages.fallbackProfileImage}
      width={size}
      height={size}
      borderRadius={size / 2}
    />
  );
  // With a `customScale` such as 1.5 the outer view scales everything, so the image itself stays
  // at 1. Without it, index 0 has 1 and the others 0.75; a silver plate then moves up by 17 * 0.75
  // = 12.75 before `normalize`, to match the smaller picture.
  const imageScale = customScale ? 1 : getScaleFromIndex(index);
  return (
    <View style={[styles.place, { transform: [{ scale: customScale ?? 1 }] }, containerStyle]}>
      <View style={[styles.picture, { transform: [{ scale: imageScale }] }]}>
        {isBadge ? (
          <View style={styles.holder}>
            <LottieView
              source={badgeStyle.badge}
              handle={lottieRef}
              autoPlay={startAnimation}
              loop={false}
              style={{
                height: normalize(badgeStyle.lottieHeight),
                aspectRatio: badgeStyle.badge.w / badgeStyle.badge.h,
              }}
            />
            <View style={[styles.inBadge, { top: normalize(badgeStyle.profileImageTop) }]}>
              {renderProfileImage(normalize(65))}
            </View>
          </View>
        ) : (
          <View style={[styles.ring, { backgroundColor: defaultRankTheme }]}>
            {renderProfileImage(normalize(74))}
          </View>
        )}
      </View>
      <NameContainer
        positionEmpty={!playerRankData}
        backgroundColor={isBadge ? badgeStyle.nameContainerBG : defaultRankTheme}
        marginTop={normalize((isBadge ? badgeStyle.nameContainerMargin : -12) * imageScale)}
        rank={rank}
        displayName={isYou ? 'You' : (userMeta?.name ?? '')}
        score={score}
        showScore={showScore}
      />
      {!hidePrize && playerRankData && (
        <PrizeAmountWithType
          prizePool={winningAmount}
          battleRewardType={battleRewardType}
          fontSize={20}
          weight="bold"
          color={COLORS.Yellow2}
          imageSize={normalize(18)}
        />
      )}
    </View>
  );
}

/**
 * The ring measures 76 and its picture 74, which leaves a visible edge of 1 on each side.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center' },
  // Scales the image upwards, so that its bottom edge stays at the name.
  picture: { transformOrigin: 'bottom' },
  holder: { width: normalize(120), alignItems: 'center' },
  inBadge: { position: 'absolute', alignSelf: 'center' },
  ring: {
    width: normalize(76),
    height: normalize(76),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(38),
  },
});
