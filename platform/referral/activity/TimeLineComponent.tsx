/*
 * Draws one task of the activity timeline. `TimeLineComponent` splits by status: the active task
 * becomes a card with a button, and any other task becomes a row with an icon and connecting
 * lines. The button depends on who is looking. The invited friend gets `PlayNow`, which closes the
 * sheet and opens a route, whereas the player who invited gets `RemindFriend`, which closes the
 * sheet only after the reminder has succeeded. Both report to `onClose`, which comes from the
 * sheet around the timeline.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { openRoute } from '@platform/core/navigation';
import { normalize } from '@platform/core/screen';
import { ButtonBackground } from '@platform/ui/ButtonBackground';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { PlatformLottieView } from '@platform/ui/PlatformLottieView';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface, useSlowPress } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { trackReferralInBothServices } from '../events';
import type { ReferralTask, TaskStatus } from '../referralApi';
import { sendFriendReminder } from './sendFriendReminder';
import timelineLoaderAnimation from './timelineLoader.json';

/**
 * Missed and invalid tasks share an icon; the row tells them apart by striking through the title
 * of a missed one. The keys are plain strings, so a status without an entry gives `undefined`.
 */
const timelineIcons: Readonly<Record<string, ImageSourcePropType>> = {
  COMPLETED: platformImages['update-check'],
  INVALID: platformImages.missed,
  LOCKED: platformImages.timeline_icon_locked,
  MISSED: platformImages.missed,
  ACTIVE: platformImages.refer_timeline,
};

interface TaskProps {
  item: ReferralTask;
  /** All tasks of the timeline, including `item`. */
  data: readonly ReferralTask[];
  /**
   * Position of `item` in `data`, starting at 0; it is used to find the next task and to recognise
   * the first one.
   */
  index: number;
}

interface ActionProps {
  /**
   * Closes the bottom sheet that contains the timeline.
   */
  onClose: () => void;
  /** True if the player is the invited friend whose tasks are shown. */
  isSelf?: boolean;
  /**
   * The invited friend, who receives the reminder.
   */
  refereeId: string;
  /**
   * The player who sent the invitation.
   */
  referrerId: string;
  /**
   * Display text for the friend, passed on to the reminder.
   */
  refereeNum: string;
}

/**
 * `action` collects the props that only the card needs, so the plain rows never receive them.
 */
export function TimeLineComponent({ item, data, index, ...action }: TaskProps & ActionProps) {
  return item.status === 'ACTIVE' ? (
    <AdComponent component={item} {...action} />
  ) : (
    <MultiComponent component={item} data={data} index={index} />
  );
}

interface MultiComponentProps extends Omit<TaskProps, 'item'> {
  component: ReferralTask;
}

/** Row for a completed, missed, invalid or locked task. */
function MultiComponent({ component, data, index }: MultiComponentProps) {
  const { status, title, desc } = component;
  // `undefined` for the last task, which leaves the lower half of its line without a colour.
  const next = data[index + 1];
  const icon = timelineIcons[status];
  // Both halves of a line take the status of the lower task, so they match across the two rows.
  // For completed, completed, locked: the first row has no colour above and green below, the
  // second has green above and grey below, and the third has grey above and no colour below. An
  // unknown status simply leaves out the icon.
  return (
    <View style={styles.row}>
      <View style={styles.track}>
        <Connector to={index > 0 ? status : undefined} />
        {icon && <Image source={icon} style={styles.icon} />}
        <Connector to={next?.status} />
      </View>
      <View style={[styles.texts, status === 'LOCKED' && styles.locked]}>
        <Title isStruck={status === 'MISSED'} text={title} />
        <Description text={desc} />
      </View>
    </View>
  );
}

/** Half of the line between two tasks. The line is green if the lower task is completed. */
function Connector({ to }: { to?: TaskStatus }) {
  const backgroundColor = to === 'COMPLETED' ? COLORS.green1 : PALETTE.line;
  // Without `to` the view stays but has no colour. It still takes its share of the height, which
  // keeps the icon of the first and last task centred.
  return <View style={[styles.connector, to && { backgroundColor }]} />;
}

/**
 * `TextWithLogo` draws the text, so `logoStyle` sets the size of a logo within the line.
 */
function Title({ text, isStruck, weight }: { text: string; isStruck?: boolean; weight?: string }) {
  return (
    <TextWithLogo
      logoStyle={styles.logo}
      text={text}
      textStyle={[styles.line, isStruck && styles.struck]}
      type={fontType.BC_14}
      weight={weight}
    />
  );
}

