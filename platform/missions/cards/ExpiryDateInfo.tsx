/*
 * Renders a clock icon with one line of text about the end of a mission. The status that the
 * parent passes in, not the mission itself, decides between the two forms: a completed mission
 * shows its own text, and any other shows a grey word followed by a highlighted date.
 */
import { normalize } from '@platform/core/screen';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import type { MissionItem } from '../missionsApi';
import { getExpiryDateSplitText } from '../texts';
import { MISSION_STATUS, type MissionStatus } from '../vocabulary';

interface Props {
  mission: MissionItem;
  missionStatus: MissionStatus;
  smaller?: boolean;
}

/** Shows when a mission expires or, for a completed one, a text such as "Claimed on 3rd Mar". */
export function ExpiryDateInfo({ mission, missionStatus, smaller }: Props) {
  const { txt, expired, expiry } = mission;
  const isCompleted = missionStatus === MISSION_STATUS.COMPLETED;
  const isPastTask = missionStatus === MISSION_STATUS.EXPIRED;
  const type = smaller ? fontType.BC_12 : fontType.BC_16;
  const size = normalize(smaller ? 14 : 18);
  // Computed for completed missions too, though it is shown only for the others. The markup puts
  // no space between the two parts, so any gap must come from the strings themselves.
  const [word, date] = getExpiryDateSplitText(isPastTask, expired, expiry);
  return (
    <View style={styles.row}>
      <Image
        source={{ uri: CdnImages.expiryClock }}
        style={{ width: size, height: size }}
        tintColor={isCompleted ? COLORS.white : undefined}
      />
      {isCompleted ? (
        <VXText type={type}>{txt}</VXText>
      ) : (
        <VXText color={COLORS.grey17} type={type}>
          {word}
          <VXText color={COLORS.wildWatermelon} type={type}>
            {date}
          </VXText>
        </VXText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(6) },
});
