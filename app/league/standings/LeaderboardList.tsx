/*
 * Shows the ranks of one league as a scrolling list that loads page by page. A pager holds the
 * loaded ranks and the loading flags, and the component renders again when they change. Mounting,
 * scrolling, pulling down, a restored connection and the retry button all act through that pager,
 * so there is no second copy of the ranks here. The player's own entries, the top ranks and the
 * titles form the list's header, while the other ranks are rows of equal height.
 */
import { trackInBothServices } from '@app/config/analytics';
import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { LEADERBOARD_TOURNAMENT_STATE } from '@app/protocol/lobby/vocabulary';
import { getLeaderboardRanks } from '@app/server/leagues';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { ErrorView } from '@app/ui/ErrorView';
import { Text } from '@app/ui/Text';
import { useStateHolder } from '@device/tools/stateHolder';
import { PALETTE } from '@device/views/palette';
import { RefreshControl } from '@device/views/RefreshControl';
import { normalize } from '@platform/core/screen';
import { useDataEvent } from '@platform/core/useDataEvent';
import { Loader } from '@platform/ui/Loader';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LeagueId } from '../leagues';
import { entryHeight } from '../ranks/columns';
import { ListLabels } from '../ranks/ListLabels';
import { PlayerLeaderboardEntry } from '../ranks/PlayerLeaderboardEntry';
import { isLeaderboardCompleted } from '../rules';
import { type Item, itemsOf, keyOf } from './items';
import { LineTitle } from './LineTitle';
import { RowList } from './RowList';
import { createRanksPager } from './ranksPager';
import { TopRanksContainer } from './TopRanksContainer';
import { UserWonView } from './UserWonView';

/**
 * Added to the row height and also used below the header, so the first row has the same distance
 * as the others.
 */
const ROW_GAP = normalize(8);

interface Props {
  tournamentId: LeagueId;
  /** Becomes true when the player first opens the page with this list. */
  startAnimation: boolean;
  tournamentStatus: number;
}

/**
 * The page size and the number of own entries shown while collapsed come from the remote
 * configuration, with 30 and 2 as defaults when a field is undefined. The pager gets a function
 * bound to this league and doesn't know the league itself.
 */
function openPager(tournamentId: LeagueId) {
  const { leaderboardEntriesPerCall = 30, visibleUserEntries = 2 } =
    ConfigUtils.getLeaderboardConfig();
  const pager = createRanksPager(leaderboardEntriesPerCall, (request) =>
    getLeaderboardRanks(tournamentId, request),
  );
  return { pager, visibleUserEntries };
}