function Description({ text }: { text?: string }) {
  return (
    <VXText color={PALETTE.dimmed} type={fontType.BC_12}>
      {text}
    </VXText>
  );
}

/** Card for the current task, with a button to play or to remind the friend. */
function AdComponent({ component, ...action }: { component: ReferralTask } & ActionProps) {
  const { title, desc } = component;
  // The card draws no connectors, so the line is interrupted at the active task. The animation is
  // laid over the lower edge of the icon.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View>
          <Image source={platformImages.refer_timeline} style={styles.icon} />
          <View style={styles.dots}>
            <PlatformLottieView
              autoPlay
              source={timelineLoaderAnimation}
              style={styles.animation}
            />
          </View>
        </View>
        <View style={styles.texts}>
          <Title text={title} weight={FONTS.semiBold} />
          <Description text={desc} />
        </View>
      </View>
      {action.isSelf ? <PlayNow component={component} {...action} /> : <RemindFriend {...action} />}
    </View>
  );
}

/**
 * Shown to the invited friend, who can complete the task by playing.
 */
function PlayNow({ component, onClose, referrerId }: { component: ReferralTask } & ActionProps) {
  const { actvMsg, btnLabel, btnAct } = component;
  function play(): void {
    // `userId` is the player who invited, not the friend who presses the button.
    const details = { flag: 'inside', userId: referrerId };
    trackReferralInBothServices('MY_EARNINGS_PLAY_NOW_CLICK', details);
    // Without `btnAct` the button only closes the sheet.
    if (btnAct) {
      // Wait until the bottom sheet has closed.
      setTimeout(() => openRoute(btnAct), 100);
    }
    // Runs before the timer fires. The timer isn't tied to this component, so the route still
    // opens after the sheet and this button have been unmounted.
    onClose();
  }
  return (
    <View style={styles.head}>
      <VXText style={styles.message} type={fontType.BC_12}>
        {actvMsg}
      </VXText>
      <Action color={COLORS.green1} label={btnLabel} onPress={play} />
    </View>
  );
}

function RemindFriend({ onClose, referrerId, refereeId, refereeNum }: ActionProps) {
  // If the reminder can't be opened, the bottom sheet stays open.
  const { press } = useSlowPress(async () => {
    // Waits for the result, because closing the sheet first would leave the player without the
    // button when the reminder fails.
    if (await sendFriendReminder('inside', referrerId, refereeId, refereeNum)) {
      onClose();
    }
  });
  const label = textsOf('newReferral')('remindFriend');
  return <Action color={COLORS.purple18} label={label} onPress={press} />;
}

/**
 * The empty default gives the button a valid accessibility label when a task comes without
 * `btnLabel`. The background expects gradient colours, so the same colour is passed twice to get a
 * plain fill.
 */
function Action({ color, label = '', onPress }: ActionButtonProps) {
  return (
    <RippleSurface accessibilityLabel={label} onPress={onPress} style={styles.button}>
      <ButtonBackground buttonStyle={styles.button} colors={[color, color]} />
      <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
        {label}
      </VXText>
    </RippleSurface>
  );
}

interface ActionButtonProps {
  color: string;
  /**
   * Optional, since `PlayNow` passes on the text of the task as it is.
   */
  label?: string;
  onPress: () => void;
}

/**
 * `dots` has the same background as `card`, so the animation seems to sit in a gap cut out of the
 * icon's lower edge. `overflow: 'hidden'` on `button` clips the background to the rounded corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: normalize(12), paddingHorizontal: normalize(13) },
  track: { alignItems: 'center', width: normalize(32) },
  connector: { flex: 1, width: 1, minHeight: normalize(12) },
  icon: { width: normalize(32), height: normalize(32) },
  texts: { flex: 1, justifyContent: 'center' },
  locked: { opacity: 0.8 },
  line: { lineHeight: normalize(22) },
  struck: { textDecorationLine: 'line-through' },
  logo: { width: normalize(14), height: normalize(14), transform: [{ translateY: normalize(2) }] },
  card: {
    gap: normalize(12),
    padding: normalize(12),
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    borderRadius: normalize(10),
    backgroundColor: '#1E0F30',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: normalize(12) },
  dots: {
    position: 'absolute',
    bottom: -normalize(3),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(20),
    height: normalize(10),
    borderRadius: normalize(5),
    backgroundColor: '#1E0F30',
  },
  animation: { width: normalize(18), height: normalize(12) },
  message: { flex: 2 },
  button: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: normalize(38),
    paddingHorizontal: normalize(8),
    borderRadius: normalize(6),
    overflow: 'hidden',
  },
});
