/*
 * Slides a panel with the player's rank in from below, then lets it grow over the whole screen.
 * `animStep` comes from the parent and selects the targets of the springs; when the panel arrives,
 * it calls `finishStep`, and the parent answers with the next step. The rows inside follow the
 * same protocol for the step with the neighbours, and the link for the last one. The footer is
 * mounted when the growth starts and rises by a spring of its own.
 */
import { lobbyImages } from '@app/assets/images';
import { SoundController, SoundType } from '@app/assets/SoundController';
import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { normalize, SCREEN_HEIGHT, SCREEN_WIDTH } from '@platform/core/screen';
import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenFooter } from '../footer/ScreenFooter';
import { TaggedGradient } from '../footer/WinningZoneFrame';
import type { LeagueId } from '../leagues';
import { FadeIn, useSpring } from '../motion';
import { ListLabels } from '../ranks/ListLabels';
import { TournamentTimer } from '../timer/TournamentTimer';
import { LineStarHeader } from './LineStarHeader';
import { RankRows, ROW_HEIGHT } from './RankRows';
import { type FinishStep, STEP } from './steps';
import { ViewLeaderboardTag } from './ViewLeaderboardTag';

/**
 * Follows the screen's width, so the image area keeps its proportions: a width of 418 gives a
 * height of 100.
 */
const TOP_HEIGHT = SCREEN_WIDTH / 4.18;
const MARGIN = normalize(22);
/** Height of the title and the column labels. */
const HEAD_HEIGHT = normalize(62);
const LINK_HEIGHT = normalize(56);
const FOOT_HEIGHT = normalize(174);
/** Height of everything except the rows. */
const FRAME_HEIGHT = TOP_HEIGHT + MARGIN + HEAD_HEIGHT + LINK_HEIGHT + FOOT_HEIGHT;
/** Height of the panel while it shows only the player's own row, below the games. */
export const INITIAL_HEIGHT = normalize(260) + MARGIN + HEAD_HEIGHT + ROW_HEIGHT;

interface Props {
  /**
   * May come in arbitrary order, since the component sorts it.
   */
  rankList: readonly RankRecord[];
  userJoinedId: string;
  tournamentId: LeagueId;
  animStep: number;
  finishStep: FinishStep;
}

/** Shows the player's new rank in the league, with the ranks directly above and below. */
export function MiniLeaderboard({
  rankList,
  userJoinedId,
  tournamentId,
  animStep,
  finishStep,
}: Props) {
  // The part of the screen below the top inset. Both the panel's first resting place and the space
  // for the rows are computed from it.
  const height = SCREEN_HEIGHT - useSafeAreaInsets().top;
  const isGrown = animStep >= STEP.RANKS_GROW;
  // Starts a full screen height down, which is out of sight. The first target leaves
  // `INITIAL_HEIGHT` of the panel visible: with a height of 800 and an `INITIAL_HEIGHT` of 450 it
  // rests at 350. From `RANKS_GROW` on the target is 0.
  const panelTop = useSpring(isGrown ? 0 : height - INITIAL_HEIGHT, {
    from: SCREEN_HEIGHT,
    stiffness: isGrown ? 60 : 40,
    mass: isGrown ? 0.6 : 1,
    // Each arrival ends the step that set the target. Ending `RANK` makes `isGrown` true, which
    // moves the target to 0, and the second arrival then ends `RANKS_GROW`.
    onArrival: () => finishStep(isGrown ? STEP.RANKS_GROW : STEP.RANK),
  });
  // Moves the content down inside the panel while the panel moves up, to make room for the image
  // that appears at the top.
  const blockTop = useSpring(isGrown ? TOP_HEIGHT + MARGIN : MARGIN, { stiffness: 60 });

  // Plays in the two steps in which the panel moves, and stays silent in the later ones.
  useEffect(() => {
    if (animStep === STEP.RANK || animStep === STEP.RANKS_GROW) {
      SoundController.getInstance().playSound(SoundType.SECTION_UP);
    }
  }, [animStep]);

  // Sorts a copy, because `sort` works in place and the list belongs to the store. An entry
  // without a rank counts as 0 and comes first.
  const ranks = [...rankList].sort((a, b) => (a.rank ?? 0) - (b.rank ?? 0));
  // Undefined if the list lacks the player's entry. The footer then gets a score of 0, and the
  // frame has no winning zone.
  const own = ranks.find((rank) => rank.userJoinedId === userJoinedId);
  const winningZone = own?.isInWinningZone ?? false;
  // The footer is a sibling of the panel, not a child, so the panel's translation doesn't move it.
  return (
    <>
      <Animated.View style={[styles.panel, { transform: [{ translateY: panelTop }] }]}>
        {isGrown ? (
          <FadeIn style={styles.top}>
            <Image source={lobbyImages.topFocus} width="100%" height="100%" resizeMode="cover" />
            <View style={styles.timer}>
              <TournamentTimer
                tournamentId={tournamentId}
                showBg
                prefix="League "
                prefixColor="#eee"
              />
            </View>
          </FadeIn>
        ) : (
          <View style={styles.backdrop}>
            <TaggedGradient winningZone={winningZone} />
          </View>
        )}
        <Animated.View style={[styles.block, { transform: [{ translateY: blockTop }] }]}>
          <LineStarHeader>
            <Text fontSize={20} weight="medium">
              Your leaderboard Rank
            </Text>
          </LineStarHeader>
          <ListLabels />
          <RankRows
            ranks={ranks}
            userJoinedId={userJoinedId}
            tournamentId={tournamentId}
            height={height - FRAME_HEIGHT}
            animStep={animStep}
            finishStep={finishStep}
          />
          {animStep >= STEP.LINK && (
            <FadeIn style={styles.link} onEnd={() => finishStep(STEP.LINK)}>
              <ViewLeaderboardTag tournamentId={tournamentId} />
            </FadeIn>
          )}
        </Animated.View>
      </Animated.View>
      {isGrown && (
        <RisingFooter
          tournamentId={tournamentId}
          bestScore={own?.score ?? 0}
          userJoinedId={userJoinedId}
          winningZone={winningZone}
        />
      )}
    </>
  );
}

interface FootProps {
  tournamentId: LeagueId;
  bestScore: number;
  userJoinedId: string;
  winningZone: boolean;
}

/**
 * A component of its own, so that its spring starts at mounting, which is when the panel begins to
 * grow. It rises from `normalize(260)` below its final place.
 */
function RisingFooter(props: FootProps) {
  const translateY = useSpring(0, { from: normalize(260), stiffness: 40 });
  return (
    <Animated.View style={[styles.foot, { transform: [{ translateY }] }]}>
      <ScreenFooter {...props} viewDetails source="EndGame" />
    </Animated.View>
  );
}

/**
 * `foot` covers the whole screen, so it needs `box-none`: touches outside the footer itself still
 * reach the panel and its link.
 */
const styles = StyleSheet.create({
  panel: { position: 'absolute', top: 0, left: 0, right: 0, height: SCREEN_HEIGHT },
  top: { position: 'absolute', top: 0, left: 0, right: 0, height: TOP_HEIGHT },
  timer: { position: 'absolute', bottom: 0, alignSelf: 'center' },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0 },
  block: { paddingHorizontal: normalize(16) },
  link: { alignItems: 'center', paddingVertical: normalize(16) },
  foot: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
