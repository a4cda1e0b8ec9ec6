/*
 * Renders a finished referral as one row: picture, name with joining date, and the result at the
 * right. `CompletedCard` adds a heading for the player's own entry and passes the whole item to
 * `NameImageCard`, which spreads it into `Outcome`. The card has no press handler and keeps no
 * state.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { formateDateForReferral } from '@platform/core/utils/dates';
import { stringFormatting } from '@platform/core/utils/text';
import { platformImages } from '@platform/ui/images';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { Image, StyleSheet, View } from 'react-native';
import { FriendPicture } from '../FriendPicture';
import type { ReferralCompletedItem } from '../referralApi';

const text = textsOf('newReferral');
const referAndEarnText = textsOf('referAndEarn');

/** Shows an invited friend who has completed all tasks, or whose time is over. */
export function CompletedCard({ data }: { data: ReferralCompletedItem }) {
  return (
    <View style={styles.card}>
      {data.self && (
        <VXText color={PALETTE.quiet} type={fontType.BC_10}>
          {text('myActivity')}
        </VXText>
      )}
      <NameImageCard friendData={data} />
    </View>
  );
}

/**
 * `self` adds the line about the referrer, so the player's own row is one line taller than a
 * friend's. The texts come from two groups: `referAndEarn` for the person and `newReferral` for
 * the joining date.
 */
function NameImageCard({ friendData }: { friendData: ReferralCompletedItem }) {
  const { img, display, self, refBy, jndTS } = friendData;
  return (
    <View style={styles.row}>
      <FriendPicture uri={img} />
      <View style={styles.texts}>
        <VXText numberOfLines={1} type={fontType.BC_12} weight={FONTS.semiBold}>
          {self && referAndEarnText('you')}
          {display}
        </VXText>
        {self && (
          <VXText color={PALETTE.quiet} numberOfLines={1} type={fontType.BC_10}>
            {stringFormatting(referAndEarnText('referredBy'), [refBy ?? ''])}
          </VXText>
        )}
        <VXText color={PALETTE.quiet} type={fontType.BC_10}>
          {text('joinedActivityOn')} {formateDateForReferral(jndTS)}
        </VXText>
      </View>
      <Outcome {...friendData} />
    </View>
  );
}

/**
 * The status selects only the sign and the colour, while both messages are shown as they arrive in
 * the item. The wording therefore has to match the status already.
 */
function Outcome({ sts, msg1, msg2 }: ReferralCompletedItem) {
  // `PARTIAL` counts as earned, because some reward was won before the end. Every other status
  // gets the missed sign and the red text.
  const hasEarned = sts === 'COMPLETED' || sts === 'PARTIAL';
  // An undefined `textColor` leaves the colour to `TextWithLogo`.
  return (
    <View style={styles.outcome}>
      <View style={styles.result}>
        <Image
          source={hasEarned ? platformImages['update-check'] : platformImages.missed}
          style={styles.sign}
        />
        <TextWithLogo
          logoStyle={styles.logo}
          text={msg1}
          textColor={hasEarned ? undefined : '#E4626B'}
          type={fontType.BC_14}
          weight={FONTS.semiBold}
        />
      </View>
      <VXText color={PALETTE.dimmed} type={fontType.BC_10}>
        {msg2}
      </VXText>
    </View>
  );
}

/**
 * `texts` takes the free width, which keeps the outcome at the right edge. The logo is moved down
 * by a transform because that doesn't change the height of the text line.
 */
const styles = StyleSheet.create({
  card: {
    gap: normalize(6),
    padding: normalize(11),
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.16)',
    borderRadius: normalize(10),
    backgroundColor: 'rgba(255, 255, 255, 0.06)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(10) },
  texts: { flex: 1 },
  outcome: { alignItems: 'flex-end' },
  result: { flexDirection: 'row', alignItems: 'center', gap: normalize(5) },
  sign: { width: normalize(16), height: normalize(16) },
  logo: { width: normalize(16), height: normalize(16), transform: [{ translateY: normalize(3) }] },
});
