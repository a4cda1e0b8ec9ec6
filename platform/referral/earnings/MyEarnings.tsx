/*
 * Loads the player's earnings whenever the page gets focus and shows a retry, a loader, an
 * identity check or the sections. `useLoadedData` owns the record, and `MyEarnings` passes it to
 * `Sections`, which picks the cards. The only other state is whether the sheet with the sharing
 * methods is open.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { getPlatformState } from '@platform/core/store';
import { useLoadedData } from '@platform/core/useLoadedData';
import { VerifyDuplicateUser } from '@platform/kyc/VerifyDuplicateUser';
import { sendCTEvent } from '@platform/services/analytics/events';
import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonFlatList } from '../CommonFlatList';
import { useReferralConfig } from '../config';
import { ReferralEventsCT } from '../events';
import { LoaderComponent } from '../LoaderComponent';
import { Retry } from '../Retry';
import { getMyEarnings, type ReferralEarnings, replyDataOf } from '../referralApi';
import { useSheetState } from '../useSheetState';
import { CompletedActivty, FriendsActivity, MyActivity } from './activities';
import { EarningsZeroState } from './EarningsZeroState';
import { FiveWaysToShareModal } from './FiveWaysToShareModal';
import { HowToEarnCard } from './HowToEarnCard';

/** Page with the progress and the rewards of all referrals. */
export function MyEarnings() {
  // Loading on mount is off because the focus effect below already makes the first request.
  const { record, hasFailed, refreshing, refresh, retry, reload } = useLoadedData(
    () => replyDataOf(getMyEarnings()),
    { loadsOnMount: false, reloadAfter: ['connection'] },
  );
  // `reload` must keep its identity between renders, or the effect would run again after each of
  // them.
  useFocusEffect(reload);
  const [showsWays, setShowsWays] = useSheetState(false);
  // Runs once per mount, unlike the reload on each focus.
  useEffect(() => {
    const { userId } = getPlatformState().authStore;
    sendCTEvent(ReferralEventsCT.MY_EARNINGS_TAB_CLICK, { userId });
  }, []);

  if (hasFailed) {
    return <Retry onPress={retry} />;
  }
  if (!record) {
    return <LoaderComponent />;
  }
  // Both flags are needed: a blocked player without `showKyc` still sees the sections.
  if (record.blocked && record.showKyc) {
    return (
      <VerifyDuplicateUser
        bText={textsOf('profileNew')('verifyKyc')}
        message={textsOf('duplicateUser')('myEarning')}
      />
    );
  }
  return (
    <>
      <CommonFlatList
        footer={<Sections earnings={record} showWays={() => setShowsWays(true)} />}
        onRefresh={refresh}
        refreshing={refreshing}
      />
      {showsWays && <FiveWaysToShareModal onClose={() => setShowsWays(false)} />}
    </>
  );
}

function Sections({ earnings, showWays }: { earnings: ReferralEarnings; showWays: () => void }) {
  const { actvRefCnt, pndRwrd, myActv, frndAct, cmpltdAct } = earnings;
  const { maxWin } = useReferralConfig();
  // Used only without active referrals. An amount of 0 is kept, and `maxWin` steps in only if the
  // amount is missing. With two active referrals and `pndRwrd` 300 the card gets 300; with none
  // and an own amount of 40 it gets 40.
  const ownReward = myActv?.actv?.erndRwrd?.rmngAmnt ?? maxWin;
  // The list lengths are tested with a ternary because `&&` would leave a bare 0 outside a text,
  // which React Native rejects.
  return (
    <View style={styles.page}>
      {(Number(actvRefCnt) > 0 || myActv) && (
        <HowToEarnCard
          activeReferrals={actvRefCnt}
          onPress={showWays}
          pendingReward={Number(actvRefCnt) > 0 ? pndRwrd : ownReward}
        />
      )}
      {actvRefCnt === 0 && !myActv && <EarningsZeroState maxWinAmount={maxWin} />}
      {myActv && <MyActivity myActivity={myActv} />}
      {frndAct?.list?.length ? <FriendsActivity friendsActivity={frndAct} /> : null}
      {cmpltdAct?.list?.length ? <CompletedActivty completedActivity={cmpltdAct} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: normalize(20) } });
