/*
 * Draws the current task of a referral: an optional strip with the winnings, the task's title and
 * description, and one button. Whether the activity is the player's own decides what the button
 * does: it opens the task's route, or it sends the friend a reminder. The amounts and the button's
 * label and route come from the ReferralTask, while the ids and number in the props serve tracking
 * and the reminder. TaskCard hands its props unchanged to PlayButton, so both share one props
 * type.
 */
import { textsOf } from '@platform/config/languages';
import { openRoute } from '@platform/core/navigation';
import { normalize } from '@platform/core/screen';
import { stringFormatting } from '@platform/core/utils/text';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { PlatformLottieView } from '@platform/ui/PlatformLottieView';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface, useSlowPress } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { Image, StyleSheet, View } from 'react-native';
import { sendFriendReminder } from '../activity/sendFriendReminder';
import { trackReferralInBothServices } from '../events';
import type { ReferralTask } from '../referralApi';
import { numberWithCommas } from '../rules';
import whatsappShakeAnimation from './whatsappShake.json';

interface Props {
  currentActivity: ReferralTask;
  /**
   * Left out means a friend's activity: the title turns purple and the button reminds instead of
   * plays.
   */
  isMyActivity?: boolean;
  refereeId: string;
  referrerId: string;
  refereeNum: string;
}

/** Shows the current task, with a button to play or to remind the friend. */
export function TaskCard(props: Props) {
  const { isMyActivity, currentActivity } = props;
  const { title, desc, erndRwrd } = currentActivity;
  // A task without a reward counts as 0 for both amounts. The strip appears if at least one is
  // above zero: 50 earned and 0 remaining shows it, 0 and 0 hides it.
  const { rwrdAmnt = 0, rmngAmnt = 0 } = erndRwrd ?? {};
  return (
    <View style={styles.box}>
      {(rwrdAmnt > 0 || rmngAmnt > 0) && (
        <TaskWinningTitle remainingAmt={rmngAmnt} rewardAmt={rwrdAmnt} />
      )}
      <View style={styles.task}>
        <Image source={platformImages.refer_timeline} style={styles.icon} />
        <View style={styles.texts}>
          <TextWithLogo
            logoStyle={styles.logo}
            text={title}
            textColor={isMyActivity ? COLORS.black1 : COLORS.purple18}
            type={fontType.BC_12}
            weight={FONTS.semiBold}
          />
          <VXText color={COLORS.grey7} type={fontType.BC_10}>
            {desc}
          </VXText>
        </View>
        <PlayButton {...props} />
      </View>
    </View>
  );
}

/**
 * The props type accepts any name that ends in "Amt", so the compiler doesn't report a missing or
 * misspelled one. Keep these two names in step with TaskCard by hand.
 */
function TaskWinningTitle({ rewardAmt, remainingAmt }: Record<`${string}Amt`, number>) {
  // The order matters, as the text is filled by position: the reward comes first, the remaining
  // amount second.
  const amounts = [rewardAmt, remainingAmt].map((amount) => numberWithCommas(amount));
  return (
    <View style={styles.strip}>
      <TextWithLogo
        logoStyle={styles.smallLogo}
        text={stringFormatting(textsOf('newReferral')('earnMoreMsgDCS'), amounts)}
        type={fontType.BC_12}
        weight={FONTS.semiBold}
      />
    </View>
  );
}

function PlayButton({ currentActivity, isMyActivity, refereeId, referrerId, refereeNum }: Props) {
  // Both fields can be absent. The label then falls back to an empty text, and a press has no
  // route to open.
  const { btnLabel = '', btnAct } = currentActivity;
  function play(): void {
    const details = { userId: refereeId, flag: 'outside' };
    // Tracked before the route check, so a press on a task without a route is still counted.
    trackReferralInBothServices('MY_EARNINGS_PLAY_NOW_CLICK', details);
    if (btnAct) {
      openRoute(btnAct);
    }
  }
  // Called for the player's own activity too, although its button isn't shown there, because React
  // needs the same hooks in the same order on each render. The reminder itself is sent on a press.
  const { isBusy, press: remind } = useSlowPress(() =>
    sendFriendReminder('outside', referrerId, refereeId, refereeNum),
  );
  return isMyActivity ? (
    <RippleSurface accessibilityLabel={btnLabel} onPress={play} style={styles.button}>
      <VXText color={COLORS.green1} type={fontType.BC_14} weight={FONTS.semiBold}>
        {btnLabel}
      </VXText>
    </RippleSurface>
  ) : (
    <RippleSurface
      accessibilityLabel={`Remind ${refereeNum}`}
      aria-busy={isBusy}
      onPress={remind}
      style={styles.button}
    >
      <PlatformLottieView autoPlay source={whatsappShakeAnimation} style={styles.whatsapp} />
      <VXText color={COLORS.purple18} type={fontType.BC_14} weight={FONTS.semiBold}>
        Remind
      </VXText>
    </RippleSurface>
  );
}

/**
 * With "box-none" the box and the task row take no touches themselves but leave their children
 * pressable. The strip, icon and texts use "none", which leaves the button as the touch target of
 * the card.
 */
const styles = StyleSheet.create({
  box: {
    borderRadius: normalize(6),
    backgroundColor: COLORS.purple21,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  strip: {
    alignItems: 'center',
    paddingVertical: normalize(3),
    backgroundColor: COLORS.green1,
    pointerEvents: 'none',
  },
  smallLogo: { width: normalize(10), height: normalize(10) },
  task: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    padding: normalize(10),
    pointerEvents: 'box-none',
  },
  icon: { width: normalize(28), height: normalize(28), pointerEvents: 'none' },
  texts: { flex: 1, pointerEvents: 'none' },
  logo: { width: normalize(16), height: normalize(16), transform: [{ translateY: normalize(3) }] },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(6),
    minWidth: normalize(90),
    height: normalize(36),
    paddingHorizontal: normalize(8),
    borderWidth: 1,
    borderColor: COLORS.purple22,
    borderRadius: normalize(6),
    backgroundColor: '#FFFFFF',
  },
  whatsapp: { width: normalize(15), height: normalize(15) },
});
