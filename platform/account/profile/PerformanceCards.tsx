/*
 * Draws the white cards below the heading for the player's performance. `PerformanceCard` and
 * `GamePerformanceCard` differ in their heads but share `Statistics` for the row of figures, while
 * `ReferCard` stands in where there are no figures. Their data arrives ready in the props, except
 * for the referral reward, which comes from the remote settings, and the check in `canPlay`, which
 * asks for the build and the app type.
 */
import { languagesJson, textsOf } from '@platform/config/languages';
import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { getWholeSettings } from '@platform/config/settings';
import { APP_TYPE } from '@platform/core/constants';
import { navigate } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { stringFormatting } from '@platform/core/utils/text';
import { COLORS } from '@platform/ui/colors';
import { LineIcon } from '@platform/ui/LineIcon';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { GAMES } from './constants';
import { InfoTooltip } from './InfoTooltip';
import { StatisticIcon } from './StatisticIcon';
import type { Performance, Statistic } from './statistics';

/**
 * Shared by the call to action, the play button and the refer button, so a change here affects all
 * three.
 */
const GREEN = '#00793B';

/**
 * The badge needs both the exact type `'Mission'` and a positive count, so a missing `unclaimed`
 * counts as 0 and draws none.
 */
export function PerformanceCard({ type, stats, cta, info, unclaimed = 0, onPress }: Performance) {
  // Built once, because both wrappers below show the same content. The `cta` has no press handler
  // of its own: it is a label, and the press belongs to the whole card.
  const content = (
    <>
      <View style={styles.head}>
        <VXText color={COLORS.black1} type={fontType.BC_11} weight={FONTS.medium}>
          {type}
        </VXText>
        {type === 'Mission' && unclaimed > 0 && (
          <VXText style={styles.badge} type={fontType.BC_10} weight={FONTS.semiBold}>
            {`${unclaimed} ${languagesJson.getValue('profileNew', 'unclaimedRewards')}`}
          </VXText>
        )}
        {info ? <InfoTooltip info={info} tint={COLORS.black17} /> : null}
        {cta ? (
          <View style={styles.cta}>
            <VXText color={GREEN} type={fontType.BC_11} weight={FONTS.semiBold}>
              {cta}
            </VXText>
            <LineIcon color={GREEN} name="chevron-right" size={normalize(13)} />
          </View>
        ) : null}
      </View>
      <Statistics stats={stats} />
    </>
  );
  // A card with both `onPress` and `info` takes the first branch, where the tooltip text is cut
  // off. Data for these cards should therefore set only one of the two.
  return onPress ? (
    <RippleSurface onPress={onPress} style={styles.card}>
      {content}
    </RippleSurface>
  ) : (
    // A `RippleSurface` would cut off the text of `InfoTooltip`.
    <View style={styles.card}>{content}</View>
  );
}

/** Invites the player to refer friends. Replaces a card that has no statistics. */
export function ReferCard() {
  const text = textsOf('profileNew');
  // The store changes when the remote settings arrive. Then this card has to show the new reward.
  useSelector(({ splashStore }: PlatformState) => splashStore);
  // If the settings have no `maxWin`, the empty string goes into the text in place of an amount,
  // so the word "undefined" can't appear there.
  const { maxWin = '' } = getWholeSettings<{ maxWin: number }>(
    remoteConfigConstants.REFERRAL_CONFIG_NEW_WALLET,
  );
  // Only the button leads to the invitation screen; the rest of the card doesn't react to presses.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <VXText color={COLORS.black1} type={fontType.BC_11} weight={FONTS.medium}>
          {text('referrals')}
        </VXText>
      </View>
      <View style={styles.refer}>
        <StatisticIcon type="REFERRAL" />
        <View style={styles.fill}>
          <VXText color={COLORS.black1} type={fontType.BC_12} weight={FONTS.semiBold}>
            {text('haventReferred')}
          </VXText>
          <VXText color={COLORS.black17} type={fontType.BC_10}>
            {stringFormatting(text('referEarn'), [maxWin])}
          </VXText>
        </View>
        <RippleSurface onPress={() => navigate(PlatformRoutes.INVITATION)} style={styles.referNow}>
          <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
            {text('referNow')}
          </VXText>
        </RippleSurface>
      </View>
    </View>
  );
}

