/*
 * Loads the player's referral summary whenever the screen gets the focus and passes it down
 * through `ReferralContext`. `ReferralRoot` owns the loading state and chooses between the retry
 * notice, the placeholder and `Summary`. `Summary` maps the short field names of the reply to
 * those of the context and picks the layout: a single invitation page in the free app, tabs and
 * the activity sheet otherwise. Components below open that sheet by passing an activity ID to
 * `openActivityModal` from the context.
 */
import { textsOf } from '@platform/config/languages';
import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import type { ScreenProps } from '@platform/core/area';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { getPlatformState } from '@platform/core/store';
import { useLoadedData } from '@platform/core/useLoadedData';
import { isFreeApp } from '@platform/core/utils/build';
import { isItimeToShowReferralDot } from '@platform/core/utils/dates';
import { AdBanner } from '@platform/promotions/banners/AdBanner';
import { offerStyles } from '@platform/promotions/banners/offerStyles';
import { removeGenericProperties } from '@platform/services/analytics/tracking';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityModal } from './activity/ActivityModal';
import { AfterWinningTag } from './invite/AfterWinningTag';
import { ReferFriends } from './invite/ReferFriends';
import { TopInfoRow } from './invite/TopInfoRow';
import { LoaderComponent } from './LoaderComponent';
import { ReferralContext } from './ReferralContext';
import { ReferralTabs } from './ReferralTabs';
import { Retry } from './Retry';
import { getReferralData, type ReferralSummary, replyDataOf } from './referralApi';
import { useSheetState } from './useSheetState';

/** Hides the red dot, which invites the player to this screen, for some days. */
async function hideRedDot(): Promise<void> {
  // Without a configured number of days, the check gets infinity.
  const { showReferRedDot, referRedDotDaysValidity = Number.POSITIVE_INFINITY } =
    getPlatformState().splashStore;
  // The time is stored only while the check still allows the dot, so visits that fail the check
  // don't overwrite it.
  if (showReferRedDot && (await isItimeToShowReferralDot(referRedDotDaysValidity))) {
    await AsyncStorageProvider.setLastReferralDotTime(Date.now());
  }
}

/** Loads the summary of the player's referrals and shows the pages of the referral screen. */
export function ReferralRoot({ route, navigation }: ScreenProps<'InviteFriends'>) {
  // The first load comes from the focus effect below. Loading on mount as well would send the
  // request twice when the screen opens.
  const { record, hasFailed, refreshing, refresh, retry, reload } = useLoadedData(
    () => replyDataOf(getReferralData()),
    { loadsOnMount: false, reloadAfter: ['connection'] },
  );
  // Friends earn the player credits between two visits.
  useFocusEffect(reload);
  // Kept here and not in `Summary`, because a failed load replaces `Summary` with `Retry` and
  // would make a closed tag come back.
  const [isTagClosed, setTagClosed] = useState(false);
  // Runs once per mount. The cleanup drops the `source` property from analytics when the player
  // leaves the screen for good, not when it merely loses the focus.
  useEffect(() => {
    void hideRedDot();
    return () => removeGenericProperties(['source']);
  }, []);

  // The failure is checked first, so `Retry` shows even if there is a record from an earlier load.
  function content() {
    if (hasFailed) {
      return <Retry onPress={retry} />;
    }
    return record ? (
      <Summary
        closeTag={() => setTagClosed(true)}
        onRefresh={refresh}
        refreshing={refreshing}
        showTag={!isTagClosed}
        summary={record}
      />
    ) : (
      <LoaderComponent />
    );
  }

  // The header is drawn outside `content`, so the player can go back while data is loading or has
  // failed to load. Only an explicit `headerShown: false` hides it; missing parameters keep it.
  return (
    <View style={styles.screen}>
      {route.params?.headerShown !== false && (
        <DefaultHeader
          goBack={() => navigation.goBack()}
          pageNameCt={textsOf('headerTitle')('referral')}
        />
      )}
      {content()}
    </View>
  );
}

const showsAd = () =>
  getConfig<{ showReferralAd: boolean }>(remoteConfigConstants.APP_UPGRADE_CONFIG).showReferralAd;

interface SummaryProps {
  summary: ReferralSummary;
  refreshing: boolean;
  onRefresh: () => void;
  showTag: boolean;
  closeTag: () => void;
}

function Summary({ summary, refreshing, onRefresh, showTag, closeTag }: SummaryProps) {
  const { blocked, showKyc, lastRwrd } = summary;
  // The ID doubles as the open state of the sheet: `undefined` means closed.
  const [activityId, openActivityModal] = useSheetState<string | undefined>(undefined);
  // Keeps the same object between renders, since a new one would make every consumer of the
  // context render again. The empty list is created in here for the same reason: it changes only
  // along with the other values.
  const value = useMemo(
    () => ({
      totalReferral: summary.totRef,
      totalEarnings: summary.totErn,
      referralCode: summary.code,
      recentlyJoined: summary.rcntJnd ?? [],
      blocked: summary.blocked,
      showKyc: summary.showKyc,
      refreshing,
      onRefresh,
      openActivityModal,
    }),
    [summary, refreshing, onRefresh, openActivityModal],
  );
  return (
    <ReferralContext value={value}>
      {!(blocked || showKyc) && <TopInfoRow />}
      {isFreeApp() && showsAd() && (
        <AdBanner
          containerStyle={offerStyles.ad}
          imageStyle={offerStyles.adPicture}
          imageUrl={CdnImages.referralScreenAd}
          source="Referral"
        />
      )}
      {isFreeApp() ? (
        <ReferFriends />
      ) : (
        <>
          {lastRwrd && showTag && (
            <AfterWinningTag lastReward={lastRwrd} onCloseReward={closeTag} />
          )}
          <ReferralTabs />
          {activityId !== undefined && (
            <ActivityModal activityId={activityId} onClose={() => openActivityModal(undefined)} />
          )}
        </>
      )}
    </ReferralContext>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.bodyColor },
});
