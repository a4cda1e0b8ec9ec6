/*
 * Top part of the mission details: a picture, the mission's type, its title and its description,
 * one below the other. It has no state and makes no requests; the parent passes finished texts,
 * and the colours of the title and description follow from the status and `expired`.
 */
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { SuccessTick } from '../cards/SuccessTick';
import { getMissionDetailsTextColor } from '../texts';
import type { MissionStatus } from '../vocabulary';

interface Props {
  image?: string;
  typeTitle?: string;
  title?: string;
  desc?: string;
  /**
   * Replaces the picture with a tick of the same size. `image` isn't used in that case.
   */
  claimableMission: boolean;
  missionStatus: MissionStatus;
  expired?: boolean;
}

export function DetailsHeader(props: Props) {
  const { image, typeTitle, title, desc, claimableMission, missionStatus, expired } = props;
  // Worked out on each render, so the colours change as soon as the parent passes a newer
  // `expired`.
  const colors = getMissionDetailsTextColor(missionStatus, expired);
  return (
    <View>
      {claimableMission ? (
        <SuccessTick size={PICTURE} />
      ) : (
        <Image source={{ uri: image }} style={styles.picture} />
      )}
      <VXText color={COLORS.lightWisteria} style={styles.type} type={fontType.BC_12}>
        {typeTitle}
      </VXText>
      <TextWithLogo
        logoStyle={styles.logo}
        text={title}
        textColor={colors.title}
        textStyle={styles.title}
        type={fontType.BC_32}
        weight={FONTS.semiBold}
      />
      <TextWithLogo
        text={desc}
        textColor={colors.subTitle}
        textStyle={styles.desc}
        type={fontType.BC_18}
      />
    </View>
  );
}

/**
 * Shared by the picture and the tick, so that both ask for the same space. It is read during
 * rendering, when the whole module has been loaded, so it may stand below the component.
 */
const PICTURE = normalize(40);

const styles = StyleSheet.create({
  picture: { width: PICTURE, height: PICTURE },
  type: { marginTop: normalize(14) },
  title: { marginTop: normalize(4), lineHeight: normalize(42) },
  logo: { width: normalize(32), height: normalize(32), transform: [{ translateY: normalize(5) }] },
  desc: { marginTop: normalize(6), lineHeight: normalize(27) },
});
