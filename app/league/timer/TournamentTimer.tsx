/*
 * Shows one line for a league: a fixed text, a live tag or a countdown, in that order of
 * precedence. The league is merged from the store and the caller's fallback, countdownOf picks the
 * next event from its status, and two timed values tell whether that event is still ahead and
 * whether the live tag applies. The first of them also goes into fixedTextOf, so one status can
 * give a countdown before its end time and a fixed text after it.
 */
import { LEADERBOARD_TOURNAMENT_STATE as STATE } from '@app/protocol/lobby/vocabulary';
import { FadeInOut } from '@app/ui/FadeInOut';
import { LiveDot } from '@app/ui/LiveDot';
import { Row } from '@app/ui/layout';
import { SimpleCountDown } from '@app/ui/SimpleCountDown';
import { secondsUntil } from '@app/ui/secondsUntil';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { useTimedValue } from '@app/ui/useTimedValue';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type LeagueId, useLeague } from '../leagues';
import type { League } from '../rules';
import { countdownOf, fixedTextOf, isLive, isPayingOut, shouldShowLiveTag } from './timerState';

interface Props {
  tournamentId: LeagueId;
  /** Used for the values that the store doesn't have. */
  tournamentInfo?: League;
  /** Text before the state or the countdown, such as "League ". */
  prefix?: string;
  prefixColor?: string;
  showBg?: boolean;
}

/** Shows the state of a league or a countdown in one line, such as "League Ends in 12m 05s". */
export const TournamentTimer = memo(function TournamentTimer({
  tournamentId,
  tournamentInfo,
  prefix = '',
  prefixColor = PALETTE.background,
  showBg = false,
}: Props) {
  const stored = useLeague(tournamentId);
  // Merged separately, because spreading just the two leagues would let a stored schedule with a
  // few times hide all the times of the given one. Spreading undefined adds nothing, so either
  // schedule may be missing.
  const scheduleInfo = { ...tournamentInfo?.scheduleInfo, ...stored.scheduleInfo };
  const league: League = { ...tournamentInfo, ...stored, scheduleInfo };
  const { status } = league;
  const { prefixText, endTime } = countdownOf(league);
  const isCounting = useTimedValue(() => endTime !== undefined && secondsUntil(endTime) > 0);
  // An undefined start or end time becomes NaN, which makes the comparison in shouldShowLiveTag
  // false, so no live tag appears.
  const showLiveTag = useTimedValue(
    () =>
      isLive(status) &&
      shouldShowLiveTag(
        Number(scheduleInfo.leaderboardStartTime),
        Number(scheduleInfo.leaderboardEndTime),
      ),
  );

  // This return has to stay below the hooks, since React needs the same hooks in each render.
  if (!stored.scheduleInfo && !tournamentInfo?.scheduleInfo) {
    return null;
  }
  const fixedText = fixedTextOf(status, isCounting, prefix);
  const isGreen = isPayingOut(status) || showLiveTag;
  // The box has padding, so without this check an empty coloured pill would be drawn.
  const hasContent = isCounting || showLiveTag || fixedText !== '';
  // TypeScript can't tell from isCounting that endTime is set. The comparison with undefined lets
  // it pass as a number.
  const showsCountdown = endTime !== undefined && isCounting && !showLiveTag && fixedText === '';
  const background = { backgroundColor: isGreen ? '#009E2B33' : `${PALETTE.alarm}33` };

  return (
    <FadeInOut changingValue={`${isCounting} ${showLiveTag} ${prefixText} ${fixedText}`}>
      <View style={showBg && hasContent && [styles.box, background]}>
        {fixedText !== '' && (
          <Text weight="semibold" color={isPayingOut(status) ? COLORS.Green4 : PALETTE.alarm}>
            {fixedText}
          </Text>
        )}
        {fixedText === '' && showLiveTag && (
          <Row gap={normalize(4)} contentGravity="flex-start">
            <LiveDot size={18} />
            <Text weight="semibold" color={prefixColor}>
              {`${prefix}Live`}
            </Text>
          </Row>
        )}
        {showsCountdown && (
          <SimpleCountDown
            endTime={endTime}
            prefix={`${prefix}${prefixText}`}
            fontSize={11}
            fontWeight="semibold"
            color={prefixColor}
            timerColor={status === STATE.LEADERBOARD_ENDED ? COLORS.Green4 : PALETTE.alarm}
          />
        )}
      </View>
    </FadeInOut>
  );
});

const styles = StyleSheet.create({
  box: {
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(3),
    borderRadius: normalize(12),
  },
});
