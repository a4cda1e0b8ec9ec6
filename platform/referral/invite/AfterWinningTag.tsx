/*
 * Draws a card for the last referral reward, with the person's picture, name and joining time
 * above two messages about the reward. It has two actions: one tracks the press and opens the
 * activity modal through ReferralContext, the other calls onCloseReward. The card keeps no state
 * of its own, so it stays visible until the parent stops rendering it.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { getShortDateTime } from '@platform/core/utils/dates';
import { sendCTEvent } from '@platform/services/analytics/events';
import { platformImages } from '@platform/ui/images';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { useContext } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ReferralEventsCT } from '../events';
import { FriendPicture } from '../FriendPicture';
import { ReferralContext } from '../ReferralContext';
import type { ReferralLastReward } from '../referralApi';

interface Props {
  lastReward: ReferralLastReward;
  /**
   * The parent must remove the card in response, as nothing is hidden here.
   */
  onCloseReward: () => void;
}

/** Shows the latest referral reward until the player closes the card. */
export function AfterWinningTag({ lastReward, onCloseReward }: Props) {
  const { openActivityModal } = useContext(ReferralContext);
  // The flag self tells whose activity the reward belongs to. It changes the tracked event but not
  // what the card shows.
  const { id, self, cId, pId, img, display, jndTS, msg1, msg2 } = lastReward;

  // Tracks first, then opens the modal. The route 'topcard' tells these presses apart from those
  // on the activity lists, which send the same two events with other routes.
  function openDetails(): void {
    const route = 'topcard';
    if (self) {
      // For the player's own activity cId is the player, so it is sent as plain userId.
      sendCTEvent(ReferralEventsCT.REFERRER_ACTIVITY_ARROW_CLICK, { userId: cId, route });
    } else {
      // For a friend's activity cId is the invited friend and pId the one who invited, and the
      // event carries both.
      const friend = { userId_referee: cId, userId_referer: pId, route };
      sendCTEvent(ReferralEventsCT.REFEREE_ACTIVITY_ARROW_CLICK, friend);
    }
    // Both cases open the modal with the id of the reward entry.
    openActivityModal(id);
  }

  // The name is cut to one line and its column takes the free width, which keeps both buttons at
  // the right edge. The close icon is small, so hitSlop widens its touch area by 10 normalized
  // units on each side.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <FriendPicture uri={img} size={30} />
        <View style={styles.person}>
          <VXText numberOfLines={1} type={fontType.BC_12} weight={FONTS.semiBold}>
            {display}
          </VXText>
          <VXText color={PALETTE.dimmed} type={fontType.BC_10}>
            {textsOf('newReferral')('joinedActivityOn')} {getShortDateTime(jndTS)}
          </VXText>
        </View>
        <RippleSurface accessibilityLabel="Details" onPress={openDetails} style={styles.details}>
          <VXText type={fontType.BC_12} weight={FONTS.medium}>
            {'Details '}
          </VXText>
          <Image source={platformImages.arrow_right_white} style={styles.arrow} />
        </RippleSurface>
        <RippleSurface
          accessibilityLabel="Hide the last reward"
          borderless
          hitSlop={normalize(10)}
          onPress={onCloseReward}
        >
          <Image source={platformImages.close_white} style={styles.close} />
        </RippleSurface>
      </View>
      <View style={styles.row}>
        <Image source={platformImages['update-check']} style={styles.tick} />
        <TextWithLogo
          logoStyle={styles.logo}
          text={msg1}
          type={fontType.BC_12}
          weight={FONTS.medium}
        />
        <VXText
          color={PALETTE.dimmed}
          numberOfLines={1}
          style={styles.shrinking}
          type={fontType.BC_12}
        >
          {msg2}
        </VXText>
      </View>
    </View>
  );
}

/**
 * In the lower row msg2 may shrink, so a long text is cut off at one line instead of running out
 * of the card. The logo is moved down by 3 units to sit on the line of the text.
 */
const styles = StyleSheet.create({
  card: {
    gap: normalize(8),
    marginTop: normalize(4),
    marginHorizontal: normalize(16),
    padding: normalize(11),
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderRadius: normalize(10),
    backgroundColor: PALETTE.panel,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(10) },
  person: { flex: 1 },
  shrinking: { flexShrink: 1 },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    height: normalize(28),
    paddingHorizontal: normalize(9),
    borderWidth: 1,
    borderColor: '#5A3F86',
    borderRadius: normalize(6),
  },
  arrow: { width: normalize(13), height: normalize(13) },
  close: { width: normalize(18), height: normalize(18), opacity: 0.6 },
  tick: { width: normalize(16), height: normalize(16) },
  logo: { width: normalize(16), height: normalize(16), transform: [{ translateY: normalize(3) }] },
});
