/*
 * Shows the page with the list of finished games. The type of the app determines the tab and the
 * title, the tab determines the variants, and the first variant is the initial filter.
 * `useGameList` owns the games and the loading state; this page only connects its actions to the
 * tabs, the pull gesture, the end of the list and the retry button. The kind of loading decides
 * where progress is shown.
 */
import { RefreshControl } from '@device/views/RefreshControl';
import { languagesJson, textsOf } from '@platform/config/languages';
import type { ScreenProps } from '@platform/core/area';
import { KivoraPlatform } from '@platform/core/registry';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { getPlatformState } from '@platform/core/store';
import { EventCategory, sendCTEvent } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { ApiFailed, NoData } from '@platform/ui/ListStates';
import { MatchListLoader, Shimmer } from '@platform/ui/Shimmer';
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { GameplayEvents, MyGamesEventsCT } from '../events';
import { GameCard } from './GameCard';
import { useGameList } from './useGameList';
import { VariantTabs } from './VariantTabs';
import { ALL_VARIANTS, getVariants } from './variants';
import { GAME_OF_APP } from './vocabulary';

const text = textsOf('myGamesNoData');
const LEAGUE_VARIANT = 1;
/**
 * The first loader and the placeholder for the next page share this height.
 */
const CARD_HEIGHT = normalize(84);

/**
 * Used directly as an effect with no dependencies, so it runs once per mount and not when the
 * filter changes. It must return nothing, as React would take a returned value for a cleanup
 * function.
 */
function trackVisit(): void {
  sendCTEvent(MyGamesEventsCT.MY_GAMES_CLICK, { userId: getPlatformState().authStore.userId });
  trackAnalyticsEvent(EventCategory.GAMEPLAY, GameplayEvents.MPF_MY_GAMES_CLICK, {
    route: PlatformRoutes.MY_GAMES,
  });
}

/** Lists the player's finished games, newest first. */
export default function MyGames({ navigation, route }: ScreenProps<'MyGames'>) {
  // Each type of app needs an entry in `GAME_OF_APP`, or taking it apart throws here.
  const { tab, title } = GAME_OF_APP[KivoraPlatform.getAppType()];
  // The function runs in the first render only, so the tabs stay the same array for the life of
  // the page.
  const [variants] = useState(() => getVariants(tab));
  // Without variants the list isn't filtered by one. `??` rather than `||` keeps a first variant
  // whose value is 0.
  const { list, choose, refresh, retry, loadMore } = useGameList(
    tab,
    variants[0]?.value ?? ALL_VARIANTS,
  );
  // `games` is missing until a first answer, which is when the full loader shows. An empty array
  // is truthy, so reloading an empty list keeps the list and its pull gesture on screen.
  const { games, loading, hasFailed, variant } = list;
  useEffect(trackVisit, []);

  return (
    <View style={styles.screen}>
      {route.params?.headerShown !== false && (
        <DefaultHeader
          goBack={() => navigation.goBack()}
          pageNameCt={languagesJson.getValue('headerTitle', 'myGames')}
        />
      )}
      <VariantTabs items={variants} onChangeValue={choose} selectedValue={variant} />
      {loading && !games ? (
        <MatchListLoader customHeight={CARD_HEIGHT} customStyle={styles.loader} />
      ) : (
        <FlatList
          contentContainerStyle={styles.list}
          data={games}
          initialNumToRender={10}
          keyExtractor={({ id }) => id}
          ListEmptyComponent={
            loading || hasFailed ? null : (
              <NoData
                heading={text(variant === LEAGUE_VARIANT ? 'tournament' : 'noGamesPlayed')}
                subHeading={text('noGamesSubHeading')}
              />
            )
          }
          ListFooterComponent={
            <Footer hasFailed={hasFailed} isLoading={loading === 'more'} onRetry={retry} />
          }
          onEndReached={loadMore}
          onEndReachedThreshold={0.2}
          refreshControl={<RefreshControl onRefresh={refresh} refreshing={loading === 'newest'} />}
          renderItem={({ item }) => <GameCard data={item} gameName={title} gameType={tab} />}
        />
      )}
    </View>
  );
}

/**
 * The footer also appears under an empty list. After a failed first request it offers the retry,
 * while the text about having no games is held back.
 */
interface FooterProps {
  isLoading: boolean;
  hasFailed: boolean;
  onRetry: () => void;
}

/**
 * Loading comes before failure, so the placeholder replaces the error as soon as more games are
 * being loaded.
 */
function Footer({ isLoading, hasFailed, onRetry }: FooterProps) {
  if (isLoading) {
    return <Shimmer height={CARD_HEIGHT} style={styles.nextCard} width="100%" />;
  }
  return hasFailed ? <ApiFailed onRetry={onRetry} /> : null;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.BG },
  list: { paddingHorizontal: normalize(16), paddingBottom: normalize(16) },
  loader: { paddingTop: 0, paddingHorizontal: normalize(10) },
  nextCard: { borderRadius: normalize(10) },
});
