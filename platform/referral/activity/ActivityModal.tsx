/*
 * Opens a bottom sheet for one activity, loads its details and shows them as a status line, a card
 * about the friend and a timeline of tasks. `ActivityModal` handles loading and failure, while
 * `Activity` only renders a loaded record. The same `onClose` serves the sheet itself, the Ok
 * button and the actions inside the timeline. The parent must stop rendering the component when it
 * is called, because there is no open or closed state in here.
 */
import { PALETTE } from '@device/views/palette';
import { RefreshControl } from '@device/views/RefreshControl';
import { normalize, SCREEN_HEIGHT } from '@platform/core/screen';
import { useLoadedData } from '@platform/core/useLoadedData';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { COLORS } from '@platform/ui/colors';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LoaderComponent } from '../LoaderComponent';
import { Retry } from '../Retry';
import { getActivityDetail, type ReferralActivity, replyDataOf } from '../referralApi';
import { getTopHeaderText } from './statusLine';
import { TimeLineComponent } from './TimeLineComponent';
import { UserInfoCard } from './UserInfoCard';

interface Props {
  /**
   * ID of the activity whose details are requested.
   */
  activityId: string;
  onClose: () => void;
}

/** Shows the progress of an invited friend, task by task. */
export function ActivityModal({ activityId, onClose }: Props) {
  // The request uses the ID from the props. `ReferralRoot` clears the ID on closing, so the next
  // opening mounts a new sheet that doesn't start with the previous friend's record.
  const { record, hasFailed, retry, refresh, refreshing } = useLoadedData(() =>
    replyDataOf(getActivityDetail(activityId)),
  );
  // A failure takes precedence over a record, as on the referral screen. All three results are
  // drawn inside the sheet, so the player can dismiss it in each state.
  function content() {
    if (hasFailed) {
      return <Retry onPress={retry} />;
    }
    return record ? (
      <Activity activity={record} onClose={onClose} onRefresh={refresh} refreshing={refreshing} />
    ) : (
      <LoaderComponent />
    );
  }
  return (
    <BottomSheet closable onDismiss={onClose} style={styles.sheet}>
      <View style={styles.content}>{content()}</View>
    </BottomSheet>
  );
}

interface ActivityProps {
  activity: ReferralActivity;
  onClose: () => void;
  /**
   * Loads the details again when the timeline is pulled down.
   */
  onRefresh: () => void;
  refreshing: boolean;
}

function Activity({ activity: activityData, onClose, onRefresh, refreshing }: ActivityProps) {
  // `activity` inside the record describes the two players, hence the new name for the record
  // itself. A reply without tasks gives an empty timeline that still has the Ok button.
  const { activity, self, tasks = [], erndRwrd, sts } = activityData;
  // The status and the earned reward together decide the text, the red or green background and
  // whether the card shows the reward.
  const line = getTopHeaderText(sts, erndRwrd);
  // The status line and the card stand outside the scroll view, so they stay in place while the
  // tasks move. Each task gets the whole list as well, because its connecting line depends on the
  // task after it. From the record, `cId` is passed on as the invited friend and `pId` as the
  // player who invited.
  return (
    <>
      <View style={[styles.status, line.isBad && styles.bad]}>
        <TextWithLogo
          logoStyle={styles.logo}
          text={line.text}
          textStyle={styles.centred}
          type={fontType.BC_14}
          weight={FONTS.semiBold}
        />
      </View>
      <UserInfoCard
        activeReferral={activity}
        earnReward={erndRwrd}
        self={self}
        showReward={line.showsEarned}
      />
      <ScrollView
        contentContainerStyle={styles.timeline}
        refreshControl={<RefreshControl onRefresh={onRefresh} refreshing={refreshing} />}
        style={styles.scroll}
      >
        {tasks.map((item, index) => (
          <TimeLineComponent
            data={tasks}
            index={index}
            isSelf={self}
            item={item}
            // biome-ignore lint/suspicious/noArrayIndexKey: tasks keep their places.
            key={index}
            onClose={onClose}
            refereeId={activity.cId}
            refereeNum={activity.display}
            referrerId={activity.pId}
          />
        ))}
        <RippleSurface accessibilityLabel="Ok" onPress={onClose} style={styles.ok}>
          <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
            Ok
          </VXText>
        </RippleSurface>
      </ScrollView>
    </>
  );
}

/**
 * The content takes between half and 80 % of the screen height: on a screen 800 high, that is 400
 * to 640. `flexShrink` on the scroll view makes a long timeline scroll within that limit instead
 * of pushing its end out of the sheet.
 */
const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    backgroundColor: PALETTE.sheet,
    overflow: 'hidden',
  },
  content: { minHeight: SCREEN_HEIGHT / 2, maxHeight: SCREEN_HEIGHT * 0.8 },
  status: {
    paddingVertical: normalize(8),
    paddingHorizontal: normalize(16),
    backgroundColor: COLORS.green1,
  },
  bad: { backgroundColor: COLORS.red1 },
  centred: { textAlign: 'center', lineHeight: normalize(22) },
  logo: { width: normalize(10), height: normalize(10) },
  scroll: { flexShrink: 1 },
  timeline: { paddingHorizontal: normalize(16), paddingBottom: normalize(20) },
  ok: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: normalize(44),
    marginTop: normalize(16),
    borderRadius: normalize(6),
    backgroundColor: PALETTE.line,
  },
});
