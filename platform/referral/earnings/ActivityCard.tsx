/*
 * Renders one running referral as a pressable card: the person, the current task if there is one,
 * and the tasks and days that remain. `ActivityCard` splits the item between `UserInfo`,
 * `TaskCard` and `ExpiryInfo`, which get plain props and share no state. A press on the card goes
 * to the caller through `onCardPress`, so the caller decides what it opens.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { getShortDateTime } from '@platform/core/utils/dates';
import { stringFormatting } from '@platform/core/utils/text';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { Image, StyleSheet, View } from 'react-native';
import { FriendPicture } from '../FriendPicture';
import type { ReferralActivityItem } from '../referralApi';
import { leftDays } from '../rules';
import { TaskCard } from './TaskCard';

const text = textsOf('newReferral');
const referAndEarnText = textsOf('referAndEarn');
const QUIET = COLORS.grey7;

interface Props {
  /**
   * Supplies everything shown on the card. Its `actv` part may be absent, and then the card has no
   * task section.
   */
  activityData: ReferralActivityItem;
  /** True if the player is the invited friend whose progress is shown. */
  isMyActivity?: boolean;
  onCardPress: () => void;
}

/**
 * Shows the progress of an invited friend. The content lies above the card's press area and lets
 * presses through, except on its button.
 */
export function ActivityCard({ activityData, isMyActivity, onCardPress }: Props) {
  // `cId` is handed on as the referee's id and `pId` as the referrer's, so swapping them would
  // exchange the two people. `display` serves as the visible name, as part of the accessibility
  // label and as `refereeNum`.
  const { display, actv, cId, pId, totMS, rmngMS, expiry } = activityData;
  // The press area has to stay the first child. It fills the whole card, and later siblings are
  // drawn above it, so placing it last would cover the button of the task.
  return (
    <View style={styles.card}>
      <RippleSurface
        accessibilityLabel={`${text('explore')} ${isMyActivity ? text('myActivity') : display}`}
        onPress={onCardPress}
        style={StyleSheet.absoluteFill}
      />
      <UserInfo activity={activityData} isMyActivity={isMyActivity} />
      {actv && (
        <TaskCard
          currentActivity={actv}
          isMyActivity={isMyActivity}
          refereeId={cId}
          refereeNum={display}
          referrerId={pId}
        />
      )}
      <ExpiryInfo expiresIn={expiry} pending={rmngMS} total={totMS} />
    </View>
  );
}

/**
 * For the player's own card, "you" replaces the name and the referrer follows on the same line. A
 * missing `refBy` becomes an empty string before it is put into the sentence.
 */
function UserInfo({ activity, isMyActivity }: { activity: ReferralActivityItem } & Partial<Props>) {
  const { img, display, refBy, jndTS } = activity;
  return (
    <View style={styles.person}>
      <FriendPicture uri={img} />
      <View style={styles.texts}>
        <VXText color={COLORS.black1} numberOfLines={1} type={fontType.BC_12} weight={FONTS.bold}>
          {isMyActivity ? referAndEarnText('you') : display}
          {isMyActivity && (
            <VXText color={QUIET} type={fontType.BC_12}>
              {stringFormatting(referAndEarnText('referredBy'), [refBy ?? ''])}
            </VXText>
          )}
        </VXText>
        <VXText color={QUIET} type={fontType.BC_10}>
          {stringFormatting(referAndEarnText('joinedOn'), [getShortDateTime(jndTS)])}
        </VXText>
      </View>
      <VXText color={QUIET} type={fontType.BC_11}>
        {text('explore')}
      </VXText>
      <Image source={platformImages.arrow_right_white} style={styles.arrow} tintColor={QUIET} />
    </View>
  );
}

interface ExpiryInfoProps {
  total: number;
  pending: number;
  expiresIn: number;
}

/**
 * Shows the remaining count first, so `pending` 2 and `total` 5 give "2 / 5 Pending".
 */
function ExpiryInfo({ total, pending, expiresIn }: ExpiryInfoProps) {
  return (
    <View style={styles.foot}>
      <VXText color={QUIET} type={fontType.BC_12}>
        <VXText color={COLORS.black1} type={fontType.BC_12} weight={FONTS.semiBold}>
          {`${pending} / ${total}`}
        </VXText>
        {' Pending'}
      </VXText>
      <VXText color={QUIET} type={fontType.BC_12}>
        {text('expiresIn')}
        <VXText color={COLORS.red1} type={fontType.BC_12} weight={FONTS.medium}>
          {leftDays(expiresIn)}
        </VXText>
      </VXText>
    </View>
  );
}

/**
 * `pointerEvents: 'none'` on `person` and `foot` is what lets presses reach the surface behind
 * them. The negative margin of the arrow takes back most of the row's gap: 10 minus 8 leaves about
 * 2 units after the "explore" text.
 */
const styles = StyleSheet.create({
  card: {
    gap: normalize(10),
    padding: normalize(12),
    borderRadius: normalize(10),
    backgroundColor: '#FFFFFF',
  },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(10),
    pointerEvents: 'none',
  },
  texts: { flex: 1 },
  arrow: { width: normalize(14), height: normalize(14), marginLeft: -normalize(8) },
  foot: { flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'none' },
});
