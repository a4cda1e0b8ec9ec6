/*
 * Draws a mission card for the rakeback version of the missions screen. It takes its data from the
 * mission and leaves two decisions to shared helpers: whether the reward can be claimed, which
 * colours the progress text, and whether there is a button. Expiry line, button and progress bar
 * are the same components that other mission cards use, so changes to them show up here too.
 */
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { platformImages } from '@platform/ui/images';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';
import { ExpiryDateInfo } from '../cards/ExpiryDateInfo';
import { CallToAction, type MissionCardProps } from '../cards/MissionCard';
import { ProgressBar } from '../cards/MissionProgress';
import { hasCallToAction, isClaimable } from '../texts';
import { MISSION_TYPE } from '../vocabulary';

/**
 * Picked from the props of `MissionCard`, so that `MissionsList` can swap the two cards and a
 * changed type there is noticed here.
 */
type Props = Pick<MissionCardProps, 'mission' | 'missionStatus' | 'onMissionDetailsPress' | 'page'>;

/** Card of a mission that pays back a part of the player's fees ("rakeback"). */
export function RakebackMissionCard({
  mission,
  missionStatus,
  onMissionDetailsPress,
  page,
}: Props) {
  // A missing `comPtg` counts as 0. It is a percentage and is divided by 100 for the bar, so 30
  // fills 0.3 of it.
  const { imgScr, mName, desc, cType, comPtg = 0, rtext } = mission;
  // The pattern comes first in the card so that the content is painted over it.
  return (
    <Pressable onPress={onMissionDetailsPress}>
      <LinearGradient colors={COLORS.missionGradient} style={styles.card}>
        <Image source={platformImages.dotPattern} style={styles.pattern} />
        <View style={styles.row}>
          <Image source={{ uri: imgScr }} style={styles.picture} />
          <View style={styles.texts}>
            <TextWithLogo text={mName} textColor={COLORS.grey17} type={fontType.BC_12} />
            <TextWithLogo text={desc} type={fontType.BC_18} />
          </View>
          <Image source={platformImages.arrow_right_white} style={styles.arrow} />
        </View>
        {cType === MISSION_TYPE.WITH_PROGRESS && (
          <RakebackProgress
            isCompleted={isClaimable(mission)}
            prgsText={rtext}
            progress={comPtg / 100}
          />
        )}
        <View style={styles.row}>
          <View style={styles.texts}>
            <ExpiryDateInfo mission={mission} missionStatus={missionStatus} smaller />
          </View>
          {hasCallToAction(mission) && <CallToAction isRakeback mission={mission} page={page} />}
        </View>
      </LinearGradient>
    </Pressable>
  );
}

interface RakebackProgressProps {
  /**
   * Fraction from 0 to 1, already divided by the caller.
   */
  progress: number;
  prgsText?: string;
  isCompleted: boolean;
}

function RakebackProgress({ progress, prgsText, isCompleted }: RakebackProgressProps) {
  // The ternary turns an empty text into null. With `&&`, the empty string itself would become a
  // child of the View, where React Native expects no bare text.
  return (
    <View style={styles.progress}>
      {prgsText ? (
        <VXText color={isCompleted ? COLORS.green35 : COLORS.white14} type={fontType.BC_12}>
          {prgsText}
        </VXText>
      ) : null}
      <ProgressBar height={3} progress={progress} />
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the pattern, which sits in the top right corner, to the card's
 * rounded edge. `texts` takes the free width in both rows and so pushes the arrow and the button
 * to the right.
 */
const styles = StyleSheet.create({
  card: {
    gap: normalize(12),
    padding: normalize(16),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(12),
    overflow: 'hidden',
  },
  pattern: { position: 'absolute', top: 0, right: 0, width: normalize(80), height: normalize(60) },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(12) },
  picture: { width: normalize(40), height: normalize(40) },
  texts: { flex: 1, gap: normalize(2) },
  arrow: { width: normalize(18), height: normalize(18) },
  progress: { gap: normalize(5) },
});