/** List of a league's ranks. Loads more ranks while the player scrolls. */
export function LeaderboardList({ tournamentId, startAnimation, tournamentStatus }: Props) {
  // The initializer runs once per mount, so the pager survives renders and keeps its loaded pages.
  // It also keeps the first tournamentId, so another league needs a new mount, for example through
  // a different key.
  const [{ pager, visibleUserEntries }] = useState(() => openPager(tournamentId));
  const ranks = useStateHolder(pager.ranks);
  const [isExpanded, setExpanded] = useState(false);
  const { leaderboardStatus, isLoading, hasFailed, isRefreshing } = ranks;

  // Used for the first page as well as at the end of the list, so both are tracked as
  // "onEndReached". The offset is read after the request was started, without waiting for its
  // answer.
  const loadNext = () => {
    void pager.loadNext();
    trackInBothServices('LEADERBOARD_LIST_FETCHED', {
      fetchType: 'onEndReached',
      tournamentId,
      offset: pager.getOffset(),
    });
  };
  const refresh = () => {
    void pager.reload(true);
    trackInBothServices('LEADERBOARD_LIST_FETCHED', { fetchType: 'onPullDown', tournamentId });
  };

  const isSettled = tournamentStatus === LEADERBOARD_TOURNAMENT_STATE.SETTLEMENT_ENDED;
  // An effect event sees the latest props and state without being a dependency, so the effect
  // below runs on mount and when the league becomes settled, not on each render.
  const loadFirstPage = useEffectEvent((areRanksFinal: boolean) => {
    // When the prizes are paid while the list is open, the loaded ranks may be outdated, so the
    // entries are collapsed and the list is loaded from scratch. A list opened after that point
    // takes this path for its first load too.
    if (areRanksFinal) {
      setExpanded(false);
      void pager.reload();
    } else {
      loadNext();
    }
  });
  useEffect(() => loadFirstPage(isSettled), [isSettled]);

  // The ranks may have changed while the app was away.
  useDataEvent(['connection', 'online'], (event) => {
    // A "connection" event reloads in any case, while "online" does so only if the last load
    // failed, so that good ranks aren't fetched again.
    if (event === 'connection' || hasFailed) {
      void pager.reload();
    }
  });

  const toggleEntries = () => {
    setExpanded((isOpen) => !isOpen);
    trackInBothServices('LEADERBOARD_LIST_SHOW_MORE', { tournamentId });
  };

  // The rows are memoized on this function, so it must stay the same between renders. It changes
  // only with the league or the leaderboard status, which all rows need to show.
  const renderRank = useCallback(
    (rank: RankRecord) => (
      <PlayerLeaderboardEntry
        playerRank={rank}
        tournamentId={tournamentId}
        leaderboardStatus={leaderboardStatus}
        isUserRank={false}
      />
    ),
    [tournamentId, leaderboardStatus],
  );
  // These items have different heights, so they go into the header and not into the rows, whose
  // positions are calculated from a single height.
  const head = itemsOf(ranks, visibleUserEntries, isExpanded).map((item) => (
    <HeadItem
      key={keyOf(item)}
      item={item}
      tournamentId={tournamentId}
      leaderboardStatus={leaderboardStatus}
      startAnimation={startAnimation}
      toggleEntries={toggleEntries}
    />
  ));

  // Decides how progress and errors appear. An empty list shows a loader or an error view over the
  // whole frame, whereas a list with ranks keeps them, shows a loader in its footer, and gets no
  // error view when a later page fails.
  const isEmpty = ranks.leaderboardRanks.length === 0;
  return (
    <View style={styles.frame}>
      <RowList
        rows={ranks.leaderboardRanks}
        rowHeight={entryHeight(isLeaderboardCompleted(leaderboardStatus)) + ROW_GAP}
        renderRow={renderRank}
        header={<View style={styles.head}>{head}</View>}
        footer={isLoading && !isEmpty && <Footer />}
        onEndNear={loadNext}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
        contentContainerStyle={styles.content}
      />
      {isLoading && isEmpty && <Loader isLoading customStyle={styles.loader} />}
      {hasFailed && !isLoading && isEmpty && (
        <View style={StyleSheet.absoluteFill}>
          <ErrorView flowName="LeaderboardList" retry={() => void pager.reload()} />
        </View>
      )}
    </View>
  );
}

interface ItemProps extends Omit<Props, 'tournamentStatus'> {
  item: Item;
  leaderboardStatus: number;
  toggleEntries: () => void;
}

/**
 * Chooses the view for one header item by its type. The remaining props are passed on together as
 * the league, so UserWonView and TopRanksContainer also receive startAnimation.
 */
function HeadItem({ item, toggleEntries, ...league }: ItemProps) {
  switch (item.type) {
    case 'USER_WON_VIEW':
      return <UserWonView {...league} userTotalRewards={item.userTotalRewards} />;
    case 'HEADER_VIEW':
      return (
        <View style={styles.header}>
          <LineTitle>
            <Text>{item.title}</Text>
          </LineTitle>
        </View>
      );
    case 'LIST_LABELS':
      return <ListLabels />;
    case 'TOP_RANKS':
      return <TopRanksContainer {...league} topRanks={item.topRanks} />;
    // One of the player's own entries. Only these get the callback that expands or collapses the
    // list of entries.
    case 'PLAYER_ENTRY':
      return (
        <View style={styles.entry}>
          <PlayerLeaderboardEntry
            playerRank={item.playerRank}
            tournamentId={league.tournamentId}
            leaderboardStatus={league.leaderboardStatus}
            isUserRank
            showMore={item.showMore}
            toggleExpandMode={toggleEntries}
          />
        </View>
      );
  }
}

const Footer = () => (
  <View style={styles.footer}>
    <Loader isLoading customStyle={styles.footerLoader} />
  </View>
);

/**
 * The first loader is placed 40% down with its own background, while the one in the footer is
 * centered in a fixed height.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: PALETTE.background },
  // Leaves space for the screen's footer, which covers the end of the list.
  content: { paddingHorizontal: normalize(16), paddingBottom: normalize(170) },
  head: { paddingBottom: ROW_GAP },
  header: { marginTop: normalize(12), marginBottom: normalize(4) },
  entry: { marginTop: ROW_GAP },
  loader: { justifyContent: 'flex-start', paddingTop: '40%', backgroundColor: PALETTE.background },
  footer: { height: normalize(92) },
  footerLoader: { justifyContent: 'center' },
});
