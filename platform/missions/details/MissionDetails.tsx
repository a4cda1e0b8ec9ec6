/*
 * Shows one mission with its progress, button, expiry and terms. The route parameters supply the
 * first data, so the screen has something to show at once; the list of active missions then
 * replaces them whenever it contains the same id. If a mission that was found there is missing
 * from a later list, the screen goes back as soon as it has the focus. The button's claim callback
 * and the close button lead back as well.
 */
import { useBack } from '@device/screen/useBack';
import type { ScreenProps } from '@platform/core/area';
import { MissionRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { getMissionsAppType } from '@platform/core/utils/build';
import { COLORS } from '@platform/ui/colors';
import { RippleSurface } from '@platform/ui/touchables';
import { useFocusEffect } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { useSelector } from 'react-redux';
import { ExpiryDateInfo } from '../cards/ExpiryDateInfo';
import { CallToAction } from '../cards/MissionCard';
import { MissionProgress } from '../cards/MissionProgress';
import { trackMission } from '../events';
import { getActiveMissionsList, type MissionItem } from '../missionsApi';
import { getTextKeyWithStatus, hasCallToAction, isClaimable } from '../texts';
import { useMissions } from '../useMissions';
import { MISSION_STATUS, MISSION_TYPE } from '../vocabulary';
import { DetailsHeader } from './DetailsHeader';
import { MissonTnC } from './MissonTnC';

/**
 * Supplies the required fields that the route parameters may lack. It is spread first, so the
 * fields of the route win.
 */
const EMPTY_MISSION: MissionItem = { id: '', missionId: '', mName: '', expiry: 0 };

/**
 * Keeps two cases apart: a failure gives undefined, while a success without a list gives an empty
 * one. Mixing them up would close the screen after a lost connection, because an empty list means
 * that the mission is gone.
 */
async function fetchMissions() {
  const reply = await getActiveMissionsList(getMissionsAppType());
  return reply?.status?.success ? (reply.data?.list ?? []) : undefined;
}

/**
 * Returns the latest data of a mission. `opened` counts until the first reply, and for missions that aren't in
 * the list of active ones. `hasEnded` is true if the mission has left that list since.
 */
function useCurrentMission(opened: MissionItem) {
  const { missions } = useMissions(MissionRoutes.MISSION_DETAILS, fetchMissions);
  const [latest, setLatest] = useState<MissionItem>();
  const current = missions?.find(({ id }) => id === opened.id);
  // Setting state while rendering makes React render again at once, before anything is shown. The
  // comparison ends this after one round, since `latest` is then the same object as `current`. The
  // copy is needed because a later list may lack the mission.
  if (current && current !== latest) {
    setLatest(current);
  }
  // If the route changes to another mission, `latest` still holds the previous one and must not be
  // shown for it.
  const known = latest?.id === opened.id ? latest : undefined;
  // An empty list is truthy, so it counts as an answer: with 'a' seen before and `[]` now, the
  // mission has ended. Before the first list there is no answer, and a mission that was never
  // listed leaves `known` undefined, so both stay open.
  return { mission: known ?? opened, hasEnded: Boolean(missions && known && !current) };
}

/** Shows a mission and its terms. Closes when the mission has ended. */
export default function MissionDetails({ route, navigation }: ScreenProps<'MissionDetails'>) {
  // The first two describe how the screen was opened and stay as they are. The remaining fields
  // belong to the mission and can be replaced by newer data.
  const { missionStatus = MISSION_STATUS.ACTIVE, page = '', ...fields } = route.params ?? {};
  const { mission, hasEnded } = useCurrentMission({ ...EMPTY_MISSION, ...fields });
  // `comPtg` is a percentage that is divided by 100 for the progress bar: 40 becomes 0.4. Without
  // the default, a missing value would become NaN.
  const { id, mName, cNm, cType, comPtg = 0, rtext, expired, tnc, imgScr } = mission;
  // Used if the mission has no terms of its own. An empty list counts as its own terms.
  const commonTnc = useSelector(({ splashStore }: PlatformState) => splashStore.missionsTnc);
  const { top, bottom } = useSafeAreaInsets();

  // Reports the values of the first render, once per mount. As an effect event it needs no
  // dependencies, so newer mission data doesn't send the report again.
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

  // Runs on focus, and again if `hasEnded` changes during it. A mission that ends while another
  // screen is on top therefore closes this one when the player returns. `useCallback` keeps the
  // effect from running again after each render.
  useFocusEffect(
    useCallback(() => {
      if (hasEnded) {
        navigation.goBack();
      }
    }, [hasEnded, navigation]),
  );

  // The texts combine the latest mission with the status it had when the screen was opened.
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

/**
 * `close` lies outside the scroll view and is positioned absolutely, so it stays in its corner
 * while the content moves beneath it.
 */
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
