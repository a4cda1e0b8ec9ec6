import { lobbyImages } from '@app/assets/images';
import { isHomeUser } from '@app/store/homeUser';
import { Image } from '@app/ui/Image';
import { normalize } from '@platform/core/screen';
import { type ImageSourcePropType, StyleSheet } from 'react-native';
import Svg, { Image as Picture } from 'react-native-svg';
import { getRandomProfile } from '../leagues';

const SIZE = normalize(24);

/** Small profile image in a row of the leaderboard. */
export function RankProfileImage({ userId }: { userId: number }) {
  const source = getRandomProfile(userId);
  return isHomeUser(userId) ? (
    <Image
      source={source}
      fallback={lobbyImages.fallbackProfileImage}
      width={SIZE}
      height={SIZE}
      borderRadius={SIZE / 2}
    />
  ) : (
    // In browsers, `Image` renders three times when its source changes: too slow while scrolling.
    <Svg width={SIZE} height={SIZE} style={[styles.round]}>
      <Picture href={source as ImageSourcePropType} width={SIZE} height={SIZE} />
    </Svg>
  );
}

const styles = StyleSheet.create({ round: { borderRadius: SIZE / 2 } });
