/*
 * Shows the total of games played and, outside the free build, the winnings with a button to share
 * them. A missing `total` means that the figures are still loading, and then both columns hold a
 * placeholder text. Once loaded, the games column stays only if its count is usable.
 */
import { textsOf } from '@platform/config/languages';
import { rupeeSymbol } from '@platform/core/constants';
import { normalize } from '@platform/core/screen';
import { isFreeApp } from '@platform/core/utils/build';
import { getFormattedAmount } from '@platform/core/utils/format';
import { COLORS } from '@platform/ui/colors';
import { FONTS } from '@platform/ui/theme';
import { useSlowPress } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { shareInvitation } from './actions';
import { frame } from './cardFrame';
import { RoundButton } from './RoundButton';
import { StatisticIcon } from './StatisticIcon';
import type { TotalSummary } from './statistics';

const text = textsOf('profileNew');
/** Shown until the totals are loaded, because a 0 would look like the player's result. */
const LOADING_TEXT = '…';

/** Shows the player's total games and winnings. The free build has no winnings. */
export function ProfileTotals({ total }: { total?: TotalSummary }) {
  const isFree = isFreeApp();
  // The default for `winning` also covers loaded totals that lack the field, which then show as a
  // zero amount.
  const { gamesplayed, winning = 0 } = total ?? {};
  // A count of "12" passes, while a missing one becomes `NaN`, for which the comparison is false,
  // so the column disappears instead of staying blank.
  const showsGames = !total || Number(gamesplayed) >= 0;
  // Called in the free build too, although no button uses it there, because hooks must run in the
  // same order on each render.
  const { press: share } = useSlowPress(() => shareInvitation(winning));
  // The divider depends on the games column, so it never stands alone before the winnings.
  return (
    <LinearGradient colors={COLORS.missionGradient} style={styles.totals}>
      {showsGames && (
        <View style={styles.total}>
          <StatisticIcon size={32} type="TOTAL_GAMES" />
          <VXText color={COLORS.white14} type={fontType.BC_10}>
            {text('totalGamesPlayed')}
          </VXText>
          <VXText type={fontType.BC_18} weight={FONTS.semiBold}>
            {total ? gamesplayed : LOADING_TEXT}
          </VXText>
        </View>
      )}
      {!isFree && (
        <>
          {showsGames && <View style={styles.divider} />}
          <View style={styles.total}>
            <StatisticIcon size={32} type="TOTAL_WINNINGS" />
            <VXText color={COLORS.white14} type={fontType.BC_10}>
              {text('totalWinnings')}
            </VXText>
            <VXText color={COLORS.yellow14} type={fontType.BC_18} weight={FONTS.semiBold}>
              {rupeeSymbol + (total ? getFormattedAmount(winning) : ` ${LOADING_TEXT}`)}
            </VXText>
          </View>
          <RoundButton label="Share" name="share" onPress={share} />
        </>
      )}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  totals: { ...frame, flexDirection: 'row', padding: normalize(14) },
  total: { flex: 1, gap: normalize(4) },
  divider: { width: 1, marginRight: normalize(14), backgroundColor: COLORS.jacarta },
});
