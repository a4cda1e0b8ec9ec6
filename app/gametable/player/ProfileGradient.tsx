import { profileGradient } from '@app/assets/images';
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { gameTableProfileViewType, type QuadrantNumber } from './quadrantLayout';

interface Props {
  userHome: QuadrantNumber;
  playerId: number;
}

/** A light in the corner of the board ("yard") of the player whose turn it is. */
export function ProfileGradient({ userHome, playerId }: Props) {
  const isLit = useAppSelector(
    ({ gameTable: { turnInfo, stopGameAnimationAndSound } }) =>
      turnInfo.playerId === playerId && !stopGameAnimationAndSound,
  );
  if (!isLit) {
    return null;
  }
  const { profileGradientContainer, profileGradientStyle } = gameTableProfileViewType[userHome];
  return (
    <View style={styles.well}>
      <View style={[profileGradientContainer, profileGradientStyle]}>
        <Image source={profileGradient} style={styles.light} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Cuts the light off at the inner part of the yard.
  well: {
    position: 'absolute',
    inset: normalize(9),
    borderRadius: normalize(6),
    overflow: 'hidden',
  },
  light: { width: normalize(130), height: normalize(130), opacity: 0.3 },
});
