/*
 * Draws a calendar icon with the play dates of a league beside it, or the icon alone if the date
 * text is empty. The times come from the store's league laid over the schedule that the caller
 * passes. The text is rebuilt on each render, and an effect that depends on it runs the scroll
 * again only when the text changes.
 */
import { lobbyImages } from '@app/assets/images';
import type { LeagueSchedule } from '@app/store/slices/leaderboardTournament';
import { getDateTimeRangeText } from '@app/ui/dateTimeRange';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { type FontWeight, Text } from '@app/ui/Text';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { useEffect, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type LeagueId, useLeague } from '../leagues';

interface Props {
  tournamentId?: LeagueId;
  /** Used for the times that the store doesn't have. */
  scheduleInfo?: LeagueSchedule;
  textContainerStyle?: StyleProp<ViewStyle>;
  fontWeight?: FontWeight;
  fontSize?: number;
  fontColor?: string;
}

/** Longer texts don't fit, so they scroll to their end and back once. */
const MAX_TEXT_LENGTH = 18;
const SCROLL_DELAY_MS = 500;
const SCROLL_BACK_DELAY_MS = 1000;

/** Shows when a league is played. */
export function TournamentDate({
  tournamentId,
  scheduleInfo,
  textContainerStyle,
  fontWeight = 'bold',
  fontSize = 12,
  fontColor = PALETTE.background,
}: Props) {
  const league = useLeague(tournamentId);
  // The later spread wins, so a time from the store replaces the same key of `scheduleInfo`.
  // Spreading undefined adds nothing, so either source may be missing.
  const { leaderboardStartTime, leaderboardEndTime } = { ...scheduleInfo, ...league.scheduleInfo };
  // `Number(undefined)` is NaN, so a missing time reaches the formatter as NaN and not as
  // undefined.
  const text = getDateTimeRangeText(Number(leaderboardStartTime), Number(leaderboardEndTime));
  const box = useRef<ScrollView>(null);

  useEffect(() => {
    // A text of exactly 18 characters stays still, and one of 19 scrolls.
    if (text.length <= MAX_TEXT_LENGTH) {
      return undefined;
    }
    // `timer` holds whichever timeout is pending: the text moves to its end at 500 ms and back at
    // 1500 ms. The cleanup can therefore cancel either stage, if the text changes or the component
    // unmounts.
    let timer = setTimeout(() => {
      box.current?.scrollToEnd();
      timer = setTimeout(() => box.current?.scrollTo({ x: 0 }), SCROLL_BACK_DELAY_MS);
    }, SCROLL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [text]);

  const iconSize = normalize(fontSize * 1.33);
  return (
    <Row gap={normalize(4)} contentGravity="flex-start">
      <Image
        source={lobbyImages.blackCalendar}
        tintColor={fontColor}
        width={iconSize}
        height={iconSize}
      />
      {text !== '' && (
        <ScrollView
          ref={box}
          horizontal
          nestedScrollEnabled
          showsHorizontalScrollIndicator={false}
          style={[styles.box, textContainerStyle]}
        >
          {/* Receives touches, so that they scroll the text and don't press the card. */}
          <View onStartShouldSetResponder={() => true}>
            <Text weight={fontWeight} fontSize={fontSize} color={fontColor}>
              {text}
            </Text>
          </View>
        </ScrollView>
      )}
    </Row>
  );
}

/**
 * A ScrollView grows by default. Without `flexGrow: 0` a short text would take up spare room in
 * the row.
 */
const styles = StyleSheet.create({ box: { flexGrow: 0, maxWidth: normalize(148) } });