interface GameCardProps {
  type: string;
  /**
   * An empty list leaves an empty row here, since only the earnings cards are swapped for
   * `ReferCard`.
   */
  stats: readonly Statistic[];
  onPressPlayGame?: () => void;
}

/** Returns whether this app can open the game. If not, the card has no button for it. */
function canPlay(type: string): boolean {
  // In the paid Play Store build, only rummy and fantasy pass this test.
  const isElsewhere = isPaidPlaystoreFlavour() && type !== GAMES.RUMMY && type !== GAMES.FANTASY;
  // Casual games open only in the app whose own type is casual.
  const isForeign = type === GAMES.CASUAL && KivoraPlatform.getAppType() !== APP_TYPE.CASUAL;
  // Either obstacle is enough to hide the button. A rummy card passes in the paid Play Store
  // build, while a casual card in an app of another type fails in each build.
  return !isElsewhere && !isForeign;
}

/**
 * `type` isn't shown on the card, whose title is fixed; it only decides through `canPlay` whether
 * the button appears.
 */
export function GamePerformanceCard({ type, stats, onPressPlayGame }: GameCardProps) {
  return (
    <View style={styles.card}>
      <View style={styles.gameHead}>
        <StatisticIcon size={32} type="GAMES" />
        <VXText
          color={COLORS.black1}
          style={styles.fill}
          type={fontType.BC_14}
          weight={FONTS.medium}
        >
          Games
        </VXText>
        {canPlay(type) && (
          <RippleSurface onPress={onPressPlayGame} style={styles.play}>
            <VXText color={GREEN} type={fontType.BC_12} weight={FONTS.semiBold}>
              Play Games
            </VXText>
          </RippleSurface>
        )}
      </View>
      <Statistics stats={stats} />
    </View>
  );
}

/**
 * Gives the entries equal widths, so two of them take half of the row each. The title is the key
 * and must not occur twice in one card. An entry without a `type` gets the `GAMES` icon.
 */
function Statistics({ stats }: { stats: readonly Statistic[] }) {
  return (
    <View style={styles.stats}>
      {stats.map(({ title, value, type = 'GAMES' }) => (
        <View key={title} style={styles.stat}>
          <StatisticIcon type={type} />
          <View>
            <VXText color={COLORS.black1} type={fontType.BC_12} weight={FONTS.semiBold}>
              {value}
            </VXText>
            <VXText color={COLORS.black17} type={fontType.BC_10}>
              {title}
            </VXText>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * `head` rounds its own top corners with the same radius as `card`, because the card doesn't clip
 * its children: clipping would also cut the tooltip. `cta` takes the remaining width and aligns
 * its content to the end, which moves it to the right edge whether or not a badge or an info icon
 * comes before it.
 */
const styles = StyleSheet.create({
  card: { marginBottom: normalize(10), borderRadius: normalize(8), backgroundColor: COLORS.white },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(6),
    minHeight: normalize(30),
    paddingHorizontal: normalize(11),
    borderTopLeftRadius: normalize(8),
    borderTopRightRadius: normalize(8),
    backgroundColor: COLORS.purple21,
  },
  badge: {
    paddingHorizontal: normalize(6),
    paddingVertical: normalize(1),
    borderRadius: normalize(4),
    backgroundColor: '#D7212E',
    overflow: 'hidden',
  },
  cta: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  stats: { flexDirection: 'row', padding: normalize(11) },
  stat: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  refer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    padding: normalize(11),
  },
  referNow: {
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(7),
    borderRadius: normalize(6),
    backgroundColor: GREEN,
  },
  gameHead: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(10),
    paddingHorizontal: normalize(11),
    paddingTop: normalize(10),
  },
  fill: { flex: 1 },
  play: {
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(6),
    borderWidth: 1.5,
    borderColor: GREEN,
    borderRadius: normalize(6),
  },
});
