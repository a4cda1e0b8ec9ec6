/*
 * Shows the profile screen from two independent loads: the profile, which lands in the store, and
 * the game summary, which stays in this component. Both start when the screen gets the focus. Each
 * section shows a placeholder until its data is there, and a failure of either load can add one
 * shared retry below them. `Performances` then turns the summary into cards.
 */
import { languagesJson, textsOf } from '@platform/config/languages';
import { fetchProfileDataAction } from '@platform/core/actions/profile';
import { getShareImage } from '@platform/core/actions/splash';
import type { ScreenProps } from '@platform/core/area';
import { dataOf } from '@platform/core/reply';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { dispatchAction } from '@platform/core/store';
import { useLoadedData } from '@platform/core/useLoadedData';
import { isFreeApp } from '@platform/core/utils/build';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { ApiFailed } from '@platform/ui/ListStates';
import { Shimmer } from '@platform/ui/Shimmer';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useFocusEffect } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { getTotalGameSummary } from '../profileApi';
import { GamePerformanceCard, PerformanceCard, ReferCard } from './PerformanceCards';
import {
  type GameSummary,
  parseGamePerformanceData,
  parseTotalSummaryData,
  parseUserPerformanceData,
} from './statistics';
import { UserInfo } from './UserInfo';

/** Loads the profile into the store. The result only tells whether that has succeeded. */
function fetchProfile() {
  // Nothing waits for the share image, so its outcome doesn't affect whether the profile counts as
  // loaded.
  dispatchAction(getShareImage());
  // Wraps the callback of the action in a promise, which settles only when that callback runs.
  return new Promise<unknown>((done) => {
    dispatchAction(fetchProfileDataAction((result) => done(dataOf(result))));
  });
}

/**
 * A failed call gives `undefined` instead of throwing.
 */
async function fetchSummary(): Promise<GameSummary | undefined> {
  const result = await getTotalGameSummary();
  return result.success ? result.body : undefined;
}

/** Profile screen with the player's personal data and statistics. */
export default function MyProfile({ navigation, route }: ScreenProps<'MyProfile'>) {
  // Selecting a boolean instead of the whole profile avoids a new render of this screen for each
  // change in the store.
  const isKnown = useSelector(({ profileStore }: PlatformState) => Boolean(profileStore.id));
  // Loading on mount is off because the focus effect below also runs on the first focus; with
  // both, the first visit would load twice.
  const profile = useLoadedData(fetchProfile, { loadsOnMount: false, reloadAfter: ['connection'] });
  const { record: summary, ...performance } = useLoadedData(fetchSummary, {
    loadsOnMount: false,
    reloadAfter: ['connection', 'money'],
  });
  // The effect runs again whenever its function changes while the screen has the focus, so
  // `reload` must keep its identity between renders.
  useFocusEffect(profile.reload);
  useFocusEffect(performance.reload);
  const hasFailed = profile.hasFailed || performance.hasFailed;
  const retry = () => {
    profile.retry();
    performance.retry();
  };

  // The error needs both a failure and a gap: if a later reload fails while profile and summary
  // are present, the old content stays without a message. If only the summary is missing,
  // `UserInfo` appears without totals, above the second placeholder and the retry.
  return (
    <View style={styles.screen}>
      <DefaultHeader
        goBack={() => navigation.goBack()}
        pageNameCt={languagesJson.getValue('headerTitle', 'myProfile')}
      />
      <ScrollView contentContainerStyle={styles.content} style={styles.scrolling}>
        {isKnown ? (
          <UserInfo total={summary && parseTotalSummaryData(summary.totalSummary)} />
        ) : (
          <Placeholder height={100} isVisible={!hasFailed} />
        )}
        {isKnown && summary ? (
          <Performances onPressPlayGame={route.params?.onPressPlayGame} summary={summary} />
        ) : (
          <Placeholder height={450} isVisible={!hasFailed} />
        )}
        {hasFailed && !(isKnown && summary) && <ApiFailed onRetry={retry} />}
      </ScrollView>
    </View>
  );
}

/**
 * Takes an unscaled height and normalizes it here, so callers pass plain design sizes.
 */
function Placeholder({ height, isVisible }: { height: number; isVisible: boolean }) {
  const block = { height: normalize(height), width: '100%', isVisible } as const;
  return <Shimmer {...block} style={styles.placeholder} />;
}

interface PerformancesProps {
  summary: GameSummary;
  onPressPlayGame?: () => void;
}

function Performances({ summary, onPressPlayGame }: PerformancesProps) {
  const earnings = parseUserPerformanceData(summary.userSummary);
  // In the free build the left side is `false`, so the list becomes empty and no game cards
  // appear.
  const games = (!isFreeApp() && parseGamePerformanceData(summary.gameSummary)) || [];
  // Without any card, the heading has to go too. Otherwise it would stand above nothing.
  if (earnings.length + games.length === 0) {
    return null;
  }
  // An earnings entry with an empty `stats` is replaced by the invitation to refer friends. The
  // `type` serves as key, so it has to be unique within each list.
  return (
    <View>
      <VXText style={styles.heading} type={fontType.BC_14} weight={FONTS.semiBold}>
        {textsOf('profileNew')('yourPerformance')}
      </VXText>
      {earnings.map((item) =>
        item.stats.length > 0 ? (
          <PerformanceCard key={item.type} {...item} />
        ) : (
          <ReferCard key={item.type} />
        ),
      )}
      {games.map((item) => (
        <GamePerformanceCard key={item.type} {...item} onPressPlayGame={onPressPlayGame} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.BG },
  scrolling: { flex: 1 },
  content: { gap: normalize(20), padding: normalize(16), paddingTop: normalize(4) },
  placeholder: { borderRadius: normalize(10) },
  heading: { marginBottom: normalize(12) },
});
