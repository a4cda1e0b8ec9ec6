import { useBack } from '@device/screen/useBack';
import type { ScreenProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { COLORS } from '@platform/ui/colors';
import { RippleSurface } from '@platform/ui/touchables';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { useSelector } from 'react-redux';
import { ExpiryDateInfo } from '../cards/ExpiryDateInfo';
import { CallToAction } from '../cards/MissionCard';
import { MissionProgress } from '../cards/MissionProgress';
import { trackMission } from '../events';
import type { MissionItem } from '../missionsApi';
import { getTextKeyWithStatus, hasCallToAction, isClaimable } from '../texts';
import { MISSION_STATUS, MISSION_TYPE } from '../vocabulary';
import { DetailsHeader } from './DetailsHeader';
import { MissonTnC } from './MissonTnC';

const EMPTY_MISSION: MissionItem = { id: '', missionId: '', mName: '', expiry: 0 };

/** Shows a mission and its terms. The data comes from the route parameters and isn't updated. */
export default function MissionDetails({ route, navigation }: ScreenProps<'MissionDetails'>) {
  const { missionStatus = MISSION_STATUS.ACTIVE, page = '', ...fields } = route.params ?? {};
  const mission = { ...EMPTY_MISSION, ...fields };
  const { id, mName, cNm, cType, comPtg = 0, rtext, expired, tnc, imgScr } = mission;
  const commonTnc = useSelector(({ splashStore }: PlatformState) => splashStore.missionsTnc);
  const { top, bottom } = useSafeAreaInsets();

  const trackPageLoad = useEffectEvent(() => {
    const details = { missionName: mName, id, missionType: cNm, parentScreen: page };
    trackMission('MPF_MISSION_CARD_DETAILS_PAGE_LOAD', details);
  });
  useEffect(trackPageLoad, []);
  useBack(() => navigation.goBack());
  /** Doesn't close another screen that the player has opened in the meantime. */
  function closeAfterClaim(): void {
    if (navigation.isFocused()) {
      navigation.goBack();
    }
  }

  const { title, subTitle } = getTextKeyWithStatus(mission, missionStatus);
  return (
    <LinearGradient colors={COLORS.missionBg} style={styles.screen}>
      <ScrollView
        contentContainerStyle={[
          styles.content,
          { paddingTop: top + normalize(24), paddingBottom: bottom + normalize(24) },
        ]}
      >
        <DetailsHeader
          claimableMission={isClaimable(mission)}
          desc={subTitle}
          expired={expired}
          image={imgScr}
          missionStatus={missionStatus}
          title={title}
          typeTitle={cNm}
        />
        {cType === MISSION_TYPE.WITH_PROGRESS && (
          <MissionProgress progress={comPtg / 100} prgsText2={rtext} />
        )}
        {hasCallToAction(mission) && (
          <CallToAction fromDetailsPage mission={mission} onClaim={closeAfterClaim} page={page} />
        )}
        <ExpiryDateInfo mission={mission} missionStatus={missionStatus} />
        <MissonTnC tnc={tnc ?? commonTnc} />
      </ScrollView>
      <View style={[styles.close, { top: top + normalize(28) }]}>
        <RippleSurface
          accessibilityLabel="Close mission"
          hitSlop={8}
          onPress={() => navigation.goBack()}
          style={styles.disc}
        >
          <Svg height={normalize(16)} viewBox="0 0 24 24" width={normalize(16)}>
            <Path
              d="M4 4 20 20M20 4 4 20"
              stroke="#FFFFFF"
              strokeLinecap="round"
              strokeWidth={2.6}
            />
          </Svg>
        </RippleSurface>
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: normalize(20), paddingHorizontal: normalize(16) },
  close: { position: 'absolute', right: normalize(16) },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(32),
    height: normalize(32),
    borderRadius: normalize(16),
    backgroundColor: COLORS.bodyColor,
  },
});
