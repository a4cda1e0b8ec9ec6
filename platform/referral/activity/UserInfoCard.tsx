/*
 * Renders one referral activity as a gradient card with the person on top and the task progress
 * below. `UserInfoCard` reads the identity fields itself and spreads the same activity into
 * `Progress`, which takes only the counts and the expiry time. Nothing is loaded or stored here,
 * so the card changes only when it renders again with other props or at a later time.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { getShortDateTime } from '@platform/core/utils/dates';
import { stringFormatting } from '@platform/core/utils/text';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { FriendPicture } from '../FriendPicture';
import type { ReferralActivity, ReferralReward } from '../referralApi';
import { leftDays, numberWithCommas } from '../rules';

const text = textsOf('newReferral');

interface Props {
  activeReferral: ReferralActivity['activity'];
  self?: boolean;
  earnReward?: ReferralReward;
  /**
   * Decides alone whether the earned amount appears. Passing `earnReward` without it shows
   * nothing.
   */
  showReward?: boolean;
}

/** Shows an invited friend, the joining date, and the number of remaining tasks. */
export function UserInfoCard({ activeReferral, self, earnReward, showReward }: Props) {
  const { img, display, refBy, jndTS } = activeReferral;
  return (
    <LinearGradient colors={COLORS.missionGradient} style={styles.card}>
      <View style={styles.row}>
        <FriendPicture uri={img} />
        <View style={styles.person}>
          <VXText numberOfLines={1} type={fontType.BC_14} weight={FONTS.semiBold}>
            {self ? 'You' : display}
            {refBy ? ` • ${refBy}` : ''}
          </VXText>
          <VXText color={PALETTE.quiet} type={fontType.BC_10}>
            {stringFormatting(text('joinedOn'), [getShortDateTime(jndTS)])}
          </VXText>
        </View>
        {showReward && (
          <View style={styles.earned}>
            <Image source={platformImages['update-check']} style={styles.tick} />
            <VXText color={COLORS.green2} type={fontType.BC_10} weight={FONTS.medium}>
              Earned ₹{numberWithCommas(earnReward?.rwrdAmnt)}
            </VXText>
          </View>
        )}
      </View>
      <Progress {...activeReferral} />
    </LinearGradient>
  );
}

/**
 * The left number changes its meaning: it is the remaining count while tasks are open and the
 * total once none are left. With `totMS` 5, a `rmngMS` of 2 gives "2 / 5 Pending", and 0 gives "5
 * / 5 All activity completed!" without any expiry text.
 */
function Progress({ totMS, rmngMS, expiry }: ReferralActivity['activity']) {
  const isDone = Number(rmngMS) === 0;
  // Compares milliseconds with the clock at render time, so an open card moves from the days left
  // to the expiry date at its next render, not at the exact moment.
  const isOver = expiry < Date.now();
  return (
    <View style={styles.progress}>
      <VXText color={PALETTE.quiet} type={fontType.BC_12}>
        <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
          {`${isDone ? totMS : rmngMS} / ${totMS}`}
        </VXText>
        {isDone ? ' All activity completed!' : ' Pending'}
      </VXText>
      {!isDone && (
        <VXText color={PALETTE.quiet} type={fontType.BC_12}>
          {isOver ? text('expiredOn') : text('expiresIn')}
          {isOver ? (
            getShortDateTime(expiry)
          ) : (
            <VXText color="#E4626B" type={fontType.BC_12} weight={FONTS.semiBold}>
              {leftDays(expiry)}
            </VXText>
          )}
        </VXText>
      )}
    </View>
  );
}

/**
 * `person` takes the free width and so pushes the earned amount to the right edge. `progress`
 * wraps, which moves the expiry text to a second line when both texts don't fit.
 */
const styles = StyleSheet.create({
  card: {
    gap: normalize(12),
    margin: normalize(16),
    padding: normalize(12),
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderRadius: normalize(10),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(10) },
  person: { flex: 1 },
  earned: { flexDirection: 'row', alignItems: 'center', gap: normalize(4) },
  tick: { width: normalize(14), height: normalize(14) },
  progress: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
