/*
 * Builds the missions screen from a header, status tabs and one list, all fed by
 * `useMissionLists`. A pressed tab changes the status in that hook, which returns the matching
 * list. For a blocked user, a prompt to verify replaces tabs and list, while the header stays.
 */
import { useBack } from '@device/screen/useBack';
import { textsOf } from '@platform/config/languages';
import type { ScreenProps } from '@platform/core/area';
import { VerifyDuplicateUser } from '@platform/kyc/VerifyDuplicateUser';
import { COLORS } from '@platform/ui/colors';
import { StyleSheet, View } from 'react-native';
import { MissionDashboardHeader } from './MissionDashboardHeader';
import { MissionsList } from './MissionsList';
import { StatusTabs } from './StatusTabs';
import { useMissionLists } from './useMissionLists';

/** Screen with the player's active, completed and expired missions and their total reward. */
export default function MissionDashboard({ route, navigation }: ScreenProps<'Missions'>) {
  // The screen can be opened without parameters, hence the empty fallback.
  const { isRakeback, isFromPokerHeader } = route.params ?? {};
  const { status, select, refresh, retry, list, isLoading, total, isBlockedUser } = useMissionLists(
    route.params,
  );
  // Shared by the header's arrow and `useBack`, so both follow the same rule: after opening from
  // the poker header, neither leaves the screen through here.
  const goBackIfAllowed = () => {
    if (!isFromPokerHeader) {
      navigation.goBack();
    }
  };
  useBack(goBackIfAllowed);
  // The status is the key of `MissionsList`, so a change of tab mounts a new list, which doesn't
  // keep the scroll position of the previous one.
  return (
    <View style={styles.screen}>
      <MissionDashboardHeader
        isRakeback={Boolean(isRakeback)}
        onBack={goBackIfAllowed}
        total={total}
      />
      {isBlockedUser ? (
        <VerifyDuplicateUser
          bText={textsOf('profileNew')('verifyKyc')}
          message={textsOf('duplicateUser')('missions')}
        />
      ) : (
        <>
          <StatusTabs onPress={select} selectedTab={status} />
          <MissionsList
            isLoading={isLoading}
            isRakeback={Boolean(isRakeback)}
            key={status}
            list={list}
            missionStatus={status}
            onRefresh={refresh}
            onRetry={retry}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.bodyColor } });
