/*
 * Shows the recently joined friends from ReferralContext as a horizontal row of cards under a
 * title. The number of friends sets the card width and whether the link to the full list appears.
 * The build matters as well: the free app gets plain cards without the link, while elsewhere a
 * press on a card is tracked and opens the activity modal. Nothing is drawn if no friend has
 * joined recently.
 */
import { ScrollView } from '@device/views/pagerLists';
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { isFreeApp } from '@platform/core/utils/build';
import { getShortDateTime } from '@platform/core/utils/dates';
import { stringFormatting } from '@platform/core/utils/text';
import { sendCTEvent } from '@platform/services/analytics/events';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXLinkText, VXText } from '@platform/ui/VXText';
import { useContext } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ReferralEventsCT } from '../events';
import { FriendPicture } from '../FriendPicture';
import { ReferralContext } from '../ReferralContext';
import type { ReferralJoinedFriend } from '../referralApi';
import { SectionTitle } from '../SectionTitle';

const text = textsOf('newReferral');

/** Lists the friends who joined recently. In the paid app, a press shows a friend's progress. */
export function JoinedFriendList({ onViewAll }: { onViewAll: () => void }) {
  const { recentlyJoined } = useContext(ReferralContext);
  const isOnlyFriend = recentlyJoined.length === 1;
  // A single card fills the row, where 30 units make up for the padding of 15 on both sides. With
  // more friends each card takes two thirds of the screen, so that the next one peeks in. If
  // normalize changes nothing, a screen of 360 gives 330 for one friend and 240 for several.
  const width = isOnlyFriend ? SCREEN_WIDTH - normalize(30) : (SCREEN_WIDTH * 2) / 3;
  return recentlyJoined.length > 0 ? (
    <View style={styles.section}>
      <View style={styles.head}>
        <SectionTitle>{text('recentlyJoined')}</SectionTitle>
        {!isOnlyFriend && !isFreeApp() && (
          <VXLinkText color={PALETTE.link} onPress={onViewAll} type={fontType.BC_12}>
            {text('viewAll')}
          </VXLinkText>
        )}
      </View>
      <ScrollView
        contentContainerStyle={styles.cards}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
      >
        {recentlyJoined.map((friend) => (
          <FriendCard friend={friend} key={friend.id} width={width} />
        ))}
      </ScrollView>
    </View>
  ) : null;
}

/**
 * The width comes from the list, because it depends on how many friends there are.
 */
function FriendCard({ friend, width }: { friend: ReferralJoinedFriend; width: number }) {
  const { openActivityModal } = useContext(ReferralContext);
  const { id, cId, pId, img, display, jndTS } = friend;

  function open(): void {
    // Names the place of the press. The same event is also sent from the earnings list and the
    // reward card, each with its own route.
    const route = 'referFriends';
    const details = { userId_referee: cId, userId_referer: pId, route };
    sendCTEvent(ReferralEventsCT.REFEREE_ACTIVITY_ARROW_CLICK, details);
    openActivityModal(id);
  }

  const card = [styles.card, { width }];
  // Shared by both variants below, so the free and the paid card show the same picture, name and
  // date.
  const person = (
    <>
      <FriendPicture uri={img} size={30} />
      <View style={styles.person}>
        <VXText color={PALETTE.ink} numberOfLines={1} type={fontType.BC_12} weight={FONTS.semiBold}>
          {display}
        </VXText>
        <VXText color={PALETTE.inkQuiet} type={fontType.BC_10}>
          {stringFormatting(text('joinedOn'), [getShortDateTime(jndTS)])}
        </VXText>
      </View>
    </>
  );
  // The free app gets a plain View, so there is neither a press effect nor an arrow that would
  // promise details.
  return isFreeApp() ? (
    <View style={card}>{person}</View>
  ) : (
    <RippleSurface accessibilityLabel={display} onPress={open} style={card}>
      {person}
      <Image
        source={platformImages.arrow_right_white}
        style={styles.arrow}
        tintColor={PALETTE.inkQuiet}
      />
    </RippleSurface>
  );
}

/**
 * The row padding of 15 belongs together with the 30 subtracted from the width of a single card.
 * Change both together, or that card no longer fits the screen exactly. The fixed card height
 * leaves room for one line of name, which is why longer names are cut.
 */
const styles = StyleSheet.create({
  section: { gap: normalize(10) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // Cancels the page's margins, so that the cards scroll up to the edges of the screen.
  list: { marginHorizontal: -normalize(16) },
  cards: { gap: normalize(16), paddingHorizontal: normalize(15) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(10),
    height: normalize(50),
    paddingHorizontal: normalize(10),
    borderRadius: normalize(10),
    backgroundColor: '#FFFFFF',
  },
  person: { flex: 1 },
  arrow: { width: normalize(16), height: normalize(16) },
});
