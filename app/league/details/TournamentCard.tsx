/*
 * Builds the card of one league from the store: date and status or timer at the top, prize pool
 * and join button in the middle, then the seats and the player's winnings. `TournamentCard` reads
 * the league once and hands it to the parts defined here, while the imported parts get the id and
 * look it up themselves. Where clicks are enabled, a press on the card runs `openLeague`, which
 * reports it and opens the league's screen.
 */
import { lobbyImages } from '@app/assets/images';
import { TemplateStatus } from '@app/battles/timers/TemplateStatus';
import { trackInBothServices } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { navigate } from '@app/navigation/actions';
import { BATTLE_REWARD_TYPE, LEADERBOARD_TOURNAMENT_STATE } from '@app/protocol/lobby/vocabulary';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { useAppSelector } from '@app/store/rootStore';
import { priceSeparationWithComma } from '@app/ui/amounts';
import { CreditIcon } from '@app/ui/CreditIcon';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { ShimmerView } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { Crown } from '../Crown';
import { TournamentJoinCTA } from '../join/TournamentJoinCTA';
import { type LeagueId, useLeague } from '../leagues';
import { type League, shouldEnableTemplateStatusTag } from '../rules';
import { SectionType } from '../sections';
import { TournamentTimer } from '../timer/TournamentTimer';
import { SeatsInfo } from './SeatsInfo';
import { TournamentDate } from './TournamentDate';

interface Props {
  tournamentId: LeagueId;
  /**
   * Also hides the arrow beside the prize pool, which hints at the click.
   */
  cardClickDisabled?: boolean;
  /**
   * Appended to "TournamentCard_" for the join button, so "Details" becomes
   * "TournamentCard_Details".
   */
  source?: string;
}

/** Summary of a league: time, prizes, entries left, and the button to join or play. */
export function TournamentCard({ tournamentId, cardClickDisabled = false, source = '' }: Props) {
  const league = useLeague(tournamentId);
  // Selects the text alone, so that other changes to the status entry don't render the card again.
  const statusText = useAppSelector(
    ({ leaderboardTournament }) => leaderboardTournament.templateStatusList[tournamentId]?.value,
  );
  // An object without any fields counts as a league that hasn't loaded. This check has to stay
  // below the hooks, because React needs the same hooks in each render.
  if (Object.keys(league).length === 0) {
    return <ShimmerView containerStyle={styles.placeholder} width="100%" height="100%" />;
  }
  const { status, userState, matchesLeft } = league;
  const isCancelled = status === LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_CANCELED;
  // The text alone isn't enough: the rules must also allow it for this status, user state and
  // number of matches left. Otherwise the timer takes its place.
  const showsStatus =
    Boolean(statusText) && shouldEnableTemplateStatusTag(status, userState, matchesLeft);
  // Built once and used both with and without the touchable view around it. A cancelled league has
  // no seats to show, so its separator gets a margin of its own there.
  const card = (
    <View style={styles.card}>
      <Row style={styles.top}>
        <TournamentDate tournamentId={tournamentId} />
        {showsStatus && statusText ? (
          <TemplateStatus status={statusText} />
        ) : (
          <TournamentTimer tournamentId={tournamentId} />
        )}
      </Row>
      <Row style={styles.middle}>
        <Row gap={normalize(8)} contentGravity="flex-start" style={styles.summary}>
          <Image
            accessibilityLabel={league.desc?.name}
            source={{ uri: league.desc?.tournamentImage ?? '' }}
            width={normalize(53)}
            height={normalize(65)}
          />
          <PrizeDetails league={league} showArrow={!cardClickDisabled} />
        </Row>
        <TournamentJoinCTA
          tournamentId={tournamentId}
          showSubSection
          source={`TournamentCard_${source}`}
        />
      </Row>
      <View style={[styles.separator, isCancelled && styles.aboveEnd]} />
      {!isCancelled && (
        <View style={styles.seats}>
          <SeatsInfo tournamentId={tournamentId} />
        </View>
      )}
      <Winnings league={league} />
    </View>
  );
  return cardClickDisabled ? (
    card
  ) : (
    <TouchableView activeOpacity={0.9} onPress={() => openLeague(tournamentId, league)}>
      {card}
    </TouchableView>
  );
}

/**
 * Opens the standings if they are unlocked. If they are locked, or if that isn't known yet, it
 * opens the details.
 */
function openLeague(tournamentId: LeagueId, league: League): void {
  const { status: tournamentState, isLeaderboardUnlocked, userState } = league;
  const details = { tournamentId, tournamentState, isLeaderboardUnlocked, userState };
  trackInBothServices('TOURNAMENT_CARD_CLICK', details);
  navigate(ROUTE_NAMES.Leaderboard, {
    id: tournamentId,
    sectionType: isLeaderboardUnlocked ? SectionType.LeaderBoardStandings : SectionType.Details,
  });
}

/** Number of characters in "₹9,99,999". */
const MAX_LARGE_LENGTH = 9;

/**
 * Decides for the prize pool and for the winnings alike how the amount is formatted and whether
 * the credit icon follows it.
 */
const paysCredits = ({ battleRewardType }: League) =>
  battleRewardType === BATTLE_REWARD_TYPE.DISCOUNT_CREDITS;

