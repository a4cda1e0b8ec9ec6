import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';
import { MissionCta } from '../claim/MissionCta';
import type { MissionItem } from '../missionsApi';
import { getMissionDetailsTextColor, hasCallToAction, isClaimable } from '../texts';
import { MISSION_TYPE, type MissionStatus } from '../vocabulary';
import { ExpiryDateInfo } from './ExpiryDateInfo';
import { MissionProgress } from './MissionProgress';
import { SuccessTick } from './SuccessTick';

export interface MissionCardProps {
  mission: MissionItem;
  title?: string;
  subTitle?: string;
  onMissionDetailsPress: () => void;
  missionStatus: MissionStatus;
  /** Name of the screen that shows the card. */
  page: string;
  /**
   * True in a carousel. The card is then as high as the other cards, and shows the expiry date only
   * if it has no progress bar.
   */
  isCarrousel?: boolean;
}

/** Shows a mission with its progress and its button. A press on the card opens the details. */
export function MissionCard({
  mission,
  title,
  subTitle,
  onMissionDetailsPress,
  missionStatus,
  page,
  isCarrousel,
}: MissionCardProps) {
  const { cNm, cType, comPtg = 0, rtext, expired, imgScr } = mission;
  const colors = getMissionDetailsTextColor(missionStatus, expired);
  const hasProgress = cType === MISSION_TYPE.WITH_PROGRESS;
  const expiryInfo = <ExpiryDateInfo mission={mission} missionStatus={missionStatus} smaller />;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onMissionDetailsPress}
      style={isCarrousel && styles.filling}
    >
      <LinearGradient
        colors={COLORS.missionGradient}
        style={[styles.card, isCarrousel && styles.filling]}
      >
        <VXText color={COLORS.purple22} type={fontType.BC_10}>
          {cNm}
        </VXText>
        <View style={styles.texts}>
          <TextWithLogo
            logoStyle={styles.logo}
            text={title}
            textColor={colors.title}
            textStyle={styles.title}
            type={fontType.BC_22}
            weight={FONTS.semiBold}
          />
          <TextWithLogo text={subTitle} textColor={colors.subTitle} type={fontType.BC_14} />
        </View>
        {hasProgress && <MissionProgress progress={comPtg / 100} prgsText2={rtext} />}
        {isCarrousel && !hasProgress && expiryInfo}
        {isCarrousel && <View style={styles.spare} />}
        {hasCallToAction(mission) && <CallToAction mission={mission} page={page} smaller />}
        {!isCarrousel && expiryInfo}
        <View style={styles.picture}>
          {isClaimable(mission) ? (
            <SuccessTick size={PICTURE} />
          ) : (
            <Image source={{ uri: imgScr }} style={styles.sign} />
          )}
        </View>
      </LinearGradient>
    </Pressable>
  );
}

interface CallToActionProps {
  mission: MissionItem;
  page: string;
  smaller?: boolean;
  isRakeback?: boolean;
  fromDetailsPage?: boolean;
  onClaim?: () => void;
}

/** Button that claims the mission's reward, or opens the screen where the task can be done. */
export function CallToAction({ mission, ...rest }: CallToActionProps) {
  const { id, missionId, btnTxt = '', redirect, params, dl, mName, cNm } = mission;
  const claimText = textsOf('missions')(rest.isRakeback ? 'toClaim' : 'claimReward');
  return (
    <MissionCta
      {...{ id, missionId, redirect, mName, cNm }}
      {...rest}
      deeplink={dl}
      isClaimButton={isClaimable(mission)}
      redirectParams={params}
      text={isClaimable(mission) ? claimText : btnTxt}
    />
  );
}

const PICTURE = normalize(56);
const GAP = normalize(12);

const styles = StyleSheet.create({
  card: {
    gap: GAP,
    padding: normalize(16),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(12),
  },
  // Makes all cards of a carousel equally high.
  filling: { flexGrow: 1 },
  texts: { gap: normalize(4), marginTop: -normalize(10), paddingRight: PICTURE + normalize(8) },
  title: { lineHeight: normalize(28) },
  logo: { width: normalize(21), height: normalize(21), transform: [{ translateY: normalize(3) }] },
  // Fills the free space of a low card, so that the button is at the bottom.
  spare: { flexGrow: 1, marginTop: -GAP },
  picture: { position: 'absolute', top: normalize(14), right: normalize(14) },
  sign: { width: PICTURE, height: PICTURE },
});
