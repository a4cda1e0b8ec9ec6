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

/** All of the player's missions, and what they have earned him. */
export default function MissionDashboard({ route, navigation }: ScreenProps<'Missions'>) {
  const { isRakeback, isFromPokerHeader } = route.params ?? {};
  const { status, select, refresh, retry, list, isLoading, total, isBlockedUser } = useMissionLists(
    route.params,
  );
  const leave = () => {
    if (!isFromPokerHeader) {
      navigation.goBack();
    }
  };
  useBack(leave);
  return (
    <View style={styles.screen}>
      <MissionDashboardHeader isRakeback={Boolean(isRakeback)} onBack={leave} total={total} />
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
