/*
 * Draws one row of the list of games: the picture, the title with fee and table number, and the
 * net result with the start time. A press is tracked, then the whole record travels to the details
 * page as a route param, and that page draws from it. The result is shown either in discount
 * credits with their logo or in money.
 */
import { languagesJson } from '@platform/config/languages';
import { navigate } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { getCommaSeparatedNumber } from '@platform/core/utils/format';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { platformImages } from '@platform/ui/images';
import { LineIcon } from '@platform/ui/LineIcon';
import { DCSLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GameplayEvents } from '../events';
import { formatNetAmount, isLossOfCredits, titleOf, WON_COLOR } from './gameTexts';
import { useStartTime } from './useStartTime';
import type { GameRecord, GameTab } from './vocabulary';

/**
 * `memo` compares these props by identity. The list passes the same two strings to all its cards,
 * so a card takes part in a render of the list only if its `data` object was replaced.
 */
interface Props {
  data: GameRecord;
  gameType: GameTab;
  gameName: string;
}

/** A finished game in the list. A press opens its details. */
export const GameCard = memo(function GameCard({ data, gameType, gameName }: Props) {
  // Analytics gets only the name of the game, while the page gets the record and the tab too,
  // because the tab decides whether hands or rounds are loaded there.
  const open = () => {
    const event = GameplayEvents.MPF_MY_GAMES_CARD_CLICK;
    trackAnalyticsEvent(EventCategory.GAMEPLAY, event, { game: gameName });
    navigate(PlatformRoutes.MY_GAMES_DETAILS, { gameData: data, gameType, gameName });
  };
  const startTime = useStartTime(data);
  // `totalbuyin` doesn't contain the part of the fee that was paid in discount credits.
  const fee = getCommaSeparatedNumber((data.totalbuyin ?? 0) + (data.dcsUsed ?? 0));
  // A fee of 10 in money and 5 in credits reads as 15. The result is in credits if some were won
  // without net money, or if `isLossOfCredits` says so: a `dcsWon` of 10 gives "+ 10", and without
  // credits won a `dcsUsed` of 5 gives "- 5". The number won is shown in full here, while the
  // total on the details page subtracts the credits used.
  return (
    <RippleSurface onPress={open} style={styles.surface}>
      <LinearGradient colors={COLORS.missionGradient} style={styles.card}>
        <Image
          fallback={platformImages.play_cash_game}
          source={{ uri: data.img }}
          style={styles.picture}
        />
        <View style={styles.middle}>
          <VXText numberOfLines={1} type={fontType.BC_14} weight={FONTS.medium}>
            {titleOf(data)}
          </VXText>
          <VXText color={COLORS.white14} type={fontType.BC_12}>
            {`${languagesJson.getValue('gameDetails', 'entryFee')}: ${fee}`}
          </VXText>
          <VXText color={COLORS.white10} type={fontType.BC_10}>
            {`#${data.table_id}`}
          </VXText>
        </View>
        <View style={styles.end}>
          <View style={styles.amount}>
            <VXText
              color={data.haswon ? WON_COLOR : COLORS.white}
              type={fontType.BC_16}
              weight={FONTS.semiBold}
            >
              {(data.dcsWon && !data.netwinnings) || isLossOfCredits(data) ? (
                <>
                  {data.dcsWon ? `+ ${data.dcsWon} ` : `- ${data.dcsUsed} `}
                  <DCSLogo logoStyle={styles.credits} />
                </>
              ) : (
                formatNetAmount(data.netwinnings)
              )}
            </VXText>
            <LineIcon color={COLORS.white14} name="chevron-right" size={normalize(16)} />
          </View>
          <VXText color={COLORS.white14} type={fontType.BC_10}>
            {startTime}
          </VXText>
        </View>
      </LinearGradient>
    </RippleSurface>
  );
});

/**
 * The surface clips its content to the same radius as the card, so change both radii together, or
 * the corners of the border get cut off or the press effect shows outside them. `middle` takes the
 * free width, which pushes the result to the right edge and makes a long title end in an ellipsis.
 */
const styles = StyleSheet.create({
  surface: { marginBottom: normalize(12), borderRadius: normalize(10), overflow: 'hidden' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    padding: normalize(12),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(10),
  },
  picture: { width: normalize(42), height: normalize(42), resizeMode: 'contain' },
  middle: { flex: 1, gap: normalize(2) },
  end: { alignItems: 'flex-end', gap: normalize(6) },
  credits: { width: normalize(14), height: normalize(14) },
  amount: { flexDirection: 'row', alignItems: 'center', gap: normalize(4) },
});
