import { normalize } from '@platform/core/screen';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { Image, StyleSheet, View } from 'react-native';
import { getExpiryDateSplitText } from '../texts';

interface Props {
  isPastTask?: boolean;
  isCompleted?: boolean;
  expiry: number;
  expired?: boolean;
  smaller?: boolean;
  /** Takes the place of the expiry once the mission is completed. */
  claimedOn?: string;
}

export function ExpiryDateInfo({
  isPastTask,
  isCompleted,
  expiry,
  expired,
  smaller,
  claimedOn,
}: Props) {
  const type = smaller ? fontType.BC_12 : fontType.BC_16;
  const size = normalize(smaller ? 14 : 18);
  const [word, date] = getExpiryDateSplitText(isPastTask, expired, expiry);
  return (
    <View style={styles.row}>
      <Image
        source={{ uri: CdnImages.expiryClock }}
        style={{ width: size, height: size }}
        tintColor={isCompleted ? COLORS.white : undefined}
      />
      {isCompleted ? (
        <VXText type={type}>{claimedOn}</VXText>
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