function PrizeDetails({ league, showArrow }: { league: League; showArrow: boolean }) {
  // A missing prize pool is shown as 0. If the pool is both revised and guaranteed, only the
  // "Revised" tag appears.
  const { prizePool = 0, isPrizePoolRevised, isGuaranteed, winnersInfo } = league;
  const isCredit = paysCredits(league);
  // The second argument is false for credits, which get an icon after the number instead.
  const amount = priceSeparationWithComma(prizePool, !isCredit);
  return (
    <View>
      <Row gap={normalize(4)} contentGravity="flex-start">
        <Text color="rgba(23, 12, 41, 0.5)">Prize Pool</Text>
        {isPrizePoolRevised ? (
          <PoolTag text="Revised" isRevised />
        ) : (
          isGuaranteed && <PoolTag text="Guaranteed" />
        )}
      </Row>
      <Row gap={normalize(2)} contentGravity="flex-start">
        <Text
          weight="semibold"
          // The button beside a long amount would cover its last digits.
          fontSize={amount.length > MAX_LARGE_LENGTH ? 15 : 20}
          letterSpacing={0.4}
          color={COLORS.Night100}
        >
          {amount}
        </Text>
        {isCredit && <CreditIcon width={normalize(18)} height={normalize(18)} />}
        {showArrow && (
          <Image
            source={lobbyImages.blackRightArrow}
            width={normalize(18)}
            height={normalize(18)}
          />
        )}
      </Row>
      <Row gap={normalize(4)} contentGravity="flex-start" style={styles.winners}>
        <Crown color="#EDAA00" width={15} />
        <Text color={PALETTE.background}>{`${winnersInfo ?? ''} winners`}</Text>
      </Row>
    </View>
  );
}

/**
 * `isRevised` only adds the icon; the caller has to pass the matching text.
 */
function PoolTag({ text, isRevised = false }: { text: string; isRevised?: boolean }) {
  return (
    <Row gap={normalize(2)} style={styles.poolTag}>
      {isRevised && (
        <Image source={lobbyImages.prizeRevised} width={normalize(14)} height={normalize(12)} />
      )}
      <Text weight="semibold" fontSize={9} color="#0B55B0">
        {text}
      </Text>
    </Row>
  );
}

/** Shows the player's prizes, or that the current rank would win one. */
function Winnings({ league }: { league: League }) {
  const { totalWinnings = 0, isUserInWinningZone } = league;
  // A winning rank is enough to show the strip, even before anything has been won.
  if (!totalWinnings && !isUserInWinningZone) {
    return null;
  }
  // Both texts fall back to empty ones, so a missing configuration still leaves the amount
  // visible.
  const { winningZoneTagText = '', wonPrefixText = '' } =
    ConfigUtils.getLeaderboardConfig().tournamentCard ?? {};
  const isCredit = paysCredits(league);
  // Actual winnings go before the message about the rank. With winnings of 500, the text is the
  // prefix and the amount, even if the player is also in the winning zone; with 0, it is the
  // message.
  const text = totalWinnings
    ? wonPrefixText + priceSeparationWithComma(totalWinnings, !isCredit)
    : winningZoneTagText;
  // Used twice. The second one is turned by 180 degrees, so that the two lines point in opposite
  // directions around the text.
  const line = (
    <Image source={lobbyImages.lineWithStar} width={normalize(42)} height={normalize(12)} />
  );
  // The icon's condition compares with 0 because the bare number would be rendered outside a text
  // element if it were 0. The message about the rank therefore has no icon, even in a league that
  // pays credits.
  return (
    <Row gap={normalize(4)} contentGravity="center" style={styles.winnings}>
      {line}
      <Crown color={COLORS.Green4} width={16} />
      <Text weight="bold" color={COLORS.Green4}>
        {text}
      </Text>
      {totalWinnings !== 0 && isCredit && (
        <CreditIcon width={normalize(12)} height={normalize(12)} />
      )}
      <View style={styles.turned}>{line}</View>
    </Row>
  );
}

/**
 * The card hides its overflow so that the coloured strips at its top and bottom follow its rounded
 * corners. `summary` may shrink, which leaves room for the join button beside a wide prize pool.
 */
const styles = StyleSheet.create({
  placeholder: {
    width: normalize(328),
    height: normalize(160),
    alignSelf: 'center',
    borderRadius: normalize(14),
    overflow: 'hidden',
  },
  card: {
    minHeight: normalize(80),
    borderRadius: normalize(14),
    backgroundColor: COLORS.White,
    overflow: 'hidden',
  },
  top: {
    minHeight: normalize(32),
    paddingHorizontal: normalize(12),
    backgroundColor: '#F1E8F7',
  },
  middle: {
    paddingTop: normalize(12),
    paddingBottom: normalize(8),
    paddingHorizontal: normalize(12),
  },
  summary: { flexShrink: 1 },
  winners: { marginTop: normalize(4) },
  poolTag: {
    paddingHorizontal: normalize(4),
    borderRadius: normalize(2),
    backgroundColor: '#DCEBFB',
  },
  separator: { height: 1, marginHorizontal: normalize(12), backgroundColor: '#E7E8EB' },
  aboveEnd: { marginTop: normalize(6) },
  seats: {
    paddingTop: normalize(8),
    paddingBottom: normalize(12),
    paddingHorizontal: normalize(12),
  },
  winnings: { paddingVertical: normalize(6), backgroundColor: '#D9F0DF' },
  turned: { transform: [{ rotate: '180deg' }] },
});
