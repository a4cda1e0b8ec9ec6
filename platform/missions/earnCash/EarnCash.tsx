/*
 * Joins the player's first missions and the offers on one scrolling page. The missions come from
 * `useMissions` and go down to the carousel, together with `reload` for its retry button. The
 * banner configuration is requested through the store, each time the screen gets the focus and
 * when the player pulls to refresh.
 */
import { RefreshControl } from '@device/views/RefreshControl';
import { textsOf } from '@platform/config/languages';
import { getBannerConfigJSON } from '@platform/core/actions/splash';
import type { ScreenProps } from '@platform/core/area';
import { EarnCashRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getActiveMissionsList } from '../missionsApi';
import { useMissions } from '../useMissions';
import { MissionCarrousel } from './MissionCarrousel';
import { Offers } from './Offers';

const MAX_CARDS = 5;

/**
 * Cuts the list to the first five: of 8 missions 5 remain, of 3 all. A failure gives undefined, so
 * that it can't be confused with a player who has no missions.
 */
async function fetchFirstMissions() {
  const reply = await getActiveMissionsList();
  return reply?.status?.success ? (reply.data?.list ?? []).slice(0, MAX_CARDS) : undefined;
}

/** Returns undefined for other values, because a deep link can pass texts as route parameters. */
const functionOrUndefined = (value: unknown) =>
  typeof value === 'function' ? (value as () => void) : undefined;

/** Screen with the player's first missions and the current offers. */
export default function EarnCash({ route, navigation }: ScreenProps<'EarnCash'>) {
  // The header is hidden only by an explicit `false`; without parameters it is shown.
  const { headerShown, onPressPlayGame, onLanding } = route.params ?? {};
  const [refreshing, setRefreshing] = useState(false);
  useFocusEffect(useCallback(() => functionOrUndefined(onLanding)?.(), [onLanding]));
  // An effect may return nothing but a cleanup function, so `void` drops the result of the
  // dispatch.
  useFocusEffect(useCallback(() => void dispatchAction(getBannerConfigJSON()), []));
  const { missions, reload } = useMissions(EarnCashRoutes.EARN_CASH, fetchFirstMissions);

  function refresh(): void {
    // Both requests start together, but the indicator waits for the callback of the banner
    // configuration alone. The missions appear whenever their own reply arrives.
    setRefreshing(true);
    reload();
    dispatchAction(getBannerConfigJSON(() => setRefreshing(false)));
  }

  return (
    <View style={styles.screen}>
      {headerShown !== false && (
        <DefaultHeader
          goBack={() => navigation.goBack()}
          pageNameCt={textsOf('headerTitle')('earnCash')}
        />
      )}
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl onRefresh={refresh} refreshing={refreshing} />}
        showsVerticalScrollIndicator={false}
      >
        <MissionCarrousel
          missions={missions}
          onPressPlayGame={functionOrUndefined(onPressPlayGame)}
          onRetry={reload}
        />
        <Offers />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.bodyColor },
  content: { paddingTop: normalize(8), paddingBottom: normalize(16) },
});
